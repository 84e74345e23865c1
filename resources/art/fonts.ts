/*
 * Builds the number fonts as SVG drawings from one table of strokes. `font` hands every entry of
 * the table to `sign`, which draws the same path several times in different colours and
 * thicknesses. Fonts differ only in their colours, so a text takes the same room in each.
 */
import { type Drawing, shape } from './drawing';
import type { Frames } from './sheet';

export interface Font {
  lineHeight: number;
  /** How far neighbours move into each other's rim. */
  closer: number;
  /**
   * Keyed by the character itself; only those in `strokes` exist.
   */
  signs: Frames;
}

/** The strokes of each sign and its width, on lines 90 high. */
const strokes: Record<string, [width: number, path: string]> = {
  0: [60, 'M30 12c-14 0-18 14-18 33s4 33 18 33 18-14 18-33-4-33-18-33z'],
  1: [44, 'M12 26l16-13v65'],
  2: [60, 'M13 28c2-10 8-16 17-16 11 0 17 7 17 16 0 15-23 27-34 50h36'],
  3: [60, 'M13 19c4-5 10-7 16-7 10 0 17 6 17 15s-7 16-18 16c12 0 20 6 20 17s-8 18-20 18c-8 0-13-3-17-8'],
  4: [62, 'M33 12L11 58h40M39 40v38'],
  5: [60, 'M45 12H19l-4 28c5-3 9-4 14-4 12 0 20 8 20 20s-8 22-20 22c-8 0-14-3-17-8'],
  6: [60, 'M40 12C22 20 12 36 12 56c0 14 8 22 18 22s19-7 19-19-8-19-18-19-16 5-19 13'],
  7: [56, 'M11 12h34L23 78'],
  8: [60, 'M30 42c-9 0-16-6-16-15s7-15 16-15 16 6 16 15-7 15-16 15c-10 0-18 7-18 18s8 18 18 18 18-7 18-18-8-18-18-18z'],
  9: [60, 'M20 78c18-8 28-24 28-44 0-14-8-22-18-22s-19 7-19 19 8 19 18 19 16-5 19-13'],
  '+': [58, 'M29 28v36M11 46h36'],
  '-': [48, 'M12 46h24'],
  '*': [52, 'M26 31v32M13 39l26 16M39 39L13 55'],
  x: [52, 'M13 34l26 30M39 34L13 64'],
  '%': [72, 'M56 14L16 76M18 14a8 9 0 1 0 .1 0zM54 58a8 9 0 1 0 .1 0z'],
  '.': [30, 'M15 77v1'],
  '/': [48, 'M38 10L10 80'],
  ':': [30, 'M15 32v1M15 66v1'],
};

/** A sign in two tones with a dark rim; the upper half catches the light. */
function sign(width: number, path: string, light: string, dark: string, rim: string): Drawing {
  const line = (colour: string, thick: number, y = 0) =>
    `<path d="${path}" transform="translate(8 ${9 + y})" fill="none" stroke="${colour}" stroke-width="${thick}" stroke-linecap="round" stroke-linejoin="round"/>`;
  // Two stops at one offset give a hard edge, at 0.52 x 90, about 47, in each sign. The gradient
  // is measured on the plane and not on the path, because the minus is a flat line without any
  // height to measure.
  const half = `<linearGradient id="t" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="90"><stop offset=".52" stop-color="${light}"/><stop offset=".52" stop-color="${dark}"/></linearGradient>`;
  // Painted from back to front: the rim 5 lower as a shadow, the rim, then the face. The rim shows
  // (29 - 16) / 2 = 6.5 around the face, and the 16 added to the width make room for it.
  return { ...shape(width + 16, 112, half + line(rim, 29, 5) + line(rim, 29) + line('url(#t)', 16)), whole: true };
}

/**
 * `closer` is twice the 6.5 of visible rim, so the rims of neighbours overlap: a 1 is 44 + 16 = 60
 * wide but moves the next sign on by 47.
 */
const font = (light: string, dark: string, rim = '#3b2a20'): Font => ({
  lineHeight: 112,
  closer: 13,
  signs: Object.fromEntries(
    Object.entries(strokes).map(([name, [width, path]]) => [name, sign(width, path, light, dark, rim)]),
  ),
});

/** The types of the numbers over fighters and in other large places. */
export const fonts: Record<string, Font> = {
  'font/n1': font('#ff9c4a', '#f4603a', '#5a1f14'),
  'font/n2': font('#9df58f', '#4fd06a', '#17472b'),
  'font/n3': font('#ffffff', '#e4ddd0'),
  'font/n4': font('#e3f56a', '#a6dc2f', '#36491a'),
  'font/font1': font('#ffe88a', '#ffc53d', '#5b3620'),
};
