import { Component } from '../component';
import { director } from '../director';
import type { Node } from '../node';
import type { Size } from '../place';

interface Span {
  from: number;
  to: number;
}

/** Keeps distances to the edges of the parent or the window. With two opposite edges the node is stretched. */
export class Align extends Component {
  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;
  centerX: number | null = null;
  centerY: number | null = null;
  /** Measured from the window and not from the parent. */
  toWindow = false;
  /** The size that the node was last aligned to. */
  private last: Size = { width: 0, height: 0 };

  override onEnable() {
    this.alignParents();
    this.apply();
  }

  /** Aligns only when the parent's size has changed, so others can move the node in between. */
  override update() {
    const { width, height } = this.area;
    if (width === this.last.width && height === this.last.height) return;
    this.alignParents();
    this.apply();
  }

  /** They come first, since the place of the window's edges is counted from them. */
  private alignParents() {
    for (let at = this.node.parent; at; at = at.parent) at.getComponent(Align)?.update();
  }

  /** Aligns at once instead of in the next frame. */
  apply() {
    const { node } = this;
    const { parent } = node;
    if (!parent) return;
    const { width, height } = this.area;
    this.last = { width, height };
    const low = this.toWindow
      ? parent.toLocal({ x: 0, y: 0 })
      : { x: -parent.width * parent.anchorX, y: -parent.height * parent.anchorY };
    const high = this.toWindow
      ? parent.toLocal({ x: director.width, y: director.height })
      : { x: low.x + parent.width, y: low.y + parent.height };
    if (director.top > 0 && !this.isBackground) high.y -= this.hidden(parent, high.y);
    const x = place({ from: low.x, to: high.x }, this.left, this.right, this.centerX, node.width * node.scaleX);
    const y = place({ from: low.y, to: high.y }, this.bottom, this.top, this.centerY, node.height * node.scaleY);
    if (x) {
      if (this.left !== null && this.right !== null) node.width = (x.to - x.from) / node.scaleX;
      node.x = x.from + (x.to - x.from) * node.anchorX;
    }
    if (y) {
      if (this.bottom !== null && this.top !== null) node.height = (y.to - y.from) / node.scaleY;
      node.y = y.from + (y.to - y.from) * node.anchorY;
    }
  }

  /** Whether the node reaches up to the parent's edge, behind the host's buttons. All others stay below those. */
  private get isBackground() {
    return this.bottom === null ? this.node.height >= this.area.height : (this.top ?? 0) <= 0;
  }

  /** How much of the parent below its upper edge the host's buttons hide. */
  private hidden(parent: Node, edge: number) {
    return Math.max(0, parent.toWorld({ x: 0, y: edge }).y - (director.height - director.top));
  }

  private get area(): Size {
    return this.toWindow ? director : (this.node.parent ?? director);
  }
}

/** Where a node of a given length goes between two edges; nothing when no distance is given. */
function place(edges: Span, low: number | null, high: number | null, center: number | null, length: number) {
  if (low !== null && high !== null) return { from: edges.from + low, to: edges.to - high };
  if (low !== null) return { from: edges.from + low, to: edges.from + low + length };
  if (high !== null) return { from: edges.to - high - length, to: edges.to - high };
  if (center === null) return null;
  const middle = (edges.from + edges.to) / 2 + center;
  return { from: middle - length / 2, to: middle + length / 2 };
}
