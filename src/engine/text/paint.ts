import { DOMAdapter, ImageSource, Texture } from 'pixi.js';
import { type Block, fontOf, type Line } from './block';

export type Align = 'left' | 'center' | 'right';

export interface Outline {
  color: number;
  width: number;
}

export interface Style {
  align: Align;
  outline: Outline | null;
}

/** A painted part of a text, and its upper left corner, counted from that of the text. */
interface Tile {
  texture: Texture;
  x: number;
  y: number;
}

/** The baseline of letters below the top of their square, as a share of the size. */
const BASELINE = 0.88;
/** Room around the text for parts that reach out of the letters' squares, as a share of the size. */
const ROOM = 0.25;
/** Pixels; a larger text is painted in parts, since not every phone takes larger pictures. */
const MAX_SIDE = 2048;
/** The most pixels of texts that nobody shows any more, but that are kept in case they return. */
const MAX_SPARE = 1_500_000;

const cssColor = (color: number) => `#${color.toString(16).padStart(6, '0')}`;

/** A text as pictures, shared by all that show the same. */
export class Painting {
  users = 0;

  constructor(
    readonly key: string,
    readonly tiles: readonly Tile[],
  ) {}

  get area() {
    return this.tiles.reduce((sum, { texture: { source } }) => sum + source.pixelWidth * source.pixelHeight, 0);
  }

  /** Frees the graphics memory. The renderer may still refer to the pictures, so they must not be destroyed. */
  dispose() {
    for (const { texture } of this.tiles) texture.source.unload();
  }
}

const paintings = new Map<string, Painting>();
/** Paintings that nobody shows, the longest unused first. */
const spare = new Set<Painting>();
let spareArea = 0;

/** The painted text, from memory if the same was shown before. It has to be given back. */
export function takePainting(block: Block, style: Style, pixels: number): Painting {
  const key = JSON.stringify([block.lines, block.width, style, pixels]);
  const painting = paintings.get(key) ?? paint(key, block, style, pixels);
  paintings.set(key, painting);
  if (spare.delete(painting)) spareArea -= painting.area;
  painting.users++;
  return painting;
}

export function givePaintingBack(painting: Painting) {
  if (--painting.users > 0) return;
  if (paintings.get(painting.key) !== painting) return painting.dispose();
  spare.add(painting);
  spareArea += painting.area;
  for (const oldest of spare) {
    if (spareArea <= MAX_SPARE) break;
    spare.delete(oldest);
    spareArea -= oldest.area;
    paintings.delete(oldest.key);
    oldest.dispose();
  }
}

/** Texts with one of these letters are painted anew when they are next taken. */
export function forgetPaintings(letters: string) {
  const others = new Set(letters);
  for (const [key, painting] of paintings) {
    if (![...key].some((letter) => others.has(letter))) continue;
    paintings.delete(key);
    if (!spare.delete(painting)) continue;
    spareArea -= painting.area;
    painting.dispose();
  }
}

function paint(key: string, block: Block, style: Style, pixels: number): Painting {
  const largest = Math.max(0, ...block.lines.flatMap(({ pieces }) => pieces.map(({ size }) => size)));
  const margin = Math.ceil(largest * ROOM + (style.outline?.width ?? 0));
  const width = Math.ceil((block.width + 2 * margin) * pixels);
  const height = Math.ceil((block.height + 2 * margin) * pixels);
  const tiles: Tile[] = [];
  for (let top = 0; top < height; top += MAX_SIDE) {
    for (let left = 0; left < width; left += MAX_SIDE) {
      const canvas = DOMAdapter.get().createCanvas(Math.min(MAX_SIDE, width - left), Math.min(MAX_SIDE, height - top));
      // Small pictures are quicker to paint, and to hand to the renderer, without the graphics chip.
      const context = canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
      context.setTransform(pixels, 0, 0, pixels, margin * pixels - left, margin * pixels - top);
      context.lineJoin = 'round';
      for (const line of block.lines) {
        const far = (line.y + line.height + 2 * margin) * pixels < top || line.y * pixels > top + MAX_SIDE;
        if (!far) paintLine(context, line, (block.width - line.width) * SHARE[style.align], style.outline);
      }
      const texture = new Texture({ source: new ImageSource({ resource: canvas, resolution: pixels }) });
      tiles.push({ texture, x: left / pixels - margin, y: top / pixels - margin });
    }
  }
  return new Painting(key, tiles);
}

/** How much of the free room lies to the left. */
export const SHARE = { left: 0, center: 0.5, right: 1 };

function paintLine(context: CanvasRenderingContext2D, line: Line, left: number, outline: Outline | null) {
  const each = (draw: (text: string, x: number, y: number, color: number) => void) => {
    for (const { text, size, bold, color, x } of line.pieces) {
      context.font = fontOf(size, bold);
      draw(text, left + x, line.y + line.height / 2 + (BASELINE - 0.5) * size, color);
    }
  };
  if (outline) {
    context.strokeStyle = cssColor(outline.color);
    context.lineWidth = outline.width * 2;
    each((text, x, y) => context.strokeText(text, x, y));
  }
  each((text, x, y, color) => {
    context.fillStyle = cssColor(color);
    context.fillText(text, x, y);
  });
}
