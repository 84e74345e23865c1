import { Component, cloneNode, Layout, type Node, ScrollView } from '../../engine';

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
    // The item may have joined in this very frame.
    content.getComponent(Layout)?.apply();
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

  jumpToLeft(seconds = 0) {
    this.scroll.scrollToLeft(seconds);
  }

  private lengthOf(node: Node) {
    return this.horizontal ? node.width : node.height;
  }

  private grow(length: number) {
    const { content } = this;
    // Such a layout sees to the length itself.
    if (content.getComponent(Layout)?.fits) return;
    const next = this.lengthOf(content) + length + this.margin;
    if (this.horizontal) content.width = next;
    else content.height = next;
  }
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    ListView: ListView;
  }
}
