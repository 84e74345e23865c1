import { DOMAdapter, ImageSource, Texture } from 'pixi.js';
import type { SpriteFrame } from './frames';

const grays = new WeakMap<SpriteFrame, Texture>();

/** The same picture without its colours. Painted once for each picture that is ever shown so. */
export function grayOf(frame: SpriteFrame): Texture {
  const known = grays.get(frame);
  if (known) return known;
  const { source, frame: box, orig, trim, rotate, defaultBorders } = frame.texture;
  const scale = source.resolution;
  const [width, height] = [box.width * scale, box.height * scale];
  const canvas = DOMAdapter.get().createCanvas(width, height);
  // Kept outside of the graphics memory, which phones can take from a game in the background.
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  const draw = () =>
    context.drawImage(
      source.resource as CanvasImageSource,
      box.x * scale,
      box.y * scale,
      width,
      height,
      0,
      0,
      width,
      height,
    );
  draw();
  context.globalCompositeOperation = 'saturation';
  context.fillStyle = '#808080';
  context.fillRect(0, 0, width, height);
  // The grey ground stays only where the picture is.
  context.globalCompositeOperation = 'destination-in';
  draw();
  const gray = new Texture({
    source: new ImageSource({ resource: canvas, resolution: scale }),
    orig,
    trim,
    rotate,
    defaultBorders,
  });
  grays.set(frame, gray);
  return gray;
}

/** 0xRRGGBB without its colour, as bright as before. */
export function grayColor(color: number) {
  const level = Math.round(((color >> 16) & 255) * 0.3 + ((color >> 8) & 255) * 0.59 + (color & 255) * 0.11);
  return level * 0x010101;
}
