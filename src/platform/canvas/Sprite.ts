import { Pictured, type PicturedOptions } from './Pictured';
import type { Corners } from './Stage';

/** How much of the picture keeps its size at each side; a third by default. */
interface Borders {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

interface SpriteOptions extends PicturedOptions {
  /** "sliced" keeps the borders as they are and stretches the rest, "round" cuts the corners. */
  drawType?: '' | 'sliced' | 'round';
  borderData?: Borders;
  round?: Corners;
}

/** A picture. */
export class Sprite extends Pictured {
  private readonly options: SpriteOptions;

  constructor(options: SpriteOptions) {
    super(options);
    this.options = options;
  }

  protected override paint(context: CanvasRenderingContext2D) {
    const { x, y, width, height, texture } = this;
    const { drawType, round } = this.options;
    if (!texture) return;
    if (drawType === 'sliced') return this.paintSlices(context, texture as HTMLCanvasElement);
    context.save();
    if (drawType === 'round' && round) this.stage?.setRoundClipPath(x, y, width, height, round);
    context.drawImage(texture as HTMLCanvasElement, x, y, width, height);
    context.restore();
  }

  private paintSlices(context: CanvasRenderingContext2D, picture: HTMLCanvasElement) {
    const { left, right, top, bottom } = this.options.borderData ?? {};
    const columns = slices(picture.width, this.width, left, right);
    const rows = slices(picture.height, this.height, top, bottom);
    for (const row of rows) {
      for (const column of columns) {
        const from = [column.from, row.from, column.length, row.length] as const;
        context.drawImage(picture, ...from, this.x + column.to, this.y + row.to, column.size, row.size);
      }
    }
  }
}

/** The two borders and what lies between them: `length` of the picture from `from` becomes `size` at `to`. */
function slices(picture: number, whole: number, first?: number, last?: number) {
  const [start, end] = [first || picture / 3, last || picture / 3];
  return [
    { from: 0, length: start, to: 0, size: start },
    { from: start, length: picture - start - end, to: start, size: whole - start - end },
    { from: picture - end, length: end, to: whole - end, size: end },
  ].filter(({ length, size }) => length > 0 && size > 0);
}
