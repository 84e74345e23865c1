import { SIZE } from '../kit/look';
import { type Drawing, large, shade } from './drawing';
import { strewn } from './world';

/** The world at home is round, and turns around its middle. Depths count from its rim inwards, towards the player. */
const RADIUS = SIZE.wheel;
/** Six equal pieces make the whole round, and each place stands on one. */
const PIECE = 60;

export const GRASS = '#86c95f';
const EARTH = '#dcb988';
const SOIL = '#9a6c48';

/** Degrees and a depth as a point of a picture whose middle line is at `middle`. */
const onRound = (middle: number) => (degrees: number, depth: number) => {
  const turn = (degrees * Math.PI) / 180;
  const out = RADIUS - depth;
  return `${(middle + out * Math.sin(turn)).toFixed(1)} ${(RADIUS - out * Math.cos(turn)).toFixed(1)}`;
};

/** Things on the ground, each turned so that it stands upright there. */
const standing = (middle: number) => (degrees: number, depth: number, body: string) =>
  `<g transform="rotate(${degrees.toFixed(2)} ${middle} ${RADIUS}) translate(${middle} ${depth.toFixed(1)})">${body}</g>`;

const WIDTH = 1168;
/** The greatest depth that the lower corners of the screen show. */
const INNER = 740;

/** One piece of the ground that all places share: grass, the way around the world, and the soil below. */
export function worldPiece(): Drawing {
  const middle = WIDTH / 2;
  const at = onRound(middle);
  const stand = standing(middle);
  const ring = (depth: number, colour: string) =>
    `<circle cx="${middle}" cy="${RADIUS}" r="${RADIUS - depth}" fill="${colour}"/>`;
  /** Draws things that cross an edge at the other edge too, so that the pieces fit together. */
  const around = (degrees: number, depth: number, body: string) =>
    [-PIECE, 0, PIECE].map((turn) => stand(degrees + turn, depth, body)).join('');
  const strew = (count: number, seed: number, from: number, to: number, body: (random: () => number) => string) =>
    strewn(count, seed, (random) => around((random() - 0.5) * PIECE, from + random() * (to - from), body(random)));
  const spot = (colour: string, width: number, height: number) => (random: () => number) => {
    const size = 0.6 + random() * 0.9;
    return `<ellipse rx="${(width * size).toFixed(1)}" ry="${(height * size).toFixed(1)}" fill="${colour}"/>`;
  };
  const pebble = (random: () => number) => {
    const [width, height] = [12 + random() * 12, 7 + random() * 5];
    return `<ellipse cy="4" rx="${width}" ry="${height}" fill="${shade(EARTH, 0.72)}"/><ellipse rx="${width}" ry="${height}" fill="${shade(EARTH, 0.88)}"/>`;
  };
  const tuft = (colour: string) => () => `<path d="M-16 8l-6-22 7 16 5-26 6 24 6-15 3 23z" fill="${colour}"/>`;
  const flower = (random: () => number) => {
    const colour = ['#ffffff', '#ffd25a', '#ff9fb0'][Math.floor(random() * 3)];
    const petals = [0, 72, 144, 216, 288].map(
      (turn) => `<circle cy="-6" r="5" transform="rotate(${turn})" fill="${colour}"/>`,
    );
    return `<path d="M-1.5 0h3v16h-3z" fill="${shade(GRASS, 0.8)}"/>${petals.join('')}<circle r="3.6" fill="#f0a53a"/>`;
  };
  const body =
    strew(14, 5, 2, 6, tuft(shade(GRASS, 0.92))) +
    ring(0, GRASS) +
    strew(16, 8, 24, 100, spot(shade(GRASS, 0.94), 34, 7)) +
    ring(128, shade(EARTH, 0.8)) +
    ring(138, EARTH) +
    strew(22, 7, 160, 440, spot(shade(EARTH, 0.95), 40, 9)) +
    strew(7, 13, 170, 430, pebble) +
    strew(18, 31, 128, 134, tuft(shade(GRASS, 0.92))) +
    strew(9, 23, 30, 110, flower) +
    ring(462, shade(GRASS, 0.78)) +
    ring(474, GRASS) +
    strew(26, 37, 466, 472, tuft(GRASS)) +
    strew(7, 43, 480, 500, flower) +
    ring(520, shade(SOIL, 0.8)) +
    ring(534, SOIL) +
    strew(12, 3, 560, INNER, spot(shade(SOIL, 0.86), 20, 14));
  const half = PIECE / 2 + 0.15;
  const clip = `<clipPath id="piece"><path d="M${middle} ${RADIUS}L${at(-half, -RADIUS)}L${at(half, -RADIUS)}z"/></clipPath>`;
  const bottom = RADIUS - (RADIUS - INNER) * Math.cos((half * Math.PI) / 180);
  return large(WIDTH, Math.ceil((bottom + 40) / 2) * 2, `${clip}<g clip-path="url(#piece)">${body}</g>`, -40);
}

