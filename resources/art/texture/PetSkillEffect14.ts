/*
 * Draws a looping clip of eight frames, `life_1` to `life_8`, each from its step alone. Two waves
 * and five drops move on by a fraction per step, chosen so that a ninth frame would equal the
 * first.
 */
import { dot } from '../clip';
import { type Drawing, shape } from '../drawing';
import type { Frames } from '../sheet';

const LENGTH = 230;
const STEPS = 8;

/** Life that flows from a pet to its owner. The clip loops: the last frame leads on to the first. */
const flow = (step: number): Drawing => {
  const phase = (step / STEPS) * 2 * Math.PI;
  const wave = (height: number, shift: number) =>
    Array.from({ length: 24 }, (_, i) => {
      const x = (i / 23) * LENGTH;
      // Zero at both ends and one in the middle, so the ribbon swings while its ends stay at
      // height 30.
      const bow = Math.sin((x / LENGTH) * Math.PI);
      return `${x.toFixed(1)} ${(30 + height * bow * Math.sin(x / 22 - phase + shift)).toFixed(1)}`;
    }).join('L');
  const drops = Array.from({ length: 5 }, (_, i) => {
    // Over the whole clip a drop advances by a fifth, to where its neighbour began, so the loop
    // has no jump. Drop 0 at step 4 is at 0.1.
    const way = (i / 5 + step / STEPS / 5) % 1;
    // The radius grows from 1 at the ends to 7 halfway, so drops swell up and fade out instead of
    // popping.
    return dot(8 + way * (LENGTH - 16), 30 + 8 * Math.sin(way * 12), 6 * Math.sin(way * Math.PI) + 1, '#fff0f0');
  });
  return {
    ...shape(
      LENGTH,
      60,
      `<path d="M${wave(12, 0)}" fill="none" stroke="#ff8aa0" stroke-width="12" stroke-linecap="round" opacity=".55"/><path d="M${wave(9, 1.6)}" fill="none" stroke="#f2435a" stroke-width="6" stroke-linecap="round"/>${drops.join('')}`,
    ),
    whole: true,
  };
};

export default Object.fromEntries(
  Array.from({ length: STEPS }, (_, step) => [`life_${step + 1}`, flow(step)]),
) satisfies Frames;
