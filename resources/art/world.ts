/*
 * Small SVG builders for landscapes, each returning a string of markup that callers join in
 * painting order. Most things are drawn around their own foot at (0, 0), with negative y going up,
 * and `group` then scales and places them. Solid things get their depth from a second shape on the
 * right in a tone from `shade`. `strewn` repeats any of them with random numbers that follow from
 * a seed.
 */
import { shade } from './drawing';

/** Things that stand in landscapes, drawn with their feet at (x, y). */

/** A group of things around its own foot. */
export const group = (x: number, y: number, size: number, body: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${body}</g>`;

/** A vertical run of colours over the whole picture. */
export function air(width: number, height: number, ...colours: string[]) {
  // Spreads the colours evenly: three of them land at 0, 0.5 and 1. A single colour would give 0 /
  // 0 and no valid offset.
  const stops = colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`);
  return `<linearGradient id="air" x1="0" y1="0" x2="0" y2="1">${stops.join('')}</linearGradient><path d="M0 0h${width}v${height}H0z" fill="url(#air)"/>`;
}

/**
 * The halo is half as wide again as the disc, so a sun of size 92 needs 138 units on every side.
 */
export const sun = (x: number, y: number, size: number, colour = '#ffe27a') =>
  `<circle cx="${x}" cy="${y}" r="${size * 1.5}" fill="${colour}" opacity=".28"/><circle cx="${x}" cy="${y}" r="${size}" fill="${colour}"/>`;

/** Lit from above, its flat bottom in shade. */
export function cloud(x: number, y: number, size: number, colour = '#ffffff', under = '#dcedf8') {
  const outline = 'M-62 0a25 25 0 0 1 3-50 36 36 0 0 1 66-14 30 30 0 0 1 44 18A24 24 0 0 1 58 0z';
  // The id is built from the position, so that clouds in one picture do not clip with each other's
  // path; the cloud at 260, 420 gets `cloud260-420`.
  const clip = `cloud${x}-${y}`;
  return group(
    x,
    y,
    size,
    `<clipPath id="${clip}"><path d="${outline}"/></clipPath><path d="${outline}" fill="${colour}"/><path d="M-100-14q50 10 100 0t100-4V0h-200z" fill="${under}" clip-path="url(#${clip})"/>`,
  );
}

/** A rolling line of hills down to `bottom`; it meets itself when `width` is repeated. */
export function hills(width: number, y: number, rise: number, waves: number, bottom: number, colour: string, from = 0) {
  // 49 points make 48 steps, so that the last one falls exactly on `width`, a full turn after the
  // first.
  const points = Array.from({ length: 49 }, (_, i) => {
    // `waves` has to be whole: only then do both sines end the turn where they began and the line
    // closes without a step.
    const turn = (i / 48) * 2 * Math.PI;
    // The weights add up to 1, so the height stays between -1 and 1 and the line within `rise` of
    // `y`: with y 1130 and rise 40, between 1090 and 1170. `from` shifts the waves, so that two
    // lines do not run in parallel.
    const height = Math.sin(turn * waves + from) * 0.7 + Math.sin(turn * (waves + 1) + from * 2) * 0.3;
    return `${((i / 48) * width).toFixed(1)} ${(y - height * rise).toFixed(1)}`;
  });
  return `<path d="M${points.join('L')}L${width} ${bottom}H0z" fill="${colour}"/>`;
}

/**
 * The top is 150 units above the foot, so size 2.6 at y 1180 peaks at 790. `snow` is just the
 * colour of the cap; another colour can make it glow.
 */
export const mountain = (x: number, y: number, size: number, colour: string, snow = '#f7fbff') =>
  group(
    x,
    y,
    size,
    `<path d="M-100 0L0-150 100 0z" fill="${colour}"/><path d="M0-150L100 0H20z" fill="${shade(colour, 0.88)}"/><path d="M-30-105L0-150l30 45-14-8-14 14-16-12z" fill="${snow}"/>`,
  );

export const pine = (x: number, y: number, size: number, colour = '#3f8f5a') =>
  group(
    x,
    y,
    size,
    `<path d="M-6-20H6V0H-6z" fill="#8a5530"/><path d="M0-110L34-58H18L42-18H-42L-18-58H-34z" fill="${colour}"/><path d="M0-110L34-58H18L42-18H0z" fill="${shade(colour, 0.86)}"/>`,
  );

/**
 * The order matters: the shaded half covers the left and middle leaves, and the right circle comes
 * last to round off the dark side.
 */
export const tree = (x: number, y: number, size: number, colour = '#6dbb4f') =>
  group(
    x,
    y,
    size,
    `<path d="M-8-40H8L12 0H-12z" fill="#9a6238"/><circle cy="-72" r="42" fill="${colour}"/><circle cx="-28" cy="-54" r="26" fill="${colour}"/><path d="M0-114a42 42 0 0 1 0 84 26 26 0 0 0 28-24q8-36-28-60z" fill="${shade(colour, 0.88)}"/><circle cx="28" cy="-54" r="26" fill="${shade(colour, 0.88)}"/>`,
  );

