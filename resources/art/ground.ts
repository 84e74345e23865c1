import { SIZE } from '../kit/look';
import { type Drawing, large, shade } from './drawing';
import { strewn } from './world';

/** The home scene's wheel, of which each page shows the top. */
const RADIUS = SIZE.wheel;
const WIDTH = 1600;
const HEIGHT = 960;
/** Degrees of the rim that show on a picture. */
const SPAN = 100;

/** Things on the rim, each turned so that it stands on the round ground. */
const onRim = (degrees: number, depth: number, body: string) =>
  `<g transform="rotate(${degrees} ${WIDTH / 2} ${RADIUS}) translate(${WIDTH / 2} ${depth})">${body}</g>`;

const disc = (depth: number, colour: string) =>
  `<circle cx="${WIDTH / 2}" cy="${RADIUS}" r="${RADIUS - depth}" fill="${colour}"/>`;

interface Soil {
  grass: string;
  soil: string;
  /** What the way is paved with. */
  paving: string;
  pattern: 'earth' | 'gravel' | 'planks' | 'cobbles' | 'bricks' | 'slabs' | 'tiles';
}

/** How far the square reaches from the horizon towards the player. */
const SQUARE = 470;

/** Rows of stones along the way, the nearer the larger; the first are `length` units long and `deep` units high. */
function rows(length: number, deep: number, colour: string, radius: number) {
  const row = (index: number, depth: number): string => {
    if (depth > SQUARE) return '';
    const near = 1 + (0.9 * depth) / SQUARE;
    const high = deep * near;
    const count = Math.round((SPAN * Math.PI * (RADIUS - depth)) / 180 / (length * near));
    const stones = Array.from({ length: count + 1 }, (_, i) => {
      const tone = shade(colour, 1 - ((i * 7 + index * 3) % 4) * 0.03);
      const width = length * near - 5;
      const size = `x="${-width / 2}" width="${width}" rx="${radius}"`;
      const body = `<rect ${size} height="${high}" fill="${tone}"/><rect ${size} height="${high * 0.24}" fill="#fff" opacity=".14"/>`;
      return onRim(((i + (index % 2) / 2) / count - 0.5) * SPAN, depth, body);
    });
    return stones.join('') + row(index + 1, depth + high + 5);
  };
  return row(0, 20);
}

const pavings: Record<Soil['pattern'], (colour: string) => string> = {
  earth: (colour) =>
    strewn(90, 7, (random) => {
      const stain = `<ellipse rx="${14 + random() * 26}" ry="8" fill="${shade(colour, 0.92)}"/>`;
      return onRim((random() - 0.5) * SPAN, 34 + random() * (SQUARE - 40), stain);
    }),
  gravel: (colour) =>
    strewn(420, 11, (random, i) => {
      const depth = 28 + random() * (SQUARE - 40);
      const size = 0.7 + depth / SQUARE;
      const pebble = `<ellipse rx="${(8 + random() * 7) * size}" ry="${(5 + random() * 3) * size}" fill="${shade(colour, 0.9 + (i % 4) * 0.05)}"/>`;
      return onRim((random() - 0.5) * SPAN, depth, pebble);
    }),
  planks: (colour) => rows(64, 74, colour, 8),
  cobbles: (colour) => rows(58, 23, colour, 12),
  bricks: (colour) => rows(68, 16, colour, 4),
  slabs: (colour) => rows(108, 36, colour, 8),
  tiles: (colour) => rows(80, 36, colour, 18),
};

/** The top of the wheel: grass, the way and the soil below. */
export function ground({ grass, soil, paving, pattern }: Soil): Drawing {
  const clods = strewn(40, 3, (random) => {
    const [depth, size] = [SQUARE + 60 + random() * 400, 10 + random() * 18];
    return onRim(
      (random() - 0.5) * SPAN,
      depth,
      `<ellipse rx="${size}" ry="${size * 0.72}" fill="${shade(soil, 0.86)}"/>`,
    );
  });
  const tufts = strewn(26, 5, (random) => {
    const blades = `<path d="M-16 8l6-24 6 20 6-28 4 26 7-18 4 24z" fill="${shade(grass, 0.9)}"/>`;
    return onRim((random() - 0.5) * SPAN, 4, blades);
  });
  const body =
    tufts +
    disc(0, grass) +
    disc(14, shade(paving, 0.72)) +
    disc(20, shade(paving, 0.86)) +
    pavings[pattern](paving) +
    disc(SQUARE, shade(soil, 0.8)) +
    disc(SQUARE + 16, soil) +
    clods;
  return large(WIDTH, HEIGHT, body, -30);
}
