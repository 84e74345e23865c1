import { type NodeData, part, picture, rays, SIZE, track, ui } from '../../resources/kit';
import type { Clip, Track } from '../engine';

/** The height of the ground on which the gate stands, and of the gate's middle above it. */
const GROUND = -20;
const HEART = 386;

/** On the node "scene"; the screen's controls are the node "root" beside it. */
const inScene = (node: string, change: Track): Track => ({ ...change, node: `scene${node && `.${node}`}` });

/** The light jumps up, the ground shakes. */
const sign = (size: number): Clip => ({
  seconds: 0.45,
  tracks: [
    inScene('light', track('opacity', [0, 255])),
    inScene('light', track('scale', [0, size * 0.5, 'out'], [0.12, size * 1.7, 'inOut'], [0.45, size])),
    inScene('', track('x', [0, 0], [0.04, 9 * size], [0.1, -8 * size], [0.17, 6 * size], [0.25, -4 * size], [0.35, 0])),
  ],
});

const clips: Record<string, Clip> = {
  near: {
    seconds: 3.1,
    tracks: [
      inScene('', track('scale', [0, 1, 'inOut'], [2.5, 1.22], [2.8, 1.22, 'in'], [3.1, 1.6])),
      // The gate comes to the middle.
      inScene('', track('y', [0, 0, 'inOut'], [1.2, -HEART])),
      inScene('dark', track('opacity', [0, 0], [0.8, 130], [3.1, 190])),
      { node: 'root', ...track('opacity', [0, 255], [0.25, 0]) },
      { node: 'root', ...track('active', [0, true], [0.25, false]) },
    ],
  },
  sign1: sign(0.7),
  sign2: sign(1.1),
  sign3: {
    ...sign(1.6),
    tracks: [
      ...sign(1.6).tracks,
      inScene('rays', track('opacity', [0, 255])),
      inScene('rays', track('scale', [0, 0.2, 'out'], [0.4, 1])),
    ],
  },
  hush: {
    seconds: 0.2,
    tracks: [
      inScene('light', track('scale', [0, 1.2, 'in'], [0.2, 0.08])),
      inScene('rays', track('opacity', [0, 255], [0.2, 0])),
    ],
  },
  burst: {
    seconds: 0.3,
    tracks: [
      inScene('light', track('scale', [0, 0.08, 'in'], [0.3, 7])),
      { node: 'flash', ...track('opacity', [0, 0, 'in'], [0.26, 255]) },
    ],
  },
  rest: {
    seconds: 0.4,
    tracks: [
      inScene('', track('scale', [0, 1])),
      inScene('', track('y', [0, 0])),
      inScene('rays', track('opacity', [0, 0])),
      inScene('dark', track('opacity', [0, 0])),
      inScene('light', track('opacity', [0, 0])),
      { node: 'root', ...track('opacity', [0, 255]) },
      { node: 'root', ...track('active', [0, true]) },
      { node: 'flash', ...track('opacity', [0, 255], [0.4, 0]) },
    ],
  },
};

const WHOLE = { width: SIZE.screen.width + 400, height: 2640 };

/** Above the picture, for long phones: the gate comes down to their middle. */
const MORE_SKY = 500;
const SKY = 0x120d33;

/** The clearing with the gate, and what happens there when pets come. */
export const scene: NodeData = {
  name: 'scene',
  children: [
    // Its own edges are soft, so half of it lies behind the picture.
    picture(ui('white'), { ...WHOLE, height: 4 * MORE_SKY, y: WHOLE.height / 2, color: SKY }),
    picture('texture/clearing', WHOLE),
    picture(ui('dim'), {
      name: 'dark',
      ...{ ...WHOLE, height: WHOLE.height + 2 * MORE_SKY, opacity: 0 },
    }),
    rays({ width: 1500, height: 1500, y: GROUND + HEART, opacity: 0 }),
    {
      name: 'bornSpine',
      y: GROUND,
      scale: 1.1,
      components: { Skeleton: { source: { $skeleton: 'spines/zhaohuantai' } } },
    },
    picture(ui('light'), { name: 'light', width: 620, height: 620, y: GROUND + HEART, opacity: 0 }),
  ],
};

/** Over all else: white for a moment. */
export const flash = picture(ui('white'), { name: 'flash', ...WHOLE, opacity: 0 });

/** The screen's controls, the node "root", lie between `scene` and `flash`. */
export const callStage = (own: NodeData) =>
  part({ components: { CallStage: {}, Animation: { clips: clips as never } } }, own);
