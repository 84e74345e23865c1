import type { Drawing } from './drawing';
import { pack } from './pack';
import { type Pixels, render } from './render';

/** Drawings by frame name, in the order in which the atlas keeps them. */
export type Frames = Readonly<Record<string, Drawing>>;

/** One picture on a sheet. */
export interface Cut {
  name: string;
  drawing: Drawing;
  picture: Pixels;
  /** The part without empty edges. */
  inner: { x: number; y: number; width: number; height: number };
  /** Its place on the sheet. */
  x: number;
  y: number;
}

/** Draws all frames and lays them on one picture, without their empty edges. */
export function layOut(path: string, frames: Frames): { cuts: Cut[]; pixels: Pixels } {
  const drawn = Object.entries(frames).map(([name, drawing]) => cut(name, drawing));
  const { width, height, places } = pack(
    path,
    drawn.map(({ inner }) => inner),
  );
  const cuts = drawn.map((one, index) => ({ ...one, ...places[index]! }));
  const pixels = { width, height, data: Buffer.alloc(width * height * 4) };
  for (const one of cuts) copy(one, pixels);
  return { cuts, pixels };
}

function cut(name: string, drawing: Drawing): Omit<Cut, 'x' | 'y'> {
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
  // Only a drawing without any shapes may be empty.
  if (right < 0 && drawing.body) throw new Error(`the picture "${name}" is empty`);
  if (right < 0) [left, top, right, bottom] = [0, 0, 0, 0];
  const inner =
    drawing.borders || drawing.whole
      ? { x: 0, y: 0, width, height }
      : { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
  return { name, drawing, picture, inner };
}

function copy({ picture, inner, x, y }: Cut, sheet: Pixels) {
  for (let row = 0; row < inner.height; row++) {
    const from = ((inner.y + row) * picture.width + inner.x) * 4;
    picture.data.copy(sheet.data, ((y + row) * sheet.width + x) * 4, from, from + inner.width * 4);
  }
}
