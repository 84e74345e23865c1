import { type Clip, mix, type Pose } from '../figure';
import { at, crouch, face, fierce, glowing, leap, raised } from './poses';

/** On the back, the weapon beside the body. */
const lying: Pose = {
  go: { x: -26 },
  body: { x: -18, y: 12, turn: -76 },
  head: -4,
  armL: -4,
  shield: { x: 40, y: -14, turn: -14 },
  armR: -26,
  weapon: 170,
  footL: { x: 16, y: -4, turn: -80 },
  footR: { x: 18, y: -14, turn: -86 },
};

/** The animations of heroes who are hit, stunned, beaten or healed. */
export const fates: Record<string, Clip> = {
  block: [
    [
      [0, {}],
      [
        0.08,
        {
          armL: { turn: -78, x: 14 },
          shield: 64,
          armR: 40,
          weapon: 20,
          chest: -8,
          body: { y: 6 },
          footL: { x: -10 },
          go: { x: -6 },
          head: 8,
        },
        'out',
      ],
      [
        0.2,
        {
          armL: { turn: -84, x: 18 },
          shield: 70,
          armR: 46,
          weapon: 20,
          chest: -13,
          body: { y: 8 },
          footL: { x: -10 },
          go: { x: -16 },
          head: 10,
        },
        'out',
      ],
      [
        0.36,
        {
          armL: { turn: -80, x: 14 },
          shield: 66,
          armR: 40,
          weapon: 20,
          chest: -8,
          body: { y: 6 },
          footL: { x: -8 },
          go: { x: -14 },
          head: 8,
        },
      ],
      [0.56, {}],
    ],
    face('fierce', 'ouch', 0.04, 0.34, 0.56),
  ],
  dodge: [
    [
      [0, {}],
      [0.08, mix(crouch, { chest: -4 }), 'out'],
      [0.22, mix(leap(26), at(-58), { chest: -22, head: 16, armL: 50, armR: -60, weapon: 20 }), 'out'],
      [0.34, mix(crouch, at(-66), { chest: -8, armL: 20, armR: -20 }), 'in'],
      [0.46, mix(crouch, at(-66), { chest: -2 })],
      [0.6, mix(leap(12), at(-26), { chest: 8 }), 'in'],
      [0.72, {}, 'out'],
    ],
    face('happy', 'grin', 0.2, 0.5, 0.72),
  ],
  hit: [
    [
      [0, {}],
      [
        0.07,
        {
          go: { x: -14 },
          chest: -20,
          head: -14,
          armL: 44,
          armR: -48,
          weapon: 30,
          body: { y: 4, wide: 0.94, high: 1.04 },
          face: { x: -6 },
        },
        'out',
      ],
      [
        0.2,
        { go: { x: -20 }, chest: -12, head: -4, armL: 26, armR: -24, weapon: 14, body: { y: 7 }, footL: { x: -8 } },
      ],
      [0.42, {}, 'back'],
    ],
    face('hurt', 'ouch', 0.01, 0.3, 0.42),
  ],
  die: [
    [
      [0, {}],
      [0.1, { go: { x: -12 }, chest: -22, head: -16, armL: 50, armR: -60, weapon: 30, body: { y: 2 } }, 'out'],
      [0.34, mix(crouch, { go: { x: -16 }, chest: 10, head: 12, armL: 10, armR: 8, weapon: 40 })],
      [0.56, mix(lying, { body: { y: -16, turn: 32 }, armL: 40, armR: -40, footL: { y: -4 }, footR: { y: -4 } }), 'in'],
      [0.68, mix(lying, { body: { y: 3, wide: 1.06 } }), 'in'],
      [0.78, mix(lying, { body: { y: -9, turn: 5 }, armR: -20, footL: { y: -8 }, footR: { y: -9 } }), 'out'],
      [0.9, lying, 'in'],
      [1.2, lying],
    ],
    [
      [0, { yanjing: 'hurt', zuiba: 'shout' }],
      [0.62, { yanjing: 'dead', zuiba: 'ouch' }, 'step'],
      [1.2, { yanjing: 'dead', zuiba: 'ouch' }, 'step'],
    ],
  ],
  revive: [
    [
      [0, lying],
      [0.3, mix(lying, { body: { y: -24, turn: 8 }, footL: { y: -20 }, footR: { y: -20 } }), 'out'],
      [
        0.62,
        {
          ...raised,
          body: { y: -44, high: 1.05 },
          footL: { y: -38, turn: 16 },
          footR: { y: -40, turn: 10 },
          ground: { size: 0.7 },
        },
      ],
      [
        0.84,
        {
          ...raised,
          body: { y: -48 },
          footL: { y: -42, turn: 20 },
          footR: { y: -44, turn: 14 },
          ground: { size: 0.7 },
        },
      ],
      [0.98, mix(crouch, { armR: -30, armL: 24 }), 'in'],
      [1.2, {}, 'back'],
    ],
    glowing(0.1, 1.1, 1.2),
    [
      [0, { yanjing: 'dead', zuiba: 'ouch' }],
      [0.3, { yanjing: 'shut' }, 'step'],
      [0.66, { yanjing: 'happy', zuiba: 'grin' }, 'step'],
      [1.2, {}, 'step'],
    ],
  ],
  stun: [
    [
      [0, { chest: 6, head: 9, armL: 12, armR: -8, weapon: 26, body: { x: 3, y: 6 }, face: { x: 4 } }],
      [0.4, { chest: -2, head: 2, armL: 6, armR: -2, weapon: 34, body: { x: 0, y: 9 }, face: { x: 0, y: 3 } }],
      [0.8, { chest: -7, head: -9, armL: -4, armR: 6, weapon: 30, body: { x: -3, y: 6 }, face: { x: -5 } }],
      [1.2, { chest: 2, head: -2, armL: 4, armR: 0, weapon: 34, body: { x: 0, y: 9 }, face: { x: 0, y: 3 } }],
      [1.6, { chest: 6, head: 9, armL: 12, armR: -8, weapon: 26, body: { x: 3, y: 6 }, face: { x: 4 } }],
    ],
    [
      [0, { yanjing: 'dizzy', zuiba: 'ouch' }],
      [1.6, { yanjing: 'dizzy', zuiba: 'ouch' }, 'step'],
    ],
  ],
  skillHeal: [
    [
      [0, {}],
      [0.2, mix(crouch, { armR: 20, armL: -20, head: 8 }), 'out'],
      [0.42, { ...raised, body: { y: -8, high: 1.04 }, footL: { turn: 8 } }, 'out', 'start'],
      [0.7, { ...raised, body: { y: -4 }, chest: -5 }],
      [0.98, { ...raised, body: { y: -8, high: 1.03 } }],
      [1.2, {}],
    ],
    glowing(0.3, 1.1, 1.2),
    [
      [0, { yanjing: 'shut' }],
      [0.42, { yanjing: 'happy', zuiba: 'grin' }, 'step'],
      [1.1, {}, 'step'],
      [1.2, {}, 'step'],
    ],
  ],
  skillShield: [
    [
      [0, {}],
      [0.2, mix(crouch, { armL: 40, shield: -30, chest: -8, armR: 20 }), 'out'],
      [
        0.4,
        { armL: -118, shield: 112, chest: -3, armR: 24, head: -4, body: { y: -8, high: 1.04 }, footL: { turn: 8 } },
        'out',
        'start',
      ],
      [0.56, { armL: -122, shield: 116, chest: -4, armR: 26, head: -4, body: { y: -6 } }],
      [0.68, mix(crouch, { armL: -72, shield: 66, chest: 4, armR: 30, weapon: 10 }), 'in'],
      [0.86, mix(crouch, { armL: -70, shield: 64, chest: 3, armR: 28, weapon: 10 })],
      [1.06, {}],
    ],
    glowing(0.3, 0.9, 1.06),
    fierce(0.1, 0.86, 1.06),
  ],
};
