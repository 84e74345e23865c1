import { type Clip, type Key, type Layer, mix, type Pose } from '../figure';

// Poses that many clips share

const crouch: Pose = { body: { y: 9, wide: 1.06, high: 0.93 }, chest: 4, head: { y: 2 } };
/** In the air, the legs drawn up. */
const leap = (height: number): Pose => ({
  body: { y: -height },
  footL: { x: -8, y: 8 - height, turn: 24 },
  footR: { x: 6, y: 4 - height, turn: -14 },
  ground: { size: 0.8 },
});
/** The weapon high over the head, ready to come down. */
const windUp: Pose = { armR: { turn: -150, x: 12, y: -24 }, weapon: 148, chest: -9, head: 4, armL: 24, face: { x: 2 } };
/** The blade in the enemy. */
const strike: Pose = { armR: -72, weapon: 172, chest: 17, head: -8, armL: 40, face: { x: 5 } };
const followThrough: Pose = { armR: -46, weapon: 150, chest: 20, head: -6, armL: 34, face: { x: 4 } };
/** The front foot stands far ahead. */
const lunge: Pose = { footR: { x: 20 }, footL: { x: -16, turn: 16 } };
const at = (x: number): Pose => ({ go: { x } });

/** The face for as long as a blow takes. */
const fierce = (from: number, to: number, end: number): Layer => [
  [0, {}],
  [from, { yanjing: 'fierce' }, 'step'],
  [(from + to) / 2, { yanjing: 'fierce', zuiba: 'shout' }, 'step'],
  [to, {}, 'step'],
  [end, {}, 'step'],
];

/** The light along the way of the blade. */
const flash = (time: number, end: number, trace = {}): Layer => [
  [0, {}],
  [time - 0.04, { trace: { alpha: 0, size: 0.8, turn: -40, ...trace } }, 'step'],
  [time, { trace: { alpha: 0.85, ...trace } }, 'linear'],
  [time + 0.14, { trace: { alpha: 0, turn: 14, size: 1.05, ...trace } }, 'linear'],
  [end, {}, 'step'],
];

const blink = (time: number, end: number): Layer => [
  [0, {}],
  [time, { yanjing: 'shut' }, 'step'],
  [time + 0.12, {}, 'step'],
  [end, {}, 'step'],
];

/** Held face. */
const face = (yanjing: string, zuiba: string, from: number, to: number, end: number): Layer => [
  [0, from ? {} : { yanjing, zuiba }],
  ...(from ? ([[from, { yanjing, zuiba }, 'step']] as const) : []),
  [to, {}, 'step'],
  [end, {}, 'step'],
];

const step = (front: 'footL' | 'footR', back: 'footL' | 'footR', reach: number): Pose => ({
  [front]: { x: reach, turn: -10 },
  [back]: { x: -reach, turn: 22 },
});

/** One round of steps: contact, passing, contact, passing. */
function gait(seconds: number, reach: number, lift: number, lean: number, swing: number): Layer {
  const t = seconds / 4;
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
  return [
    [0, side(1)],
    [t, pass(1), 'linear'],
    [t * 2, side(-1), 'linear'],
    [t * 3, pass(-1), 'linear'],
    [seconds, side(1), 'linear'],
  ];
}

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
/** The weapon held up to the sky. */
const raised: Pose = { armR: { turn: -152, x: 10, y: -24 }, weapon: 140, armL: 16, chest: -4, head: -4 };
/** The arm after a throw. */
const thrown: Pose = { armL: 44, head: -6, footR: { x: 14 }, body: { y: 6 }, throw: 150 };
/** The bow held out, the other hand at the string. */
const drawn: Pose = {
  armR: -92,
  throw: 92,
  armL: -74,
  shield: { alpha: 0 },
  chest: -6,
  head: 2,
  footR: { x: 8 },
  body: { y: 4 },
};
/** The shield against the enemy. */
const bash: Pose = {
  armL: -84,
  shield: 70,
  chest: 14,
  armR: 44,
  weapon: 24,
  head: -8,
  footR: { x: 16 },
  footL: { x: -18, turn: 20 },
};
const beaten: Pose = {
  body: { y: 13, wide: 1.05, high: 0.94 },
  chest: 10,
  armL: -8,
  armR: 6,
  weapon: 110,
  footL: { x: -6 },
  footR: { x: 8 },
};
/** With the pick in place of weapon and shield. */
const carrying: Pose = { weapon: { alpha: 0 }, shield: { alpha: 0 } };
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
const overhead: Pose = { armR: { turn: -172, y: -16 }, armL: { turn: -186, y: -16 } };

/** A soft light around the hero. */
const glowing = (from: number, to: number, end: number): Layer => [
  [0, {}],
  [from, { aura: { alpha: 0, size: 0.7 } }, 'step'],
  [(from + to) / 2, { aura: { alpha: 0.8 } }, 'out'],
  [to, { aura: { alpha: 0, size: 1.2 } }, 'in'],
  [end, {}, 'step'],
];

