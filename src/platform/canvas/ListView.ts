import type { ListViewItem } from './ListViewItem';
import { Node, type NodeOptions } from './Node';
import { React } from './React';

interface ListViewOptions extends NodeOptions {
  background?: string;
  /** Above, at the right, below, at the left: makes the list higher. */
  padding?: readonly [number, number, number, number];
}

/** A list of items one below the other. It grows with them. */
export class ListView extends Node {
  private readonly background: React;

  constructor({ background, padding = [0, 0, 0, 0], ...others }: ListViewOptions) {
    super(others);
    this.background = new React({ width: this.width, fillStyle: background, round: [0, 0, 32, 32] });
    super.addChild(this.background);
    this.grow(padding[0] + padding[2]);
  }

  override addChild(item: ListViewItem) {
    const [top, , bottom, left] = item.margin;
    const last = this.childNodes.at(-1);
    const end = last && last !== this.background ? last.y + last.height - this.y + bottom : 0;
    item.setPosition(left === 'auto' ? (this.width - item.width) / 2 : left, end + top);
    super.addChild(item);
    this.grow(top + item.height + bottom);
  }

  private grow(by: number) {
    this.height += by;
    this.background.height = this.height;
  }
}
