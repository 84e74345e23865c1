import { Animation, type Node } from '../../engine';

/** Plays a node's clips once and tells when they have ended. */
export class AnimHelper {
  private readonly animation: Animation | null;

  constructor(node: Node) {
    this.animation = node.getComponent(Animation);
  }

  /** Several clips play on top of each other, and each calls back. False when the (last) clip does not exist. */
  playAnim(clips: string | readonly string[], finished?: () => void) {
    let playing = false;
    for (const [index, clip] of [clips].flat().entries()) {
      const options = { repeat: 1, onEnd: (ended: boolean) => ended && finished?.() };
      playing = (index ? this.animation?.playOver(clip, options) : this.animation?.play(clip, options)) ?? false;
    }
    return playing;
  }
}
