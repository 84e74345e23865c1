/** `npm run sheet -- texture/item`: every frame of an atlas with its name, on one picture. */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { ROOT } from './root';

interface Frame {
  frame: { x: number; y: number; w: number; h: number };
  spriteSourceSize: { x: number; y: number };
  sourceSize: { w: number; h: number };
}

interface Atlas {
  frames: Record<string, Frame>;
  /** Several atlases can share one picture. */
  meta: { image: string };
}

const CELL = { width: 150, picture: 128, height: 160 };
const COLUMNS = 12;

async function draw(path: string) {
  const file = join(ROOT, 'build/res', path);
  if (!existsSync(`${file}.json`)) throw new Error(`there is no atlas "${path}": build the resources first`);
  const { frames, meta } = JSON.parse(readFileSync(`${file}.json`, 'utf8')) as Atlas;
  const image = await loadImage(join(dirname(file), meta.image));
  const entries = Object.entries(frames);
  const columns = Math.min(COLUMNS, entries.length);
  const canvas = createCanvas(columns * CELL.width, Math.ceil(entries.length / columns) * CELL.height);
  const pen = canvas.getContext('2d');
  pen.fillStyle = '#efe2c8';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.textAlign = 'center';
  pen.font = '16px sans-serif';
  for (const [index, [name, { frame, spriteSourceSize: inner, sourceSize }]] of entries.entries()) {
    const [x, y] = [(index % columns) * CELL.width, Math.floor(index / columns) * CELL.height];
    const scale = Math.min(1.4, CELL.picture / Math.max(sourceSize.w, sourceSize.h));
    const left = x + (CELL.width - sourceSize.w * scale) / 2 + inner.x * scale;
    const top = y + 4 + (CELL.picture - sourceSize.h * scale) / 2 + inner.y * scale;
    pen.drawImage(image, frame.x, frame.y, frame.w, frame.h, left, top, frame.w * scale, frame.h * scale);
    pen.fillStyle = '#4a3426';
    pen.fillText(name, x + CELL.width / 2, y + CELL.height - 8);
  }
  const target = join(ROOT, 'build/sheets', `${path.replaceAll('/', '-')}.png`);
  mkdirSync(join(ROOT, 'build/sheets'), { recursive: true });
  writeFileSync(target, canvas.toBuffer('image/png'));
  console.log(`${target}: ${entries.length} frames on ${image.width} x ${image.height}`);
}

for (const path of process.argv.slice(2)) await draw(path);
