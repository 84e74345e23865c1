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

/** A painted part of a text: a picture, and how far its upper edge lies below the text's. */
export interface Strip {
  texture: Texture;
  y: number;
}

/** Where letters stand: their baseline, as a share of the size below the top of their square. */
const BASELINE = 0.88;
/** Room for what reaches out of the letters' squares, as a share of the size. */
const ROOM = 0.25;
/** Some phones refuse larger pictures. */
const MAX_SIDE = 4096;
/** Pixels of texts that nobody shows, kept for a quick return. */
const MAX_SPARE = 1_500_000;

const cssColor = (color: number) => `#${color.toString(16).padStart(6, '0')}`;

/** A text as pictures, shared by all that show the same. */
export class Painting {
  users = 0;

  constructor(
    readonly key: string,
    readonly strips: readonly Strip[],
    /** Empty room round the letters. */
    readonly margin: number,
  ) {}

  get area() {
    return this.strips.reduce((sum, { texture: { source } }) => sum + source.pixelWidth * source.pixelHeight, 0);
  }

  dispose() {
    for (const { texture } of this.strips) {
      const canvas = texture.source.resource as HTMLCanvasElement;
      texture.destroy(true);
      // Some phones keep a canvas in memory long after everyone has forgotten it, but not an empty one.
      canvas.width = 0;
    }
  }
}

const paintings = new Map<string, Painting>();
/** In the order in which they were put down. */
const spare = new Set<Painting>();
let spareArea = 0;

/** The painted text, from memory when someone has shown the same. It has to be given back. */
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

/** The type has changed: whoever asks again gets a new painting. */
export function forgetPaintings() {
  for (const painting of spare) painting.dispose();
  spare.clear();
  spareArea = 0;
  paintings.clear();
}

function paint(key: string, { lines, width }: Block, style: Style, sharpness: number): Painting {
  const largest = Math.max(0, ...lines.flatMap(({ pieces }) => pieces.map(({ size }) => size)));
  const margin = Math.ceil(largest * ROOM + (style.outline?.width ?? 0));
  const pixels = Math.min(sharpness, MAX_SIDE / (width + 2 * margin));
  const room = MAX_SIDE / pixels - 2 * margin;
  const strips: Strip[] = [];
  for (let first = 0, end = 0; first < lines.length; first = end) {
    const top = lines[first]!.y;
    do end++;
    while (end < lines.length && lines[end]!.y + lines[end]!.height - top <= room);
    strips.push({ texture: paintStrip(lines.slice(first, end), top), y: top });
  }
  return new Painting(key, strips, margin);

  function paintStrip(part: readonly Line[], top: number) {
    const last = part.at(-1)!;
    const side = (length: number) => Math.min(MAX_SIDE, Math.ceil((length + 2 * margin) * pixels));
    const canvas = DOMAdapter.get().createCanvas(side(width), side(last.y + last.height - top));
    // Small pictures are quicker to paint, and to hand to the renderer, without the graphics chip.
    const context = canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
    context.scale(pixels, pixels);
    context.translate(margin, margin - top);
    context.lineJoin = 'round';
    for (const line of part) paintLine(context, line, (width - line.width) * SHARE[style.align], style.outline);
    return new Texture({ source: new ImageSource({ resource: canvas, resolution: pixels }) });
  }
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
