/*
 * Draws five stars and six lettered grades for one set of frames. A star is one outline painted in
 * layers from wide to narrow, and a grade hands its text and three colours to words at a fixed 46.
 */
import { type Drawing, icon } from '../../drawing';
import type { Frames } from '../../sheet';
import { words } from '../../words';

function star(light: string, dark: string, rim = '#5b3620'): Drawing {
  const path = 'M50 12l11 24 26 3-19 18 5 26-23-13-23 13 5-26L13 39l26-3z';
  // Fill and stroke share a colour, so the width only fattens the star. The rim's 20 reaches 10
  // outwards and the light tone's 7 reaches 3.5, which leaves 6.5 of rim in view.
  const line = (colour: string, width: number) =>
    `<path d="${path}" fill="${colour}" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"/>`;
  // The last path stops at (50, 70) and closes straight up the axis, so it shades the right half.
  // It has to follow the light tone to lie over it.
  return icon(
    `${line(rim, 20)}${line(light, 7)}<path d="M50 12l11 24 26 3-19 18 5 26-23-13z" fill="${dark}" stroke="${dark}" stroke-width="7" stroke-linejoin="round"/>`,
    48,
  );
}

const grade = (text: string, light: string, dark: string, rim: string) => words(text, 46, { light, dark, rim });

/** Stars, with another colour after every five. Without colours "4" is lit and "0" unlit. Also the growth classes. */
export default {
  0: star('#c9bca8', '#b0a28c'),
  1: star('#8ee57f', '#62c555'),
  2: star('#7cc8ff', '#4fa0f0'),
  3: star('#c9a0f7', '#a574ea'),
  4: star('#ffe27a', '#ffc53d'),
  c: grade('C', '#ffffff', '#ddd5c8', '#6b6055'),
  b: grade('B', '#b9f2a8', '#7cd56a', '#2f6a2c'),
  a: grade('A', '#b5e0ff', '#6fb9f7', '#1f4f80'),
  s: grade('S', '#e3c9ff', '#b78af0', '#4f2f80'),
  's+': grade('S+', '#ffe9a0', '#ffc53d', '#7b4a12'),
  sss: grade('SSS', '#ffc2a0', '#ff7a4d', '#7a2416'),
} satisfies Frames;
