import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import type { Drawing } from './drawing';

export interface Pixels {
  data: Buffer;
  width: number;
  height: number;
}

/** Drawings have no text elements, since letters are drawn as pictures, so no fonts have to be loaded. */
const read = (drawing: Drawing) => new Resvg(svgOf(drawing), { font: { loadSystemFonts: false } });

function svgOf({ body, box, width, height }: Drawing) {
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="${box.join(' ')}">${body}</svg>`;
}

/** The box of shapes on their plane; undefined for those that show nothing. */
export const boundsOf = (body: string) => read({ body, box: [0, 0, 1, 1], width: 1, height: 1 }).getBBox();

/** Draws with straight alpha, as pictures are stored. */
export function render(drawing: Drawing): Pixels {
  const { pixels, width, height } = read(drawing).render();
  const data = Buffer.from(pixels);
  for (let at = 0; at < data.length; at += 4) {
    const alpha = data[at + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let part = at; part < at + 3; part++) data[part] = Math.min(255, Math.round((data[part]! * 255) / alpha));
  }
  return { data, width, height };
}

/** `palette` stores 256 colours: enough for flat pictures, but skies would show stripes, and glows rings. */
export function writePicture({ data, width, height }: Pixels, file: string, palette = true) {
  const picture = sharp(data, { raw: { width, height, channels: 4 } });
  const colours = palette ? { palette, colours: 256, quality: 95, dither: 0 } : {};
  return picture.png({ compressionLevel: 9, ...colours }).toFile(file);
}
