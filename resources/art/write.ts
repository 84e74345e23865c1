/*
 * Writes drawings to disk as PNG pictures, with JSON beside them where parts have to be found
 * again. Atlases and fonts are first packed by `layOut`, whose cuts tell where each drawing went;
 * single pictures are rendered directly. `fileAt` creates the folders before anything is written.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import type { Drawing } from './drawing';
import type { Font } from './fonts';
import { render, writePicture } from './render';
import { type Cut, type Frames, layOut } from './sheet';

/**
 * Returns the path without an ending; callers add `.png` or `.json`.
 */
function fileAt(out: string, path: string) {
  const file = join(out, path);
  mkdirSync(dirname(file), { recursive: true });
  return file;
}

/** Writes atlases, by path, onto one common picture. Equal drawings are stored once. */
export async function writeAtlases(out: string, sheet: string, atlases: Readonly<Record<string, Frames>>) {
  // The JSON text of a drawing serves as its name, so equal drawings fall on one key. The same
  // text finds the cut again when the frames are described.
  const drawings = Object.fromEntries(
    Object.values(atlases).flatMap((frames) => Object.values(frames).map((one) => [JSON.stringify(one), one])),
  );
  const { cuts, pixels } = layOut(sheet, drawings);
  const flat = !cuts.some(({ drawing }) => drawing.body.includes('radialGradient'));
  await writePicture(pixels, `${fileAt(out, sheet)}.png`, flat);
  const size = { w: pixels.width, h: pixels.height };
  const meta = { image: `${basename(sheet)}.png`, format: 'RGBA8888', size, scale: 1 };
  const described = new Map(cuts.map((cut) => [cut.name, describe(cut)]));
  for (const [path, frames] of Object.entries(atlases)) {
    const named = Object.entries(frames).map(([name, one]) => [name, described.get(JSON.stringify(one))]);
    writeFileSync(`${fileAt(out, path)}.json`, JSON.stringify({ frames: Object.fromEntries(named), meta }));
  }
}

/**
 * `beyond` is a margin packed around the drawing but left out of its frame: an inner width of 100
 * with a margin of 2 gives a frame 96 wide that starts 2 further right. The offset inside the
 * source needs no correction, since both edges move by the same amount.
 */
function describe({ picture, drawing, inner, x, y }: Cut) {
  const { beyond = 0 } = drawing;
  const size = { w: inner.width - 2 * beyond, h: inner.height - 2 * beyond };
  return {
    frame: { x: x + beyond, y: y + beyond, ...size },
    rotated: false,
    trimmed: inner.width < picture.width || inner.height < picture.height,
    spriteSourceSize: { x: inner.x, y: inner.y, ...size },
    sourceSize: { w: picture.width - 2 * beyond, h: picture.height - 2 * beyond },
    ...(drawing.borders ? { borders: drawing.borders } : {}),
  };
}

export async function writePictures(out: string, pictures: Readonly<Record<string, Drawing>>) {
  for (const [path, drawing] of Object.entries(pictures)) {
    // Matches linear and radial gradients alike, while atlases look for radial ones only.
    await writePicture(render(drawing), `${fileAt(out, path)}.png`, !drawing.body.includes('Gradient'));
  }
}

/**
 * Each glyph is stored as x, y, width, height and the width less `closer`: a sign 40 wide with
 * `closer` 4 ends in 36.
 */
export async function writeFont(out: string, path: string, { lineHeight, closer, signs }: Font) {
  const { cuts, pixels } = layOut(path, signs);
  const file = fileAt(out, path);
  await writePicture(pixels, `${file}.png`);
  // Signs keep their full height, so that they all have the same baseline.
  const glyphs = Object.fromEntries(
    cuts.map(({ name, picture, x, y }) => [name, [x, y, picture.width, picture.height, picture.width - closer]]),
  );
  writeFileSync(`${file}.json`, JSON.stringify({ image: `${basename(path)}.png`, lineHeight, glyphs }));
}
