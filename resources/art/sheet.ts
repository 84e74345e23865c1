import type { Drawing } from './drawing';
import { type Pixels, render } from './render';

/** Drawings by frame name, in the order in which the atlas keeps them. */
export type Frames = Readonly<Record<string, Drawing>>;

/** One picture on a sheet. */
export interface Cut {
  name: string;
  drawing: Drawing;
  picture: Pixels;
  /** What is left when empty edges are cut off. */
  inner: { x: number; y: number; width: number; height: number };
  /** Its place on the sheet. */
  x: number;
  y: number;
}

const LARGEST = 2048;
/** Empty pixels between frames, so that none bleeds into the next when it is scaled. */
const GAP = 2;

/** Draws all frames and lays them on one picture, without their empty edges. */
export function layOut(path: string, frames: Frames): { cuts: Cut[]; pixels: Pixels } {
  const cuts = Object.entries(frames).map(([name, drawing]) => cut(name, drawing));
  const sheet = pack(cuts);
  if (sheet.height > LARGEST) throw new Error(`the frames of "${path}" do not fit on ${LARGEST} x ${LARGEST} pixels`);
  const pixels = { ...sheet, data: Buffer.alloc(sheet.width * sheet.height * 4) };
  for (const one of cuts) copy(one, pixels);
  return { cuts, pixels };
}

function cut(name: string, drawing: Drawing): Cut {
  const picture = render(drawing);
  const { width, height } = picture;
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0, at = 3; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      if (!picture.data[at]) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = y;
    }
  }
  // Only what is drawn with nothing may show nothing.
  if (right < 0 && drawing.body) throw new Error(`the picture "${name}" is empty`);
  if (right < 0) [left, top, right, bottom] = [0, 0, 0, 0];
  const inner =
    drawing.borders || drawing.whole
      ? { x: 0, y: 0, width, height }
      : { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
  return { name, drawing, picture, inner, x: 0, y: 0 };
}

/** Lays the frames on shelves, the tallest first, on a sheet that is about square. */
function pack(cuts: readonly Cut[]) {
  const area = cuts.reduce((sum, { inner }) => sum + (inner.width + GAP) * (inner.height + GAP), 0);
  const widest = Math.max(...cuts.map(({ inner }) => inner.width));
  const width = Math.min(LARGEST, Math.max(widest, Math.ceil(Math.sqrt(area * 1.06))));
  let [x, y, shelf] = [0, 0, 0];
  for (const one of [...cuts].sort((a, b) => b.inner.height - a.inner.height)) {
    if (x + one.inner.width > width) [x, y, shelf] = [0, y + shelf + GAP, 0];
    one.x = x;
    one.y = y;
    x += one.inner.width + GAP;
    shelf = Math.max(shelf, one.inner.height);
  }
  return { width, height: y + shelf };
}

function copy({ picture, inner, x, y }: Cut, sheet: Pixels) {
  for (let row = 0; row < inner.height; row++) {
    const from = ((inner.y + row) * picture.width + inner.x) * 4;
    picture.data.copy(sheet.data, ((y + row) * sheet.width + x) * 4, from, from + inner.width * 4);
  }
}
