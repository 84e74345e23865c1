import { Component, cloneNode, Layout, type Node, ScrollView } from '../engine';

/** A list on a scroll view: items join at the end, and the content grows with them. Its layout lines them up. */
export class ListView extends Component {
  /** Added to the content's length at every change. */
  margin = 0;
  private model: Node | null = null;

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

  removeItem(item: Node) {
    if (item.parent !== this.content) return;
    item.removeFromParent();
    this.grow(-this.lengthOf(item));
  }

  removeAllItems() {
    this.content.removeAllChildren();
    this.grow(-this.lengthOf(this.content));
  }

  getItem(index: number): Node | null {
    return this.content.children[index] ?? null;
  }

  size() {
    return this.content.children.length;
  }

  /** Brings the middle of an item to the beginning of the visible part. */
  jumpToItem(index: number) {
    const { content, horizontal } = this;
    const item = this.getItem(index);
    if (!item || !content.parent) return;
    this.settle();
    const half = Math.round(this.lengthOf(content.parent)) / 2;
    if (horizontal) content.x = -item.x - half;
    else content.y = -item.y - half;
  }

  calculateItemDestination(item: Node) {
    return { x: 0, y: item.y - this.content.y };
  }

  jumpToBottom(seconds = 0) {
    const { content } = this;
    this.settle();
    if (content.parent && content.height > content.parent.height) this.scroll.scrollToBottom(seconds);
  }

  jumpToLeft(seconds = 0) {
    this.settle();
    this.scroll.scrollToLeft(seconds);
  }

  private lengthOf(node: Node) {
    return this.horizontal ? node.width : node.height;
  }

  /** A layout that fits its content takes the items up only before the next frame. */
  private settle() {
    this.content.getComponent(Layout)?.apply();
  }

  private grow(length: number) {
    const { content } = this;
    if (content.getComponent(Layout)?.fits) return;
    const next = this.lengthOf(content) + length + this.margin;
    if (this.horizontal) content.width = next;
    else content.height = next;
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    ListView: ListView;
  }
}
