import { Resvg } from '@resvg/resvg-js';
import { render, writePicture } from '../art/render';
import type { Box } from './figure';

/** One piece of art on a sheet. */
interface Picture {
  /** Its name on the sheet. */
  name: string;
  art: string;
  /** Pixels for each unit of its drawing. */
  sharpness: number;
  /** What it covers in its drawing. */
  box: Box;
  /** What is left of that when the empty edges are cut off. */
  inner: Box;
}

const GAP = 2;
const LARGEST = 2048;

/** The picture that some figures share. The same art is drawn once. */
export class Sheet {
  private readonly pictures = new Map<string, Picture>();

  /** `box` widens what the art covers, for pictures that stand in for each other. */
  add(art: string, sharpness: number, box?: Box): Picture {
    const key = `${sharpness} ${box} ${art}`;
    const found = this.pictures.get(key);
    if (found) return found;
    const inner = measure(art, sharpness) ?? box ?? [0, 0, 1, 1];
    const picture = { name: `${this.pictures.size}`, art, sharpness, box: box ?? inner, inner };
    this.pictures.set(key, picture);
    return picture;
  }

  /** Writes `<file>.png` and tells in the skeleton runtime's own words where each picture lies. */
  async write(file: string, name: string): Promise<string> {
    const places = [...this.pictures.values()].map((picture) => new Place(picture));
    const { width, height } = pack(places);
    if (height > LARGEST) throw new Error(`the pictures of "${name}" do not fit on ${LARGEST} x ${LARGEST} pixels`);
    const body = places.map((place, index) => place.draw(index)).join('');
    await writePicture(render({ body, box: [0, 0, width, height], width, height }), `${file}.png`);
    const regions = places.map((place) => place.describe()).join('');
    return `${name}.png\nsize: ${width}, ${height}\nfilter: Linear, Linear\n${regions}`;
  }
}

/** Where a picture lies on the sheet. */
class Place {
  x = 0;
  y = 0;
  readonly width: number;
  readonly height: number;

  constructor(private readonly picture: Picture) {
    const [, , width, height] = picture.inner;
    this.width = Math.round(width * picture.sharpness);
    this.height = Math.round(height * picture.sharpness);
  }

  draw(index: number) {
    const { art, inner, sharpness } = this.picture;
    // Clips and gradients of one piece of art must not meet those of another.
    const own = art.replace(/id="|url\(#|href="#/g, (start) => `${start}p${index}`);
    const [x, y] = [this.x - inner[0] * sharpness, this.y - inner[1] * sharpness];
    return `<g transform="translate(${x} ${y}) scale(${sharpness})">${own}</g>`;
  }

  describe() {
    const { name, box, inner, sharpness } = this.picture;
    const left = inner[0] - box[0];
    const below = box[1] + box[3] - inner[1] - inner[3];
    const offsets = [left, below, box[2], box[3]].map((length) => Math.round(length * sharpness));
    const trimmed = box === inner ? '' : `offsets: ${offsets.join(', ')}\n`;
    return `${name}\nbounds: ${this.x}, ${this.y}, ${this.width}, ${this.height}\n${trimmed}`;
  }
}

/** Lays them on shelves, the tallest first, on a sheet that is about square. */
function pack(places: readonly Place[]) {
  const area = places.reduce((sum, { width, height }) => sum + (width + GAP) * (height + GAP), 0);
  const width = Math.max(...places.map((place) => place.width), Math.ceil(Math.sqrt(area * 1.05)));
  let [x, y, shelf] = [0, 0, 0];
  for (const place of [...places].sort((a, b) => b.height - a.height)) {
    if (x + place.width > width) [x, y, shelf] = [0, y + shelf + GAP, 0];
    Object.assign(place, { x, y });
    x += place.width + GAP;
    shelf = Math.max(shelf, place.height);
  }
  return { width, height: y + shelf };
}

/** What a piece of art covers, to full pixels and with room for soft edges; nothing for an empty one. */
function measure(art: string, sharpness: number): Box | null {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 1 1">${art}</svg>`;
  const bounds = art ? new Resvg(svg, { font: { loadSystemFonts: false } }).getBBox() : undefined;
  if (!bounds) return null;
  const low = (value: number) => Math.floor(value * sharpness - 0.5) / sharpness;
  const high = (value: number) => Math.ceil(value * sharpness + 0.5) / sharpness;
  const [left, top] = [low(bounds.x), low(bounds.y)];
  return [left, top, high(bounds.x + bounds.width) - left, high(bounds.y + bounds.height) - top];
}
