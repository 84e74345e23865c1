import type { Vec } from '../../src/engine';
import { pack } from '../art/pack';
import { boundsOf, render, writePicture } from '../art/render';
import type { Box } from './figure';

/** One piece of art on a sheet. */
interface Picture {
  /** Its name on the sheet. */
  name: string;
  art: string;
  /** Pixels for each unit of its drawing. */
  sharpness: number;
  /** Its box in the drawing. */
  box: Box;
  /** The part of the box without empty edges. */
  inner: Box;
}

/** The picture of all parts of a figure. The same art is drawn once. */
export class Sheet {
  private readonly pictures = new Map<string, Picture>();

  /** `box` replaces the art's own box, for pictures that can replace each other. */
  add(art: string, sharpness: number, box?: Box): Picture {
    const key = `${sharpness} ${box} ${art}`;
    const found = this.pictures.get(key);
    if (found) return found;
    const inner = measure(art, sharpness) ?? box ?? [0, 0, 1, 1];
    const picture = { name: `${this.pictures.size}`, art, sharpness, box: box ?? inner, inner };
    this.pictures.set(key, picture);
    return picture;
  }

  /** Writes `<file>.png`, and returns the atlas with the place of each picture, in the skeleton runtime's format. */
  async write(file: string, name: string): Promise<string> {
    const pictures = [...this.pictures.values()];
    const { width, height, places } = pack(name, pictures.map(sizeOf));
    const body = pictures.map((picture, index) => draw(picture, places[index]!, index)).join('');
    await writePicture(render({ body, box: [0, 0, width, height], width, height }), `${file}.png`);
    const regions = pictures.map((picture, index) => describe(picture, places[index]!)).join('');
    return `${name}.png\nsize: ${width}, ${height}\nfilter: Linear, Linear\n${regions}`;
  }
}

/** In pixels. */
const sizeOf = ({ inner: [, , width, height], sharpness }: Picture) => ({
  width: Math.round(width * sharpness),
  height: Math.round(height * sharpness),
});

function draw({ art, inner, sharpness }: Picture, { x, y }: Vec, index: number) {
  // Ids of clips and gradients are made unique for each piece of art.
  const own = art.replace(/id="|url\(#|href="#/g, (start) => `${start}p${index}`);
  const [left, top] = [x - inner[0] * sharpness, y - inner[1] * sharpness];
  return `<g transform="translate(${left} ${top}) scale(${sharpness})">${own}</g>`;
}

function describe(picture: Picture, { x, y }: Vec) {
  const { name, box, inner, sharpness } = picture;
  const { width, height } = sizeOf(picture);
  const left = inner[0] - box[0];
  const below = box[1] + box[3] - inner[1] - inner[3];
  const offsets = [left, below, box[2], box[3]].map((length) => Math.round(length * sharpness));
  const trimmed = box === inner ? '' : `offsets: ${offsets.join(', ')}\n`;
  return `${name}\nbounds: ${x}, ${y}, ${width}, ${height}\n${trimmed}`;
}

/** The box of a piece of art, in full pixels and with room for soft edges; null for an empty one. */
function measure(art: string, sharpness: number): Box | null {
  const bounds = art ? boundsOf(art) : undefined;
  if (!bounds) return null;
  const low = (value: number) => Math.floor(value * sharpness - 0.5) / sharpness;
  const high = (value: number) => Math.ceil(value * sharpness + 0.5) / sharpness;
  const [left, top] = [low(bounds.x), low(bounds.y)];
  return [left, top, high(bounds.x + bounds.width) - left, high(bounds.y + bounds.height) - top];
}
