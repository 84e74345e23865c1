import { get } from '../core/texts/LocalizeService';
import { Component, fadeIn, type Label, runAction, stopActions } from '../engine';

interface Board {
  text: Label;
}

/** On both sides of the place at the top a board names the next one. */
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

  /** Nobody reads them while the wheel turns. */
  hide() {
    stopActions(this.node);
    this.node.active = false;
  }
}
