import { part } from '../../resources/kit';
import type { NodeData } from '../engine';
import { HILLS } from './Lands';

/** The widest window, with a margin for a shaking camera. */
const WIDTH = 1560;

/**
 * A moving strip of land; `speed` in widths per second. Its picture is stored at half its size. The first and the last
 * row of pixels are not shown, since each would shine through at the opposite edge.
 */
const strip = (name: string, source: string, height: number, y: number, speed: number, own: NodeData = {}): NodeData =>
  part(
    {
      name,
      y,
      width: WIDTH / 2,
      height: height / 2 - 2,
      scale: 2,
      anchor: [0.5, 1],
      components: {
        Sprite: { frame: { $frame: `texture/${source}` }, mode: 'tiled', tileY: -2 / height },
        UVAnimate: { hspeed: speed, playing: false },
      },
    },
    own,
  );

/** The stars and the sun or moon, above the horizon at `y`. */
export const heaven = (y: number, sun: { x: number; y: number }): NodeData[] => [
  { name: 'stars', y: y + 120, width: WIDTH, height: 1200 },
  { name: 'sun', x: sun.x, y: y + sun.y, width: 280, height: 280, components: { Sprite: {} } },
];

/** The particles in front of the land. */
export const air = (y: number, own: NodeData = {}): NodeData =>
  part({ name: 'air', y, width: WIDTH, height: 800, active: false, components: { Particles: { gentle: true } } }, own);

/** The strips of a land from far to near, with the horizon at `y`. `Landscape` adds colours and things. */
export const farLand = (y: number): NodeData[] => [
  strip('background', 'hills', HILLS.height, y + 110, 0.006),
  strip('scenery', 'hills', HILLS.height, y + 40, 0.05, { components: { Sprite: { tileX: 0.4 } } }),
];
export const road = (y: number) => strip('road', 'ground', 760, y - 120, 0.25);
export const foreground = (own: NodeData) => strip('foreground', 'blades', 200, 0, 0.34, own);
