import { Node, type NodeOptions } from './Node';

interface ListViewItemOptions extends NodeOptions {
  /** Above, at the right, below, at the left; "auto" puts it in the middle. */
  margin?: readonly [top: number, right: number, bottom: number, left: number | 'auto'];
}

/** One of the things in a list. */
export class ListViewItem extends Node {
  readonly margin: NonNullable<ListViewItemOptions['margin']>;

  constructor({ margin = [0, 0, 0, 0], ...others }: ListViewItemOptions) {
    super(others);
    this.margin = margin;
  }
}