export const bush = (x: number, y: number, size: number, colour = '#5fa846') =>
  group(
    x,
    y,
    size,
    `<path d="M-44 0a20 20 0 0 1 6-30 26 26 0 0 1 42-12 24 24 0 0 1 36 18A18 18 0 0 1 42 0z" fill="${colour}"/><path d="M8 0q24-20 4-42a24 24 0 0 1 28 18A18 18 0 0 1 42 0z" fill="${shade(colour, 0.88)}"/>`,
  );

/**
 * Three blades, 32 units wide and 26 high before scaling.
 */
export const grass = (x: number, y: number, size: number, colour = '#5fa846') =>
  group(x, y, size, `<path d="M-16 0l6-20 6 18 6-24 4 24 6-16 4 18z" fill="${colour}"/>`);

/**
 * The petals are 72 degrees apart. Each is turned around the point 18 above the foot, where the
 * yellow middle is painted over their inner ends.
 */
export const flower = (x: number, y: number, size: number, colour: string) =>
  group(
    x,
    y,
    size,
    `<path d="M-1.5-14h3V0h-3z" fill="#5fa846"/>${[0, 72, 144, 216, 288].map((turn) => `<circle cy="-7" r="5" transform="translate(0 -18) rotate(${turn})" fill="${colour}"/>`).join('')}<circle cy="-18" r="4" fill="#ffe27a"/>`,
  );

export const stone = (x: number, y: number, size: number, colour = '#b9aea2') =>
  group(
    x,
    y,
    size,
    `<path d="M-26 0q-6-24 14-28 24-6 36 14 6 10 0 14z" fill="${colour}"/><path d="M6 0q12-14 2-28 12 2 16 14 6 10 0 14z" fill="${shade(colour, 0.86)}"/>`,
  );

/** A house with a lit window, over whatever lies below it. */
export const house = (x: number, y: number, size: number, roof: string, below = '') =>
  group(
    x,
    y,
    size,
    `${below}<path d="M-34-44H34V0H-34z" fill="#f6e6c8"/><path d="M6-44H34V0H6z" fill="#e2cfab"/><path d="M-46-40L0-84 46-40z" fill="${roof}"/><path d="M0-84L46-40H10z" fill="${shade(roof, 0.86)}"/><path d="M-8 0v-20a9 9 0 0 1 18 0V0z" fill="#7b4524"/><path d="M-27-31h12v12h-12zM19-31h12v12H19z" fill="#ffe27a"/>`,
  );

/** A castle on the horizon. */
export function keep(x: number, y: number, size: number, wall = '#e9dcc4', roof = '#d9574a') {
  // `left`, `width` and `height` are in the castle's own units. The minus signs are written into
  // the path, so heights must be positive and above 22 for the window. The roof adds 1.3 times the
  // width: the middle tower, 60 wide and 150 high, ends at 228.
  const tower = (left: number, width: number, height: number) =>
    `<path d="M${left}-${height}h${width}V0h-${width}z" fill="${wall}"/><path d="M${left + width / 2}-${height}h${width / 2}V0h-${width / 2}z" fill="${shade(wall, 0.88)}"/><path d="M${left - 8}-${height}L${left + width / 2}-${height + width * 1.3}L${left + width + 8}-${height}z" fill="${roof}"/><path d="M${left + width / 2}-${height + width * 1.3}L${left + width + 8}-${height}H${left + width / 2}z" fill="${shade(roof, 0.86)}"/><path d="M${left + width / 2 - 5}-${height - 22}a5 5 0 0 1 10 0v16h-10z" fill="#6b4a35"/>`;
  // The towers are painted first, so that the wall and its battlements cover their lower parts.
  return group(
    x,
    y,
    size,
    `${tower(-30, 60, 150)}${tower(-96, 38, 96)}${tower(58, 38, 96)}<path d="M-70-70H70V0H-70z" fill="${wall}"/><path d="M0-70H70V0H0z" fill="${shade(wall, 0.9)}"/><path d="M-70-84h18v14h16v-14h18v14h16v-14h18v14h16v-14h18v14h20v20H-70z" fill="${shade(wall, 1.04)}"/><path d="M-18 0v-30a18 18 0 0 1 36 0V0z" fill="#7b4524"/>`,
  );
}

/** Draws `count` things with seeded random numbers, so that they are the same in every build. */
export function strewn(count: number, from: number, draw: (random: () => number, index: number) => string) {
  // Must not start at 0 or a multiple of 2147483647, because multiplying would then leave it at 0
  // for good. Other whole positive seeds stay from 1 to 2147483646, which makes the results run
  // from 0 to just below 1.
  let seed = from;
  const random = () => {
    seed = (seed * 16807) % 2147483647;
    return (seed - 1) / 2147483646;
  };
  // All things share one run of numbers, so a thing that takes more of them changes every thing
  // after it.
  return Array.from({ length: count }, (_, index) => draw(random, index)).join('');
}
