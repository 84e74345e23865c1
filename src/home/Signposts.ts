import { get } from '../core/texts/LocalizeService';
import { Component, fadeIn, type Label, type Node, runAction, stopActions, type TouchEvent } from '../engine';

interface Board {
  node: Node;
  text: Label;
}

/** On both sides of the place at the top a board names the next one, and leads there. */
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

  /** The way that the wheel turns after this tap: 1 brings the place from the left, 0 is a tap on something else. */
  wayOf({ location }: TouchEvent) {
    if (!this.node.active) return 0;
    if (this.left.node.contains(location)) return 1;
    return this.right.node.contains(location) ? -1 : 0;
  }
}