/** The ranged weapon in place of the other: in the hand until `gone`, the other is back at `back`. */
const armed = (gone: number, back: number, end: number): Layer => [
  [0, { weapon: { alpha: 0 }, ranged: { alpha: 1 } }],
  [gone, { weapon: { alpha: 0 } }, 'step'],
  [back, {}, 'step'],
  [end, {}, 'step'],
];

/** What was thrown on its way: [seconds, x, y, turn]; it hits at the end. */
function flight(way: readonly (readonly [number, number, number, number])[], end: number): Layer {
  const [start] = way as [(typeof way)[number]];
  const last = way.at(-1)!;
  const keys = way.map(([time, x, y, turn], index): Key => {
    const ease = index === 0 ? 'step' : 'linear';
    return [time, { flying: { alpha: 1, x, y, turn } }, ease, time === last[0] ? 'hit' : undefined];
  });
  return [[0, {}], [start[0] - 0.02, {}, 'step'], ...keys, [last[0] + 0.02, {}, 'step'], [end, {}, 'step']];
}

/** Seven blows in one breath, the last with all force. */
const flurry = (() => {
  const first = 0.32;
  const rhythm = 0.13;
  const times = [0, 1, 2, 3, 4, 5].map((blow) => first + blow * rhythm);
  const last = times.at(-1)! + 0.34;
  const end = last + 0.6;
  const down = mix(lunge, strike, { body: { y: 7 } });
  const up = mix(lunge, { armR: -128, weapon: 150, chest: 2, armL: 20, body: { y: 3 }, face: { x: 4 } });
  const body: Layer = [
    [0, {}],
    [0.14, mix(crouch, windUp, at(-8)), 'out'],
    [0.25, mix(leap(14), windUp, at(50)), 'in'],
    ...times.map((time, blow): Key => [time, mix(blow % 2 ? up : down, at(76 + blow * 2)), 'in', 'hit']),
    [last - 0.12, mix(leap(30), windUp, at(72), { armR: -10 }), 'out'],
    [last, mix(crouch, strike, lunge, at(92)), 'in', 'hit'],
    [last + 0.2, mix(crouch, followThrough, lunge, at(94)), 'out'],
    [last + 0.36, mix(leap(14), at(38), { armR: -30, weapon: 60 }), 'in'],
    [last + 0.46, mix(crouch, { chest: -6 }), 'out'],
    [end, {}],
  ];
  const light: Layer = [
    [0, {}],
    ...[...times, last].flatMap((time, blow): Key[] => [
      [time - 0.03, { trace: { alpha: 0, turn: blow % 2 ? 16 : -30, size: 0.85 } }, 'step'],
      [time, { trace: { alpha: 0.8, size: blow === 6 ? 1.2 : 0.95 } }, 'linear'],
      [time + 0.08, { trace: { alpha: 0, turn: blow % 2 ? -30 : 16 } }, 'linear'],
    ]),
    [end, {}, 'step'],
  ];
  return { body, light, end };
})();

