import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { ROOT } from '../root';

/** The looks at the top of README.md. */
export const BEST = ['HomeView', 'ScrollMapView', 'PetsView', 'PetsCallView', 'SlingshotFightView', 'SportsView'];

const CELL = { width: 252, height: 448, gap: 12, round: 18 };

/** Puts their pictures side by side, small enough to live in the repository, and returns the strip. */
export async function makeStrip(folder: string) {
  const { width, height, gap, round } = CELL;
  const canvas = createCanvas(BEST.length * (width + gap) - gap, height);
  const context = canvas.getContext('2d');
  context.beginPath();
  for (const index of BEST.keys()) context.roundRect(index * (width + gap), 0, width, height, round);
  context.clip();
  for (const [index, name] of BEST.entries()) {
    context.drawImage(await loadImage(join(folder, `${name}.png`)), index * (width + gap), 0, width, height);
  }
  const path = join(ROOT, 'tools/look/strip.webp');
  writeFileSync(path, await canvas.encode('webp', 82));
  return path;
}
