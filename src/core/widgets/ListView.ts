import { Component, cloneNode, copyOf, Layout, Node, ScrollView } from '../../engine';
import { ReusedCells, type Slot } from './ReusedCells';

/**
 * A list on a scroll view. Few items join one by one at its end, and its layout lines them up; any number of things is
 * shown by cells that are used again and again.
 */
export class ListView extends Component {
  /** Added to the content's length at every change. */
  margin = 0;
  private model: Node | null = null;
  private cells: ReusedCells | null = null;
  /** What the cells are copies of, and the parts of each: the next `show` with this template reuses them. */
  private shown: { template: object; parts: Map<Node, object> } | null = null;
  /** Repeats the last `show`, for cells whose heights depend on texts. */
  private again: (() => void) | null = null;
  /**
   * For a list that stays at its end: the seconds of a scroll there, and how far down the end was in the last frame.
   */
  private latest: { seconds: number; at: number } | null = null;
  /** The content's layout, which is off while there are cells, and whether it grew with its content. */
  private rest: { layout: Layout; fits: boolean } | null = null;

  private get scroll() {
    return this.getComponent(ScrollView) as ScrollView;
  }
  get content() {
    return this.scroll.content as Node;
  }
  get horizontal() {
    return this.scroll.horizontal;
  }

  /** What `pushBackDefaultItem` copies. */
  setItemModel(model: Node) {
    this.model = model;
  }

  pushBackDefaultItem(): Node | null {
    if (this.model) return this.pushBackCustomItem(cloneNode(this.model));
    console.error("defaultItem can't be null.");
    return null;
  }

  pushBackCustomItem(item: Node) {
    this.content.addChild(item);
    this.grow(this.lengthOf(item));
    return item;
  }

  /**
   * Shows all things with as few copies of a cell as are in sight. The content's layout says how many stand side by
   * side and how far apart; `heightOf` is for things of different heights, like the lines of a chat.
   */
  show<Thing, Cell extends { node: Node }>(
    things: readonly Thing[],
    template: Cell,
    fill: (cell: Cell, thing: Thing, index: number) => void,
    heightOf?: (thing: Thing, index: number) => number,
  ) {
    const { content, horizontal } = this;
    const isSame = this.shown?.template === template;
    const parts = (isSame ? this.shown?.parts : new Map()) as Map<Node, Cell>;
    const spare = isSame ? this.cells?.letGo() : [];
    this.removeAllItems();
    this.shown = { template, parts };
    this.cells = new ReusedCells(
      content,
      content.parent as Node,
      horizontal,
      (index, reuse) => {
        const cell = (reuse && parts.get(reuse)) || copyOf(template);
        parts.set(cell.node, cell);
        cell.node.active = true;
        fill(cell, things[index] as Thing, index);
        return cell.node;
      },
      spare,
    );
    this.cells.show(this.lineUp(things.map(heightOf ?? (() => template.node.height)), template.node));
    this.again = heightOf ? () => this.show(things, template, fill, heightOf) : null;
  }

  override onLetters() {
    this.again?.();
  }

  /** Fills the cells in sight anew, when the same things have changed. */
  refill() {
    this.cells?.refresh();
  }

  /** Has the layout line up empty nodes, reads their places for the cells, and turns it off. */
  private lineUp(heights: readonly number[], { width, anchorX, anchorY }: Node): Slot[] {
    const { content, horizontal } = this;
    const layout = content.getComponent(Layout);
    const places = heights.map((height) => {
      const place = content.addChild(new Node());
      place.setSize(width, height);
      place.setAnchor(anchorX, anchorY);
      return place;
    });
    layout?.apply();
    this.rest = layout && { layout, fits: layout.fits };
    if (layout) Object.assign(layout, { enabled: false, fits: false });
    const slots = places.map(({ position, boundingBox: { x, y, ...size } }) => ({
      place: position,
      from: horizontal ? x : y,
      to: horizontal ? x + size.width : y + size.height,
    }));
    content.destroyAllChildren();
    return slots;
  }

  /** Removes the cells, and turns the layout on again. */
  private endCells() {
    this.cells?.clear();
    this.cells = null;
    this.shown = null;
    this.again = null;
    if (this.rest) Object.assign(this.rest.layout, { enabled: true, fits: this.rest.fits });
    this.rest = null;
  }

  override update() {
    this.cells?.follow();
    const { latest } = this;
    const max = this.scroll.maxOffset.y;
    if (!latest || max === latest.at) return;
    if (this.scroll.goal.y > latest.at - 1) this.jumpToBottom(latest.at ? latest.seconds : 0);
    latest.at = max;
  }

  removeItem(item: Node) {
    if (item.parent !== this.content) return;
    item.removeFromParent();
    this.grow(-this.lengthOf(item));
  }

  removeAllItems() {
    this.endCells();
    this.content.removeAllChildren();
    this.grow(-this.lengthOf(this.content));
  }

  getItem(index: number): Node | null {
    return this.cells ? this.cells.at(index) : (this.content.children[index] ?? null);
  }

  size() {
    return this.cells?.size ?? this.content.children.length;
  }

  /** Brings the middle of an item to the beginning of the visible part. */
  jumpToItem(index: number) {
    const { content, horizontal } = this;
    const item = this.getItem(index);
    if (!item || !content.parent) return;
    // The item may be new in this frame, and not lined up yet.
    if (!this.cells) content.getComponent(Layout)?.apply();
    const half = Math.round(this.lengthOf(content.parent)) / 2;
    if (horizontal) content.x = -item.x - half;
    else content.y = -item.y - half;
  }

  calculateItemDestination(item: Node) {
    return { x: 0, y: item.y - this.content.y };
  }

  jumpToBottom(seconds = 0) {
    const { content } = this;
    if (content.parent && content.height > content.parent.height) this.scroll.scrollToBottom(seconds);
  }

  /** Shows the end of the list, and scrolls on when it grows, unless the player has scrolled up. */
  stayAtEnd(seconds: number) {
    this.latest = { seconds, at: 0 };
  }

  jumpToLeft(seconds = 0) {
    this.scroll.scrollToLeft(seconds);
  }

  private lengthOf(node: Node) {
    return this.horizontal ? node.width : node.height;
  }

  private grow(length: number) {
    const { content } = this;
    // Such a layout sets the length itself.
    if (content.getComponent(Layout)?.fits) return;
    const next = this.lengthOf(content) + length + this.margin;
    if (this.horizontal) content.width = next;
    else content.height = next;
  }
}
