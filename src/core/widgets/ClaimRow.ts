import { Animation, Button, Component, type Label, type Node } from '../../engine';
import { cheer } from './burst';

/** Under way, not to be had now, to be claimed, and claimed. */
export type ClaimState = 'open' | 'shut' | 'reached' | 'claimed';

/** A row of a list with a reward: its button leads there, glows once it can be claimed, and then gives way to a tick. */
export abstract class ClaimRow extends Component {
  go!: { node: Node; words: Label; claim: Node };
  shine!: Node;
  /** In place of the button, once the reward has been taken. */
  go_0!: Node;

  /** The id of what it shows; 0 before the first. */
  get shown() {
    return this.go.node.tag;
  }

  protected showState(id: number, state: ClaimState) {
    const { go, go_0 } = this;
    const isClaimed = state === 'claimed';
    if (isClaimed && this.shown === id && !go_0.active) cheer(go_0);
    go.node.tag = id;
    go.node.active = !isClaimed;
    go.claim.active = state === 'reached';
    go_0.active = isClaimed;
    const button = go.node.getComponent(Button);
    if (button) button.interactable = state !== 'shut';
    this.light(state === 'reached');
  }

  private light(lit: boolean) {
    const animation = this.getComponent(Animation);
    if (!lit) {
      animation?.stop();
      this.go.node.scale = 1;
      this.shine.opacity = 0;
    } else if (!animation?.isPlaying()) animation?.play('taskshine');
  }
}
