/*
 * Holds the clips for attacks from afar, each made of layers that run side by side: the body, the
 * swap of weapons, the flying object and a fierce face. The layers know nothing of each other, so
 * their times must be kept equal by hand: in the first clip 0.32 is the throwing key of the body,
 * the moment the weapon leaves the hand and the start of the flight. Layers of one clip also share
 * their last second. The bow clip keys its flying object itself, because that is already visible
 * at the string before it is let go.
 */
import { type Clip, type Key, type Layer, mix, type Pose } from '../figure';
import { crouch, fierce, leap } from './poses';

/** The arm after a throw. */
const thrown: Pose = { armL: 44, head: -6, footR: { x: 14 }, body: { y: 6 }, throw: 150 };

/** The bow held out, the other hand at the string. */
const drawn: Pose = {
  armR: -92,
  throw: 92,
  armL: -74,
  chest: -6,
  head: 2,
  footR: { x: 8 },
  body: { y: 4 },
};

/** The ranged weapon replaces the other one: it leaves the hand at `gone`, and the other returns at `back`. */
const armed = (gone: number, back: number, end: number): Layer => [
  [0, { weapon: { alpha: 0 }, ranged: { alpha: 1 } }],
  [gone, { weapon: { alpha: 0 } }, 'step'],
  [back, {}, 'step'],
  [end, {}, 'step'],
];

/** The way of a thrown weapon: [seconds, x, y, turn]. It hits at the end. */
function flight(way: readonly (readonly [number, number, number, number])[], end: number): Layer {
  // The cast only tells the type checker that a first point exists. An empty way would still fail
  // below, where its time is read.
  const [start] = way as [(typeof way)[number]];
  // Its time decides both which key carries the hit and when the object disappears.
  const last = way.at(-1)!;
  // Alpha 1 is repeated in each key so that the object stays visible all the way. Turns may go
  // past 360: from 60 to 780 is two full rounds in 0.16 seconds.
  const keys = way.map(([time, x, y, turn], index): Key => {
    // The first point jumps into place. With a linear ease the object would slide and fade in from
    // the empty pose just before it.
    const ease = index === 0 ? 'step' : 'linear';
    // The last point is found by its time, so an earlier point with the same time would send a
    // second hit. For 0.34, 0.51 and 0.68 only the key at 0.68 carries it.
    return [time, { flying: { alpha: 1, x, y, turn } }, ease, time === last[0] ? 'hit' : undefined];
  });
  // Empty keys 0.02 seconds before and after the way keep the object out of the rest of the clip.
  // A way from 0.32 to 0.48 gives keys at 0, 0.3, 0.32, 0.48, 0.5 and the end. For the keys to
  // stay in order, the way must start later than 0.02 and finish at least 0.02 before the end.
  return [[0, {}], [start[0] - 0.02, {}, 'step'], ...keys, [last[0] + 0.02, {}, 'step'], [end, {}, 'step']];
}

/** The attacks of heroes from afar. */
export const shots: Record<string, Clip> = {
  ranged: [
    [
      [0, {}],
      [
        0.2,
        mix(crouch, {
          armR: { turn: -156, x: 12, y: -24 },
          throw: 166,
          chest: -16,
          armL: -40,
          head: 8,
          footL: { x: -10 },
        }),
        'out',
      ],
      [0.32, { armR: -88, throw: 168, chest: 16, armL: 44, head: -8, footR: { x: 14 }, body: { y: 5 } }, 'in'],
      [0.48, { ...thrown, armR: -52, chest: 20 }, 'out'],
      [0.72, {}],
    ],
    armed(0.32, 0.6, 0.72),
    flight(
      [
        [0.32, 0, 0, 60],
        [0.48, 118, 6, 780],
      ],
      0.72,
    ),
    fierce(0.1, 0.5, 0.72),
  ],
  ranged_jav: [
    [
      [0, { throw: 20 }],
      [
        0.16,
        mix(leap(14), { armR: { turn: -150, x: 6, y: -22 }, throw: 236, go: { x: 14 }, chest: -12, armL: -30 }),
        'out',
      ],
      [
        0.3,
        mix(crouch, {
          armR: { turn: -160, x: -2, y: -24 },
          throw: 262,
          go: { x: 26 },
          chest: -22,
          armL: -44,
          footR: { x: 16 },
          footL: { x: -14 },
        }),
        'out',
      ],
      [
        0.42,
        {
          armR: -90,
          throw: 170,
          go: { x: 36 },
          chest: 20,
          armL: 50,
          footR: { x: 16 },
          footL: { x: -18, turn: 24 },
          body: { y: 6 },
        },
        'in',
      ],
      [0.6, { ...thrown, armR: -50, chest: 22, go: { x: 34 } }, 'out'],
      [0.9, {}],
    ],
    armed(0.42, 0.74, 0.9),
    flight(
      [
        [0.42, 40, -8, 92],
        [0.58, 118, 6, 98],
      ],
      0.9,
    ),
    fierce(0.1, 0.6, 0.9),
  ],
  ranged_bom: [
    [
      [0, {}],
      [0.2, mix(crouch, { armR: 64, throw: -30, chest: -6, armL: -30 }), 'out'],
      [0.34, { armR: -120, throw: 60, chest: -4, armL: 30, body: { y: -8 }, footL: { turn: 14 } }, 'in'],
      [0.6, { ...thrown, armR: -60, chest: 4 }, 'out'],
      [0.86, {}],
    ],
    armed(0.34, 0.7, 0.86),
    flight(
      [
        [0.34, 10, -50, 0],
        [0.51, 64, -120, 300],
        [0.68, 118, 20, 620],
      ],
      0.86,
    ),
    fierce(0.1, 0.6, 0.86),
  ],
  ranged_bow: [
    [
      [0, {}],
      [0.16, mix(drawn, { armL: 26, armR: 8, chest: 4 }), 'out'],
      [0.4, mix(drawn, { armL: -8 }), 'out'],
      [0.52, mix(drawn, { armL: -4, chest: -2 })],
      [0.56, mix(drawn, { armL: 60, chest: 8, armR: 14 }), 'out'],
      [0.72, mix(drawn, { armL: 70, chest: 5, armR: 6 })],
      [0.96, {}],
    ],
    armed(0.82, 0.82, 0.96),
    [
      [0, { shield: { alpha: 0 } }],
      [0.82, {}, 'step'],
      [0.96, {}, 'step'],
    ],
    [
      [0, {}],
      [0.16, { flying: { alpha: 1, x: 12, y: -10 } }, 'step'],
      [0.4, { flying: { alpha: 1, x: -8, y: -12 } }, 'out'],
      [0.52, { flying: { alpha: 1, x: -10, y: -12 } }],
      [0.66, { flying: { alpha: 1, x: 118, y: -4 } }, 'linear', 'hit'],
      [0.68, {}, 'step'],
      [0.96, {}, 'step'],
    ],
    fierce(0.14, 0.7, 0.96),
  ],
};
