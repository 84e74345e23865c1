import { Animation, Component, director, type Label, type Node } from '../../engine';
import { get } from '../texts/LocalizeService';
import { asideOf, type Standing } from '../views/aside';
import { game } from '../views/game';
import { utf8LengthByString } from '../zorv';

const WIDEST = 880;
/** Chinese letters are as wide as they are high, others about half of it. */
const longer = (text: string, { fontSize }: Label) => (utf8LengthByString(text) * fontSize) / 2 > WIDEST;

/** It stands so far above the middle while no window is open. */
const ABOVE = 600;
/** A screen that opens right after the toast may change its place: it is checked LOOKS times, PAUSE seconds apart. */
const LOOKS = 4;
const PAUSE = 0.2;

/** A short message that goes by itself. */
export class ToastView extends Component {
  top!: { 1: { node: Node; text: Label } };
  /** While it shows. */
  standing: Standing | null = null;

  /** Shows a text or the text of a key, from the start also while another one is still there. */
  show(key: string) {
    const text = get(key);
    const label = this.top[1].text;
    label.text = text;
    label.overflow = longer(text, label) ? 'wrap' : 'grow';
    label.node.width = WIDEST;
    this.node.active = true;
    this.stand();
    this.unscheduleAll();
    this.schedule(() => this.stand(), PAUSE, LOOKS - 1);
    this.getComponent(Animation)?.play('Toast', { onEnd: (ended) => ended && this.close() });
  }

  /** Fits the ground to the text, which changes its size when its font arrives late. */
  override update() {
    const { node, text } = this.top[1];
    node.setSize(text.node.width + 90, text.node.height + 34);
  }

  private stand() {
    this.update();
    const { height } = this.top[1].node;
    const middle = asideOf(height, director.height / 2 + ABOVE, game.fade?.standing, true);
    this.standing = { height, middle };
    this.node.y = this.node.parent?.toLocal({ x: 0, y: middle }).y ?? 0;
  }

  close() {
    this.standing = null;
    this.node.active = false;
  }

  override onDestroy() {
    if (game.toast === this) game.toast = null;
  }
}
