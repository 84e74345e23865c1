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

  /** By so many things. */
  turn(_: TouchEvent, things: number) {
    const view = this.scrollview.getComponent(ScrollView)!;
    const [first, second] = [0, 1].map((index) => this.scrollview.getItem(index));
    if (first && second) view.scrollTo({ x: view.offset.x + things * (second.x - first.x), y: 0 }, 0.2);
  }
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    Strip: Strip;
  }
}
