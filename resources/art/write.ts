import { mkdirSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import type { Drawing } from './drawing';
import type { Font } from './fonts';
import { render, writePicture } from './render';
import { type Cut, type Frames, layOut } from './sheet';

function fileAt(out: string, path: string) {
  const file = join(out, path);
  mkdirSync(dirname(file), { recursive: true });
  return file;
}

/** One picture and its description, as the renderer reads them. */
export async function writeAtlas(out: string, path: string, frames: Frames) {
  const { cuts, pixels } = layOut(path, frames);
  const file = fileAt(out, path);
  await writePicture(pixels, `${file}.png`, !cuts.some(({ drawing }) => drawing.body.includes('radialGradient')));
  const size = { w: pixels.width, h: pixels.height };
  const meta = { image: `${basename(path)}.png`, format: 'RGBA8888', size, scale: 1 };
  const described = Object.fromEntries(cuts.map((cut) => [cut.name, describe(cut)]));
  writeFileSync(`${file}.json`, JSON.stringify({ frames: described, meta }));
}

function describe({ picture, drawing, inner, x, y }: Cut) {
  const size = { w: inner.width, h: inner.height };
  return {
    frame: { x, y, ...size },
    rotated: false,
    trimmed: inner.width < picture.width || inner.height < picture.height,
    spriteSourceSize: { x: inner.x, y: inner.y, ...size },
    sourceSize: { w: picture.width, h: picture.height },
    ...(drawing.borders ? { borders: drawing.borders } : {}),
  };
}

export async function writePictures(out: string, pictures: Readonly<Record<string, Drawing>>) {
  for (const [path, drawing] of Object.entries(pictures)) {
    await writePicture(render(drawing), `${fileAt(out, path)}.png`, !drawing.body.includes('Gradient'));
  }
}

export async function writeFont(out: string, path: string, { lineHeight, closer, signs }: Font) {
  const { cuts, pixels } = layOut(path, signs);
  const file = fileAt(out, path);
  await writePicture(pixels, `${file}.png`);
  // Signs keep their full height, so that all stand on one line.
  const glyphs = Object.fromEntries(
    cuts.map(({ name, picture, x, y }) => [name, [x, y, picture.width, picture.height, picture.width - closer]]),
  );
  writeFileSync(`${file}.json`, JSON.stringify({ image: `${basename(path)}.png`, lineHeight, glyphs }));
}
