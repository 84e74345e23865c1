/*
 * Turns sizes and colours into the building blocks of castles: walls, roofs, openings and
 * greenery, each returned as art that callers join together. Walls, doors and poles stand at y = 0
 * with up as negative y, while roofs and battlements are told the `y` they rest on.
 */
import { box, fill, halves, line } from '../paint';

/** A wall of the given size on (0, 0), a little wider at its foot. */
export const wall = (width: number, height: number, colour: string, slope = 3) =>
  halves(`M${-width / 2 - slope} 0L${-width / 2} ${-height}H${width / 2}L${width / 2 + slope} 0z`, colour);

/** A pointed roof whose eaves lie at `y`. */
export const cone = (width: number, height: number, y: number, colour: string) =>
  halves(
    `M${-width / 2 - 7} ${y}Q${-width / 6} ${y - height * 0.5} 0 ${y - height}Q${width / 6} ${y - height * 0.5} ${width / 2 + 7} ${y}Q0 ${y + 9} ${-width / 2 - 7} ${y}z`,
    colour,
  );

/**
 * The control points lie at 0.72 of the width, outside the foot at 0.5, so the sides bulge before
 * they meet in a point at `y - height`. A dome 100 wide swells to about 110.
 */
export const dome = (width: number, height: number, y: number, colour: string) =>
  halves(
    `M${-width / 2} ${y}Q${-width * 0.72} ${y - height * 0.55} 0 ${y - height}Q${width * 0.72} ${y - height * 0.55} ${width / 2} ${y}z`,
    colour,
  );

/** Battlements along the top of a wall. */
export function battlements(width: number, y: number, colour: string, size = 14) {
  // At least two teeth, however narrow the wall. A wall of 140 with size 14 gives 5.88, so 6
  // teeth, spread over 148 in steps of about 24.7.
  const count = Math.max(2, Math.round(width / size / 1.7));
  const step = (width + 8) / count;
  return (
    halves(`M${-width / 2 - 5} ${y}h${width + 10}v${size * 0.8}h${-width - 10}z`, colour) +
    Array.from({ length: count }, (_, index) => {
      const x = -width / 2 - 4 + step * (index + 0.5);
      return halves(`M${x - size / 2} ${y - size * 0.7}h${size}v${size}h${-size}z`, colour, x > 0 ? -999 : 999);
    }).join('')
  );
}

/** A door with a round top. */
export const door = (width: number, height: number, colour: string, frame: string) =>
  fill(
    `M${-width / 2 - 5} 0V${-height * 0.6}Q${-width / 2 - 5} ${-height - 6} 0 ${-height - 6}T${width / 2 + 5} ${-height * 0.6}V0z`,
    frame,
  ) +
  halves(
    `M${-width / 2} 0V${-height * 0.6}Q${-width / 2} ${-height} 0 ${-height}T${width / 2} ${-height * 0.6}V0z`,
    colour,
  ) +
  line(`M${width / 4} ${-height * 0.35}v1`, '#FFD25A', 5);

/**
 * `x` is the middle of the pane, but `y` is its top edge.
 */
export const pane = (x: number, y: number, width = 14, height = 22, colour = '#FFE08A', frame = '#00000030') =>
  box(x - width / 2 - 3, y - 3, width + 6, height + 6, frame, width / 2) +
  box(x - width / 2, y, width, height, colour, width / 2);

/** On a pole of the given height. */
export const pennant = (colour: string, height = 54) =>
  line(`M0 4V${-height}`, '#7B4A26', 5) + halves(`M2 ${-height}L46 ${-height + 12} 2 ${-height + 26}z`, colour, 20);

/**
 * The steps of the outline add up to 2.6 sizes across and 0 up or down, so the right end comes
 * back to y = 4. Change one step and another must make up for it.
 */
export const bush = (x: number, colour = '#6FB04F', size = 16) =>
  halves(
    `M${x - size * 1.3} 4q${-size * 0.2} ${-size} ${size * 0.7} ${-size} ${size * 0.2} ${-size * 0.8} ${size * 0.9} ${-size * 0.5} ${size} ${-size * 0.2} ${size} ${size * 0.7}l0 ${size * 0.8}z`,
    colour,
    x,
  );
