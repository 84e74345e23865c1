import type { Node } from '../node';
import { Align } from './Align';
import { Look, looks } from './Look';

interface Padding {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** Lines the active children up: from the left, from the top, or in rows. A single line leaves the other axis alone. */
export class Layout extends Look {
  declare direction: 'horizontal' | 'vertical' | 'grid';
  declare spacingX: number;
  declare spacingY: number;
  declare padding: number | Padding;
  /** The node is as long as the line; a grid keeps its width and takes the height of its rows. */
  declare fits: boolean;
  /** Right to left, or bottom to top. */
  declare reverse: boolean;

  private working = false;
  private isStale = false;

  override onChildrenChanged() {
    this.change();
  }

  override change() {
    if (this.working || !this.valid) return;
    // A size that follows the children is settled as soon as someone reads it.
    this.isStale = true;
    if (this.fits) this.node.sizeLater(this);
    super.change();
  }

  measure() {
    if (this.isStale && this.fits) this.apply();
  }

  /** Lines up at once instead of before the next picture. */
  apply() {
    if (this.working) return;
    const { node, padding, direction } = this;
    this.working = true;
    this.isStale = false;
    const before = this.fits ? { width: node.width, height: node.height } : null;
    const edge =
      typeof padding === 'number' ? { left: padding, right: padding, top: padding, bottom: padding } : padding;
    // Children with an `Align` keep their own place.
    const children = node.children.filter((child) => child.active && !child.getComponent(Align));
    if (direction === 'horizontal') this.lineUp(children, edge);
    else if (direction === 'vertical') this.stack(children, edge);
    else this.fillRows(children, edge);
    this.working = false;
    if (!before || (before.width === node.width && before.height === node.height)) return;
    // The node's size has changed, so the node and its children are aligned anew before the same picture.
    node.getComponent(Align)?.apply();
    for (const child of node.children) if (child.active) child.getComponent(Align)?.update();
  }

  override settle() {
    this.apply();
  }

  private lineUp(children: readonly Node[], { left, right }: Padding) {
    const { node, spacingX, reverse } = this;
    if (this.fits) node.width = lengthOf(children.map(widthOf), spacingX) + left + right;
    let x = reverse ? node.width * (1 - node.anchorX) - right : left - node.width * node.anchorX;
    for (const child of children) {
      const width = widthOf(child);
      child.x = x + width * (reverse ? child.anchorX - 1 : child.anchorX);
      x += (width + spacingX) * (reverse ? -1 : 1);
    }
  }

  private stack(children: readonly Node[], { top, bottom }: Padding) {
    const { node, spacingY, reverse } = this;
    if (this.fits) node.height = lengthOf(children.map(heightOf), spacingY) + top + bottom;
    let y = reverse ? bottom - node.height * node.anchorY : node.height * (1 - node.anchorY) - top;
    for (const child of children) {
      const height = heightOf(child);
      child.y = y + height * (reverse ? child.anchorY : child.anchorY - 1);
      y += (height + spacingY) * (reverse ? 1 : -1);
    }
  }

  /** Fills rows with as many children as fit, all taken to be as wide as the first, and centres the rows. */
  private fillRows(children: readonly Node[], { left, right, top, bottom }: Padding) {
    const { node, spacingX, spacingY } = this;
    const step = (children[0] ? widthOf(children[0]) : 0) + spacingX;
    const room = node.width - left - right;
    const columns = Math.max(1, Math.floor((room + spacingX + 0.01) / step) || 1);
    const rows: Node[][] = [];
    children.forEach((child, index) => {
      if (index % columns === 0) rows.push([]);
      rows.at(-1)!.push(child);
    });
    const heights = rows.map((row) => Math.max(...row.map(heightOf)));
    if (this.fits) node.height = lengthOf(heights, spacingY) + top + bottom;
    const start = left + (room - (columns * step - spacingX)) / 2 - node.width * node.anchorX;
    let y = node.height * (1 - node.anchorY) - top;
    rows.forEach((row, index) => {
      row.forEach((child, column) => {
        child.setPosition(
          start + column * step + widthOf(child) * child.anchorX,
          y - heightOf(child) * (1 - child.anchorY),
        );
      });
      y -= heights[index]! + spacingY;
    });
  }
}
looks(Layout, { direction: 'vertical', spacingX: 0, spacingY: 0, padding: 0, fits: false, reverse: false });

const widthOf = (node: Node) => node.width * Math.abs(node.scaleX);
const heightOf = (node: Node) => node.height * Math.abs(node.scaleY);
const lengthOf = (lengths: readonly number[], gap: number) =>
  lengths.length ? lengths.reduce((sum, length) => sum + length + gap, -gap) : 0;
