/*
 * Makes the small things that drift through a sky, each in a square box with the origin at its
 * centre, so a body has to be drawn around (0, 0) and stay within half the size. The seed's lower
 * end, at 17 + 5 = 22, just reaches the edge of its box of 44. Pixel sizes are the box times
 * DENSITY, rounded up to whole pixels.
 */
import { DENSITY } from '../../../src/stage/Lands';
import type { Drawing } from '../drawing';
import { sun } from '../world';

/** Something without a foot, around its middle. */
export const floating = (size: number, body: string): Drawing => ({
  body,
  box: [-size / 2, -size / 2, size, size],
  width: Math.ceil(size * DENSITY),
  height: Math.ceil(size * DENSITY),
});

/**
 * Six strokes fanned out in steps of 24 degrees around the origin. They carry no stroke of their
 * own and would be invisible outside the group in `seed` that sets it.
 */
const rays = [-60, -36, -12, 12, 36, 60].map((turn) => `<path d="M0 4V-16" transform="rotate(${turn})"/>`).join('');

/** What every sky can have. White things get their colour from the land. */
export const air = {
  sun: floating(280, sun(0, 0, 90, '#ffffff')),
  moon: floating(
    280,
    '<circle r="134" fill="#fff6cf" opacity=".14"/><circle r="84" fill="#fffdf0"/><circle cx="-28" cy="-22" r="15" fill="#ece5c6"/><circle cx="26" cy="20" r="21" fill="#ece5c6"/><circle cx="24" cy="-44" r="10" fill="#ece5c6"/>',
  ),
  star: floating(24, '<path d="M0-11L2.6-2.6 11 0 2.6 2.6 0 11-2.6 2.6-11 0-2.6-2.6z" fill="#fff"/>'),
  seed: floating(
    44,
    `<g stroke="#fff" stroke-width="2.4" stroke-linecap="round">${rays}</g><path d="M-1 4h2v12h-2z" fill="#fff"/><ellipse cy="17" rx="3" ry="5" fill="#b98a5c"/>`,
  ),
  petal: floating(30, '<path d="M-12 6q2-20 20-16 4 14-8 20-8 2-12-4z" fill="#fff"/>'),
  leaf: floating(
    40,
    '<path d="M-16 10q-2-26 32-24 0 30-26 28z" fill="#fff"/><path d="M-18 14L8-8" stroke="#0002" stroke-width="3"/>',
  ),
  glow: floating(
    40,
    '<circle r="19" fill="#fff" opacity=".3"/><circle r="11" fill="#fff" opacity=".5"/><circle r="6" fill="#fff"/>',
  ),
  flake: floating(24, '<circle r="10" fill="#fff"/>'),
  streak: floating(60, '<path d="M-28 0q28-5 56 0-28 5-56 0z" fill="#fff" opacity=".8"/>'),
  drop: floating(60, '<path d="M2-28L-2 28" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".7"/>'),
};
