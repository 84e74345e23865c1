import { Component, type Node, ScrollView, type TouchEvent } from '../../engine';
import type { ListView } from './ListView';

/** Things side by side, of which one is chosen, between two arrows. */
export class Strip extends Component {
  scrollview!: ListView;
  leftBtn!: Node;
  rightBtn!: Node;

  /** Few things stand in the middle, and need no arrows. */
  override update() {
    const { content, node } = this.scrollview;
    const room = content.parent!.width - content.width;
    this.leftBtn.active = this.rightBtn.active = room < 0;
    node.x = Math.max(0, room / 2);
  }

  private get view() {
    return this.scrollview.getComponent(ScrollView)!;
  }
  /** From one thing to the next. */
  private get step() {
    const [first, second] = [0, 1].map((index) => this.scrollview.getItem(index));
    return first && second ? second.x - first.x : 0;
  }

  /** By so many things. */
  turn(_: TouchEvent, things: number) {
    this.view.scrollTo({ x: this.view.offset.x + things * this.step, y: 0 }, 0.2);
  }

  /** Brings one of them into the middle, as far as the strip reaches. */
  reveal(index: number, seconds = 0) {
    const half = (this.scrollview.node.width - this.step) / 2;
    this.view.scrollTo({ x: index * this.step - half, y: 0 }, seconds);
  }
}
