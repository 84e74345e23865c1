import { line, shade } from '../art/drawing';

export { line, shade };

/** A path in two tones: what lies right of `at` is in the shade. */
export function halves(path: string, colour: string, at = 0, dark = shade(colour, 0.83)) {
  const half = `half${Math.round(at * 10)}`.replace('-', '_');
  return (
    `<clipPath id="${half}"><path d="M${at}-999h1999v1998H${at}z"/></clipPath>` +
    `<path d="${path}" fill="${colour}"/><path d="${path}" fill="${dark}" clip-path="url(#${half})"/>`
  );
}

export const fill = (path: string, colour: string) => `<path d="${path}" fill="${colour}"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, colour: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${colour}"/>`;

/** The outline of an oval around (0, 0). */
export const hoop = (rx: number, ry: number, colour: string, width: number) =>
  `<ellipse rx="${rx}" ry="${ry}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

export const dot = (x: number, y: number, r: number, colour: string) => oval(x, y, r, r, colour);

export const box = (x: number, y: number, width: number, height: number, colour: string, round = 3) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${colour}"/>`;

/** Moves, turns and scales art around its own origin. */
export const put = (art: string, x: number, y: number, turn = 0, wide = 1, high = Math.abs(wide)) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${wide} ${high})">${art}</g>`;

/** The shapes on both sides of an upright through (x, y), which they are drawn from. */
export const mirror = (art: string, x = 0, y = 0) => put(art, x, y) + put(art, x, y, 0, -1);
