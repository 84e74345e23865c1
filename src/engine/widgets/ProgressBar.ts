import type { Node } from '../node';
import { Look, looks } from './Look';
import { Sprite } from './Sprite';

/** Shows a share of a whole by the length of a node, or by how much of its picture shows when that one is "filled". */
export class ProgressBar extends Look {
  /** 0 to 1; more shows as full. */
  declare progress: number;
  declare bar: Node | null;
  /** The bar's length when full. */
  declare length: number;
  declare vertical: boolean;
  /** Grows from the right, or from the top. */
  declare reverse: boolean;

  override settle() {
    const { bar, vertical } = this;
    if (!bar) return;
    const share = Math.min(1, Math.max(0, this.progress || 0));
    const sprite = bar.getComponent(Sprite);
    if (sprite?.mode === 'filled') {
      sprite.fill = share;
      return;
    }
    const length = this.length * share;
    // The end from which it grows stays where it is.
    const end = this.reverse ? 1 : 0;
    if (vertical) {
      bar.y += (end - bar.anchorY) * (bar.height - length) * bar.scaleY;
      bar.height = length;
    } else {
      bar.x += (end - bar.anchorX) * (bar.width - length) * bar.scaleX;
      bar.width = length;
    }
  }
}
looks(ProgressBar, { progress: 1, bar: null, length: 0, vertical: false, reverse: false });
