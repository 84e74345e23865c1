import { dust, dustJoint, gathers, settles } from '../dust';
import type { Clip, Figure, Joint, Layer, Part, Point } from '../figure';
import { beat, drift, type Motion, rise } from '../motion';
import { dot, fill, oval, put } from '../paint';

/** A building that stands on the ground at (200, 340), up to 400 wide. */
export interface Place {
  /** Things that move by themselves, and where. */
  joints?: Record<string, Joint>;
  parts: readonly Part[];
  /** Movements that go on all the time. */
  life?: readonly Motion[];
  /** Half the width of its shadow. */
  width?: number;
  clips?: Record<string, Clip>;
}

export const GROUND: Point = [200, 340];

/** The building sinks into the ground, hidden by dust. */
const sinks: Layer = [
  [0, {}],
  [0.1, { all: 1 }],
  [0.2, { all: -1 }],
  [0.3, { all: 1 }],
  [0.4, { all: -1 }],
  [0.5, { all: { high: 1.03 } }],
  [0.8, { all: { high: 0.02 } }, 'in'],
  [1.2, { all: { high: 0.02 } }],
];

export function place({ joints = {}, parts, life = [], width = 150, clips = {} }: Place): Figure {
  const shadow = `<g opacity=".18">${oval(200, 342, width, width / 8, '#2b1d14')}</g>`;
  return {
    scale: 1.5,
    sharpness: 1.2,
    ground: GROUND,
    joints: { all: { at: GROUND }, dust: dustJoint, ...joints },
    parts: [{ name: 'ground', on: 'all', art: shadow }, ...parts, dust],
    clips: {
      idle: life.length
        ? life.map((motion) => motion(2.4))
        : [
            [
              [0, {}],
              [1.2, { all: { high: 0.99 } }],
              [2.4, {}],
            ],
          ],
      // Everything rises out of the ground, and moves from the start.
      ruchang: [rise('all'), ...life.map((motion) => motion(1.2))],
      // Torn down and built again.
      guodu1: [sinks, gathers],
      guodu2: [rise('all'), settles],
      ...clips,
    },
  };
}

/** Part of the building itself. */
export const fixed = (name: string, art: string): Part => ({ name, on: 'all', art });
/** Moves with its own joint, which it is drawn from. */
export const moving = (name: string, at: Point, art: string): Part => ({ name, on: name, at, art });
export const onIt = (at: Point): Joint => ({ at, on: 'all' });

export const smoke = (name: string): Motion[] => [
  drift(name, 2.4, { x: 26, y: -84, size: 1.8 }),
  drift(`${name}2`, 2.4, { x: 18, y: -90, size: 1.7 }, 0.5),
];
export const puff = dot(0, 0, 16, '#FFFFFF') + dot(-14, 8, 11, '#ECE6DC') + dot(14, 7, 12, '#F7F3EC');

/** A fire on (0, 0), for a part that flickers. */
export const flame = (size = 1) =>
  put(
    fill('M0-54Q26-26 20-4 16 12 0 12T-20-4Q-24-22-8-34-8-22 0-22-4-38 0-54z', '#FF8A2B') +
      fill('M2-30Q14-14 10-2 8 8 0 8T-10-2Q-10-12-2-18 0-12 4-14 0-22 2-30z', '#FFD84A'),
    0,
    0,
    0,
    size,
  );
export const flicker = (name: string, round = 0.4) => beat(round, {}, { [name]: { high: 1.16, wide: 0.92 } });
