import { type Drawing, large, shade } from '../drawing';
import { air, cloud, hills, mountain, strewn, sun } from '../world';

const WIDTH = 1440;
const HEIGHT = 1700;
/** Where the land ends, from the picture's lower edge. */
const EDGE = 90;

interface Far {
  ground: string;
  /** Thickets, dunes or rocks, where the map's own trees and its road are cut off. */
  edge: string;
  sky: readonly string[];
  light: string;
  peaks: string;
  caps: string;
  cloud?: string;
}

const clump = (x: number, size: number, colour: string) =>
  `<circle cx="${x}" cy="${HEIGHT - 56}" r="${size}" fill="${colour}"/>`;

/** The end of a chapter: its land rises to a last line of hills, and beyond them is the sky. */
function horizon({ ground, edge, sky, light, peaks, caps, cloud: white = '#ffffff' }: Far): Drawing {
  const foot = HEIGHT - EDGE;
  return large(
    WIDTH,
    HEIGHT,
    air(WIDTH, foot, ...sky) +
      sun(960, 1130, 100, light) +
      strewn(9, 7, (random, i) =>
        cloud(80 + ((i * 467) % 1300), 180 + i * 130, 1 + random(), white, shade(white, 0.93)),
      ) +
      mountain(250, foot, 2.4, peaks, caps) +
      mountain(620, foot, 1.7, shade(peaks, 1.06), caps) +
      mountain(1180, foot, 2.7, shade(peaks, 0.97), caps) +
      hills(WIDTH, foot - 26, 26, 2, HEIGHT - 40, shade(ground, 1.07), 1) +
      hills(WIDTH, foot, 22, 3, HEIGHT - 40, ground, 2) +
      strewn(37, 3, (random, i) => clump(i * 40, 30 + random() * 24, i % 2 ? edge : shade(edge, 0.92))),
  );
}

export const horizons: Record<string, Drawing> = {
  'texture/horizon_1': horizon({
    ground: '#a6dc86',
    edge: '#6dbb4f',
    sky: ['#4fb0ec', '#a5dcf8', '#fdf3cf'],
    light: '#fff0ae',
    peaks: '#a9cbe6',
    caps: '#ffffff',
  }),
  'texture/horizon_2': horizon({
    ground: '#f3d08c',
    edge: '#dcae66',
    sky: ['#5aa9dd', '#f6c9a0', '#ffe3ae'],
    light: '#fff3c0',
    peaks: '#d9a878',
    caps: '#f3d3a4',
    cloud: '#fff3e0',
  }),
  'texture/horizon_3': horizon({
    ground: '#e6f0f8',
    edge: '#b9cfe2',
    sky: ['#3f5f9c', '#7fb6d9', '#cdeef2'],
    light: '#f2fbff',
    peaks: '#9db7d4',
    caps: '#ffffff',
  }),
  'texture/horizon_4': horizon({
    ground: '#6d5468',
    edge: '#4b384a',
    sky: ['#3a2440', '#a33c4a', '#ff9a4a'],
    light: '#ffd27a',
    peaks: '#563c54',
    caps: '#ff8a2e',
    cloud: '#8d5a68',
  }),
};
