import { SIZE } from '../kit/look';
import { type Drawing, large, shade } from './drawing';
import { strewn } from './world';

/** The home scene's wheel, of which each page shows the top. */
const RADIUS = SIZE.wheel;
const WIDTH = 1500;
const HEIGHT = 960;
/** Degrees of the rim that show on a picture. */
const SPAN = 100;

/** Things on the rim, each turned so that it stands on the round ground. */
export const onRim = (degrees: number, depth: number, body: string) =>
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

/** Rows of stones along the way, each `length` units long and `deep` units high. */
function rows(count: number, length: number, deep: number, colour: string, radius: number) {
  const stones = Math.round((SPAN * Math.PI * RADIUS) / 180 / length);
  const stone = (row: number, i: number) => {
    const tone = shade(colour, 1 - ((i * 7 + row * 3) % 4) * 0.04);
    const width = length - 5;
    const body = `<rect x="${-width / 2}" width="${width}" height="${deep}" rx="${radius}" fill="${tone}"/><rect x="${-width / 2}" width="${width}" height="${deep * 0.3}" rx="${radius}" fill="#fff" opacity=".2"/>`;
    return onRim(((i + (row % 2) / 2) / stones - 0.5) * SPAN, 20 + row * (deep + 5), body);
  };
  return Array.from({ length: count * (stones + 1) }, (_, i) => stone(i % count, Math.floor(i / count))).join('');
}

const pavings: Record<Soil['pattern'], (colour: string) => string> = {
  earth: (colour) =>
    strewn(46, 7, (random) => {
      return onRim(
        (random() - 0.5) * SPAN,
        34 + random() * 50,
        `<ellipse rx="${8 + random() * 18}" ry="5" fill="${shade(colour, 0.88)}"/>`,
      );
    }),
  gravel: (colour) =>
    strewn(150, 11, (random, i) => {
      const pebble = `<ellipse rx="${8 + random() * 7}" ry="${6 + random() * 4}" fill="${shade(colour, 0.86 + (i % 4) * 0.07)}"/>`;
      return onRim((random() - 0.5) * SPAN, 28 + random() * 66, pebble);
    }),
  planks: (colour) => rows(1, 64, 74, colour, 8),
  cobbles: (colour) => rows(3, 58, 23, colour, 12),
  bricks: (colour) => rows(4, 68, 16, colour, 4),
  slabs: (colour) => rows(2, 108, 36, colour, 8),
  tiles: (colour) => rows(2, 80, 36, colour, 18),
};

/** The top of the wheel: grass, the way and the soil below. */
export function ground({ grass, soil, paving, pattern }: Soil): Drawing {
  const clods = strewn(40, 3, (random) => {
    const [depth, size] = [170 + random() * 620, 10 + random() * 18];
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
    disc(112, shade(soil, 0.8)) +
    disc(126, soil) +
    clods;
  return large(WIDTH, HEIGHT, body, -30);
}
