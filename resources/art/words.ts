/*
 * Paints text on a canvas and returns it as a drawing that holds one embedded PNG. The font is
 * registered on the first call and found by name afterwards.
 */
import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { type Drawing, shape } from './drawing';

const require = createRequire(import.meta.url);
/** Paints twice as large as shown, so that the letters stay sharp when they are scaled. */
const SHARP = 2;

interface Colours {
  light: string;
  dark: string;
  rim: string;
}

/** Chinese words as a picture: two tones and a dark rim, like the numbers. */
export function words(text: string, size: number, { light, dark, rim }: Colours): Drawing {
  if (!GlobalFonts.has('Words')) {
    const file = require.resolve('@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-900-normal.woff2');
    GlobalFonts.registerFromPath(file, 'Words');
  }
  // Room on each side for the rim, which reaches 0.11 of the size outwards and 0.05 further down.
  const edge = size * 0.2;
  // Counts one full square per sign: one sign at size 176 gives 176 + 70.4, rounded up to 247.
  const [width, height] = [text.length * size + edge * 2, size * 1.1 + edge * 2].map(Math.ceil) as [number, number];
  const canvas = createCanvas(width * SHARP, height * SHARP);
  const pen = canvas.getContext('2d');
  pen.scale(SHARP, SHARP);
  pen.font = `900 ${size}px Words`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  pen.lineWidth = size * 0.22;
  pen.strokeStyle = rim;
  // The lower stroke thickens the rim at the bottom. Both come before the fill, which covers their
  // inner half.
  for (const lower of [size * 0.05, 0]) pen.strokeText(text, width / 2, height / 2 + lower);
  const tones = pen.createLinearGradient(0, 0, 0, height);
  // Two stops at the same place make a hard edge instead of a blend.
  for (const [stop, colour] of [
    [0.5, light],
    [0.5, dark],
  ] as const)
    tones.addColorStop(stop, colour);
  pen.fillStyle = tones;
  pen.fillText(text, width / 2, height / 2);
  return shape(width, height, `<image width="${width}" height="${height}" href="${canvas.toDataURL('image/png')}"/>`);
}
