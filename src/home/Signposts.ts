import { get } from '../core/texts/LocalizeService';
import { Component, fadeIn, type Label, runAction, stopActions } from '../engine';

interface Board {
  text: Label;
}

/** The boards on both sides of the top place, which show the names of the next ones. */
export class Signposts extends Component {
  left!: Board;
  right!: Board;

  show(left: string, right: string) {
    const { node } = this;
    this.left.text.text = get(left);
    this.right.text.text = get(right);
    if (node.active) return;
    node.active = true;
    node.opacity = 0;
    runAction(node, fadeIn(0.3));
  }

  /** Hides the boards while the wheel turns. */
  hide() {
    stopActions(this.node);
    this.node.active = false;
  }
}