export const clips: Record<string, Clip> = {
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

  attack1: [
    [
      [0, {}],
      [0.16, mix(crouch, windUp, at(-8)), 'out'],
      [0.26, mix(leap(16), windUp, at(52), { chest: 8 }), 'in'],
      [0.34, mix(crouch, strike, lunge, at(78)), 'in', 'hit'],
      [0.46, mix(crouch, followThrough, lunge, at(82)), 'out'],
      [0.6, mix(crouch, followThrough, lunge, at(82), { armR: -4 })],
      [0.74, mix(leap(12), at(36), { armR: -30, weapon: 60 }), 'in'],
      [0.84, mix(crouch, { chest: -6 }), 'out'],
      [0.98, {}],
    ],
    fierce(0.08, 0.6, 0.98),
    flash(0.34, 0.98),
  ],
  attack2: [
    [
      [0, {}],
      // A thrust from the hip
      [0.18, mix(crouch, { armR: 48, weapon: 22, chest: -14, armL: -34, head: 10, face: { x: 4 } }, at(-12)), 'out'],
      [
        0.3,
        mix(lunge, { armR: -86, weapon: 156, chest: 16, armL: 54, head: -10, face: { x: 6 }, body: { y: 8 } }, at(88)),
        'in',
        'hit',
      ],
      [
        0.46,
        mix(lunge, { armR: -92, weapon: 162, chest: 18, armL: 60, head: -10, face: { x: 6 }, body: { y: 9 } }, at(94)),
        'out',
      ],
      [0.6, mix(leap(14), at(40), { armR: -20, weapon: 30, chest: -4 }), 'in'],
      [0.72, mix(crouch, { chest: -6 }), 'out'],
      [0.88, {}],
    ],
    fierce(0.08, 0.5, 0.88),
  ],
  critical: [
    [
      [0, {}],
      [0.2, mix(crouch, { body: { y: 6 }, chest: 10, armR: 30, armL: 30, head: 6 }), 'out'],
      // High into the air
      [0.42, mix(leap(78), windUp, at(34), { armR: -14, chest: -12 }), 'out', 'critical1'],
      [0.52, mix(leap(80), windUp, at(50), { armR: -26, chest: -14 })],
      [0.6, mix(crouch, strike, lunge, at(80), { body: { y: 4 } }), 'in', 'hit'],
      [0.7, mix(crouch, followThrough, lunge, at(84), { body: { y: 4 } }), 'out'],
      [0.92, mix(crouch, followThrough, lunge, at(84))],
      [1.06, mix(leap(14), at(38), { armR: -30, weapon: 60 }), 'in'],
      [1.16, mix(crouch, { chest: -6 }), 'out'],
      [1.3, {}],
    ],
    fierce(0.1, 0.92, 1.3),
    flash(0.6, 1.3, { wide: 1.25, high: 1.25 }),
  ],
  block: [
    [
      [0, {}],
      [
        0.08,
        {
          armL: -78,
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
          armL: -84,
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
          armL: -80,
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

  skillDouble: [flurry.body, fierce(0.06, 1.4, flurry.end), flurry.light],
  skillPoison: [
    [
      [0, {}],
      [0.3, mix(crouch, { armR: -120, weapon: 100, chest: -6, head: 6, body: { y: -4 } }), 'out'],
      [0.5, mix(crouch, { armR: -124, weapon: 96, chest: -7, head: 6, body: { y: -2 } })],
      [0.62, mix(leap(12), at(46), { armR: 46, weapon: 24, chest: -12 }), 'in'],
      [
        0.72,
        mix(lunge, at(88), { armR: -86, weapon: 156, chest: 16, armL: 54, head: -10, body: { y: 8 } }),
        'in',
        'hit',
      ],
      [0.92, mix(lunge, at(92), { armR: -90, weapon: 162, chest: 18, armL: 58, head: -10, body: { y: 9 } }), 'out'],
      [1.06, mix(leap(14), at(40), { armR: -20, weapon: 30 }), 'in'],
      [1.18, mix(crouch, { chest: -6 }), 'out'],
      [1.34, {}],
    ],
    [
      [0, {}],
      [0.16, { venom: { alpha: 0, size: 0.4 } }, 'step'],
      [0.4, { venom: { alpha: 1 } }, 'back'],
      [0.78, { venom: { alpha: 1 } }],
      [0.94, { venom: { alpha: 0, size: 1.3 } }],
      [1.34, {}, 'step'],
    ],
    fierce(0.1, 0.9, 1.34),
  ],
  skillStun: [
    [
      [0, {}],
      [0.2, mix(crouch, { armL: 34, shield: -20, chest: -16, armR: 30, head: 10, footL: { x: -14 } }, at(-14)), 'out'],
      [0.36, mix(leap(10), { armL: -64, shield: 54, chest: 6, armR: 40, weapon: 20 }, at(50)), 'in'],
      [0.44, mix(crouch, bash, at(104)), 'in', 'hit'],
      [0.52, mix(crouch, bash, at(92)), 'out'],
      [0.74, mix(crouch, bash, at(94))],
      [0.88, mix(leap(14), at(40), { armL: -20 }), 'in'],
      [1, mix(crouch, { chest: -6 }), 'out'],
      [1.16, {}],
    ],
    fierce(0.08, 0.74, 1.16),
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
      [0.34, mix(digging, { armR: { turn: -90, x: 6, y: -22 }, throw: 106, chest: -24, armL: -60, head: 12 }), 'out'],
      [0.48, mix(digging, { armR: 10, throw: 0, chest: 10, armL: 10, body: { y: 5 } }), 'in', 'hit'],
      [0.56, mix(digging, { armR: -2, throw: -8, chest: 5, body: { y: 4 } }), 'out'],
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
      [0.72, mix(carrying, { ...overhead, chest: -10, body: { y: -3 }, shitou: { x: -8, y: -74, alpha: 1 } }), 'out'],
      [0.84, mix(carrying, crouch, { ...overhead, chest: -18, shitou: { x: -22, y: -66, alpha: 1 } })],
      [
        0.96,
        mix(carrying, { armR: -120, armL: -150, chest: 16, body: { y: -6 }, shitou: { x: 60, y: -90, alpha: 1 } }),
        'in',
      ],
      [1.16, mix(carrying, { armR: -70, armL: -90, chest: 20, shitou: { x: 130, y: -120, alpha: 0 } }), 'out', 'start'],
      [1.4, { weapon: { alpha: 1 }, shield: { alpha: 1 } }],
    ],
    fierce(0.3, 1.1, 1.4),
  ],
};
