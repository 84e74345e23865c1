/*
 * Fills a rectangle with one colour, with its corners cut round when radii are given.
 */
import { Pictured, type PicturedOptions } from './Pictured';
import type { Corners } from './Stage';

interface ReactOptions extends PicturedOptions {
  fillStyle?: string;
  round?: Corners;
}

/** A rectangle of one colour. */
export class React extends Pictured {
  fillStyle: string;
  private readonly round?: Corners;

  constructor({ fillStyle = '#efefef', round, ...others }: ReactOptions) {
    super(others);
    this.fillStyle = fillStyle;
    this.round = round;
  }

  protected override paint(context: CanvasRenderingContext2D) {
    const { x, y, width, height, round } = this;
    // A clip can only be undone by restoring the saved state; without this pair, round corners
    // would also cut everything drawn afterwards.
    context.save();
    if (round) this.stage?.setRoundClipPath(x, y, width, height, round);
    context.fillStyle = this.fillStyle;
    context.fillRect(x, y, width, height);
    context.restore();
  }
}
