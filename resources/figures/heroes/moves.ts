/*
 * Holds the keyframes for a hero who stands, walks, runs, wins, loses, digs and throws. A clip is
 * one layer or a list of layers, and a layer is a list of keys: seconds, pose, then an optional
 * ease and event name such as 'hit' or 'start'. Layers of one clip end at the same second, so a
 * face can be keyed apart from the body but must be retimed with it. The body layers of the idle,
 * walk, run, lose and dig clips end on the pose they begin with, which lets them repeat without a
 * jump.
 */
import { type Clip, type Layer, mix, type Pose } from '../figure';
import { blink, carrying, crouch, face, fierce, leap, raised } from './poses';

/**
 * The two names must differ: both are computed keys of one object, so the same foot twice would
 * keep only the back entry. The feet land equally far from the middle, at reach and -reach.
 */
const step = (front: 'footL' | 'footR', back: 'footL' | 'footR', reach: number): Pose => ({
  [front]: { x: reach, turn: -10 },
  [back]: { x: -reach, turn: 22 },
});

/** One round of steps: contact, passing, contact, passing. */
function gait(seconds: number, reach: number, lift: number, lean: number, swing: number): Layer {
  // A quarter of the round, so the five keys are evenly spaced: 0.9 seconds gives 0, 0.225, 0.45,
  // 0.675 and 0.9.
  const t = seconds / 4;
  // Contact, with footR in front for 1 and footL for -1. The arms swing against each other: a
  // swing of 16 gives armL -16 and armR 10 for 1, then armL 16 and armR -22 for -1.
  const side = (way: 1 | -1): Pose => ({
    ...step(way > 0 ? 'footR' : 'footL', way > 0 ? 'footL' : 'footR', reach),
    body: { y: 4, wide: 1.03, high: 0.97 },
    chest: lean,
    armL: -swing * way,
    armR: swing * way - 6,
    weapon: 6 - 8 * way,
    head: { turn: -lean / 2, y: 2 },
    face: { x: 5 },
  });
  // The lifted foot is the one that was behind in the contact pose of the same way, while the
  // front one is now under the body at x 0.
  const pass = (way: 1 | -1): Pose => ({
    [way > 0 ? 'footL' : 'footR']: { x: 2, y: -lift, turn: 16 },
    [way > 0 ? 'footR' : 'footL']: { x: 0 },
    body: { y: -lift / 2.4, wide: 0.98, high: 1.03 },
    chest: lean + 2,
    armR: -6,
    weapon: 6,
    head: { turn: -lean / 2, y: -1 },
    face: { x: 5 },
  });
  // Linear easing keeps the standing foot moving back at an even speed, from reach through 0 to
  // -reach in half a round; another ease would make it slip on the ground. The last key repeats
  // the first to close the loop.
  return [
    [0, side(1)],
    [t, pass(1), 'linear'],
    [t * 2, side(-1), 'linear'],
    [t * 3, pass(-1), 'linear'],
    [seconds, side(1), 'linear'],
  ];
}

/**
 * Has no head of its own, so each key of the lose clip has to give one.
 */
const beaten: Pose = {
  body: { y: 13, wide: 1.05, high: 0.94 },
  chest: 10,
  armL: -8,
  armR: 6,
  weapon: 94,
  footL: { x: -6 },
  footR: { x: 8 },
};

/**
 * First and last pose of the dig clip, whose keys between them are mixed onto it. It hides weapon
 * and shield through carrying and shows the pick, which therefore stays in hand for the whole
 * clip.
 */
const digging: Pose = {
  ...carrying,
  pick: { alpha: 1 },
  armR: -74,
  throw: 100,
  armL: -56,
  chest: 12,
  head: -4,
  body: { y: 5 },
  footR: { x: 10 },
  footL: { x: -8 },
};

/**
 * Shows the same pick as digging, so going from one clip to the other does not change the tool in
 * his hand.
 */
const resting: Pose = {
  ...carrying,
  pick: { alpha: 1 },
  armR: -44,
  throw: 200,
  armL: -30,
  chest: 5,
  head: 4,
  body: { y: 3 },
};

/**
 * Spread into the throw keys at 0.72 and 0.84, while shitou is held above him at y -142 and then
 * -130. A change to these arms needs those two places changed too.
 */
