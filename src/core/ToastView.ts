import { Animation, Component, type Label } from '../engine';
import { game } from './game';
import { get } from './LocalizeService';
import { setText } from './zorv';

/** From here on the message takes more lines. */
const WIDEST = 880;

/** A short message that goes by itself. */
export class ToastView extends Component {
  /** Shows a text or the text of a key, from the start also while another one is still there. */
  show(text: string) {
    const label = setText(this.node, 'top.1.text', get(text));
    if (label) this.wrap(label);
    this.node.active = true;
    this.getComponent(Animation)?.play('Toast', { onEnd: (ended) => ended && this.close() });
  }

  close() {
    this.node.active = false;
  }

  override onDestroy() {
    if (game.toast === this) game.toast = null;
  }

  /** The ground is as large as the words need. */
  private wrap(label: Label) {
    const { node } = label;
    label.overflow = 'grow';
    if (node.width > WIDEST) {
      label.overflow = 'wrap';
      node.width = WIDEST;
    }
    node.parent?.setSize(node.width + 120, node.height + 60);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    ToastView: ToastView;
  }
}