type Pattern = 'earth' | 'gravel' | 'planks' | 'cobbles' | 'bricks' | 'slabs' | 'tiles';

const YARD = { width: 900, height: 290, from: 24, to: 240 };
const MIDDLE = YARD.width / 2;
/** Degrees to each side. */
const REACH = 20;
const put = standing(MIDDLE);

/** Rows of stones, the nearer the larger; the first are `length` units long and `deep` units high. */
function rows(length: number, deep: number, colour: string, radius: number) {
  const span = 2 * REACH + 6;
  const row = (index: number, depth: number): string => {
    if (depth > YARD.to) return '';
    const near = 1 + (0.9 * depth) / 470;
    const high = deep * near;
    const count = Math.round((span * Math.PI * (RADIUS - depth)) / 180 / (length * near));
    const stones = Array.from({ length: count + 1 }, (_, i) => {
      const tone = shade(colour, 1 - ((i * 7 + index * 3) % 4) * 0.03);
      const width = length * near - 5;
      const size = `x="${-width / 2}" width="${width}" rx="${radius}"`;
      const body = `<rect ${size} height="${high}" fill="${tone}"/><rect ${size} height="${high * 0.24}" fill="#fff" opacity=".14"/>`;
      return put(((i + (index % 2) / 2) / count - 0.5) * span, depth, body);
    });
    return stones.join('') + row(index + 1, depth + high + 5);
  };
  return row(0, YARD.from);
}

const stains = (colour: string, count: number, seed: number, width: number, height: number) =>
  strewn(count, seed, (random, index) => {
    const [degrees, depth, size] = [(random() - 0.5) * 2 * REACH, YARD.from + random() * 220, 0.7 + random() * 0.6];
    const tone = shade(colour, 0.9 + (index % 4) * 0.04);
    return put(degrees, depth, `<ellipse rx="${width * size}" ry="${height * size}" fill="${tone}"/>`);
  });

const pavings: Record<Pattern, (colour: string) => string> = {
  earth: (colour) => stains(colour, 40, 7, 26, 7),
  gravel: (colour) => stains(colour, 260, 11, 11, 6),
  planks: (colour) => rows(64, 74, colour, 8),
  cobbles: (colour) => rows(58, 23, colour, 12),
  bricks: (colour) => rows(68, 16, colour, 4),
  slabs: (colour) => rows(108, 36, colour, 8),
  tiles: (colour) => rows(80, 36, colour, 18),
};

/** The yard of a place: paved from the house down to the way around the world. */
export function yard(colour: string, pattern: Pattern): Drawing {
  const at = onRound(MIDDLE);
  const { width, height, from, to } = YARD;
  /** Between a circle and a box. */
  const bent = (value: number) => Math.sign(value) * Math.abs(value) ** 0.4;
  const outline = Array.from({ length: 120 }, (_, i) => {
    const turn = (i / 60) * Math.PI;
    const depth = (from + to) / 2 + (bent(Math.sin(turn)) * (to - from)) / 2;
    return at(bent(Math.cos(turn)) * (REACH - depth / 60), depth);
  });
  const path = `M${outline.join('L')}z`;
  const edge = (tone: number) =>
    `<path d="${path}" fill="${shade(colour, tone)}" stroke="${shade(colour, tone)}" stroke-width="22"/>`;
  const ground = `<path d="${path}" fill="${shade(colour, pattern === 'earth' ? 1 : 0.86)}"/>`;
  return large(
    width,
    height,
    `<clipPath id="yard"><path d="${path}"/></clipPath><g transform="translate(0 7)">${edge(0.6)}</g>${edge(0.78)}${ground}<g clip-path="url(#yard)">${pavings[pattern](colour)}</g>`,
  );
}
