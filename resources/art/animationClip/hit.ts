/*
 * Draws a star whose growth slows with time, eaten away from its middle by a mask, with shrinking
 * sparks laid over it unmasked.
 */
import { around, clip, dot } from '../clip';

/** A blow that lands: a burst that grows, flares white and falls apart. */
export default clip('hit', 10, 192, (time) => {
  const size = 20 + 70 * Math.sqrt(time);
  const points = around(16, (i) => (i % 2 ? 0.46 : 1) * size * (i % 4 ? 0.82 : 1), 0.2);
  const star = `M${points.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}z`;
  // Closed until 0.4, then up to 72 at the end, when the longest points reach 90: only their tips
  // remain.
  const hole = Math.max(0, (time - 0.4) * 120);
  const mask = `<mask id="m"><path d="M-96-96H96V96H-96z" fill="#fff"/><circle r="${hole}" fill="#000"/></mask>`;
  const sparks = around(8, () => 16 + 74 * Math.sqrt(time), 0.4).map(({ x, y }) => dot(x, y, 8 - time * 6, '#fff3c4'));
  const fade = time < 0.6 ? 1 : 1 - (time - 0.6) * 1.8;
  return `${mask}<g mask="url(#m)" opacity="${fade}"><path d="${star}" fill="#ffd23e"/><path d="${star}" fill="#fff" transform="scale(.62)"/></g>${sparks.join('')}`;
});