const overhead: Pose = { armR: { turn: -172, y: -16 }, armL: { turn: -186, y: -16 } };

/** Standing, going and working. */
export const moves: Record<string, Clip> = {
  idle: [
    [
      [0, {}],
      [1.2, { body: { y: 2.5, wide: 1.02, high: 0.975 }, head: { y: 1.5, turn: 1.5 }, armL: 5, armR: -5, weapon: 4 }],
      [2.4, {}],
    ],
    blink(1.5, 2.4),
  ],
  walk1: [gait(0.9, 13, 8, 3, 16), blink(0.5, 0.9)],
  walk2: [
    gait(1.1, 11, 10, -3, 24),
    [
      [0, { yanjing: 'happy', zuiba: 'grin' }],
      [1.1, { yanjing: 'happy', zuiba: 'grin' }, 'step'],
    ],
  ],
  run: gait(0.52, 22, 18, 14, 42),
  win: [
    [
      [0, {}],
      [0.14, mix(crouch, { armR: 20, armL: -10 }), 'out'],
      [0.34, { ...raised, ...leap(44) }, 'out'],
      [0.5, mix(crouch, raised), 'in'],
      [0.7, { ...raised, ...leap(36) }, 'out'],
      [0.86, mix(crouch, raised), 'in'],
      [1.3, { ...raised, chest: 4 }, 'back'],
      [1.6, {}],
    ],
    face('happy', 'grin', 0.1, 1.5, 1.6),
  ],
  lose: [
    [
      [0, { ...beaten, head: 14 }],
      [0.9, mix(beaten, { head: 20, body: { y: 2 }, armL: 3, armR: -3 })],
      [1.8, { ...beaten, head: 14 }],
    ],
    [
      [0, { yanjing: 'shut', zuiba: 'ouch' }],
      [1.8, { yanjing: 'shut', zuiba: 'ouch' }, 'step'],
    ],
  ],
  dig: [
    [
      [0, digging],
      [0.34, mix(digging, { armR: { turn: -90, x: 6, y: -22 }, throw: 92, chest: -24, armL: -60, head: 12 }), 'out'],
      [0.48, mix(digging, { armR: 14, throw: 96, chest: 10, armL: 10, body: { y: 5 } }), 'in', 'hit'],
      [0.56, mix(digging, { armR: 2, throw: 84, chest: 5, body: { y: 4 } }), 'out'],
      [0.9, digging],
    ],
    fierce(0.2, 0.6, 0.9),
  ],
  'dig idle': [
    [
      [0, resting],
      [1.1, mix(resting, { body: { y: 2.5, wide: 1.02, high: 0.98 }, head: { turn: 3, y: 1 } })],
      [2.2, resting],
    ],
    blink(1.3, 2.2),
  ],
  throw: [
    [
      [0, { weapon: { alpha: 0 }, shield: { alpha: 0 } }],
      [
        0.3,
        mix(carrying, crouch, {
          chest: 34,
          armR: -10,
          armL: -30,
          head: -16,
          body: { y: 6 },
          shitou: { x: 20, y: 66, alpha: 1 },
        }),
        'out',
      ],
      [
        0.42,
        mix(carrying, crouch, {
          chest: 34,
          armR: -10,
          armL: -30,
          head: -16,
          body: { y: 8 },
          shitou: { x: 20, y: 66, alpha: 1 },
        }),
      ],
      [0.72, mix(carrying, { ...overhead, chest: -10, body: { y: -3 }, shitou: { x: -8, y: -142, alpha: 1 } }), 'out'],
      [0.84, mix(carrying, crouch, { ...overhead, chest: -18, shitou: { x: -24, y: -130, alpha: 1 } })],
      [
        0.96,
        mix(carrying, { armR: -120, armL: -150, chest: 16, body: { y: -6 }, shitou: { x: 66, y: -120, alpha: 1 } }),
        'in',
      ],
      [1.16, mix(carrying, { armR: -70, armL: -90, chest: 20, shitou: { x: 140, y: -140, alpha: 0 } }), 'out', 'start'],
      [1.4, { weapon: { alpha: 1 }, shield: { alpha: 1 } }],
    ],
    fierce(0.3, 1.1, 1.4),
  ],
};
