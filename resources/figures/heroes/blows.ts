/*
 * Builds each attack from layers that run side by side: the poses of the body, a layer from
 * `fierce`, and for some the light of the trace or the venom. Poses are mixed from shared postures
 * and corrections; `mix` adds turns and places but multiplies sizes and alpha, so a number here
 * comes on top of the posture's own. The layers of a clip share one end time, which `fierce` and
 * `flash` also receive, and `flash` takes the time of the hit, such as 0.34 in `attack1`. These
 * numbers have to change together.
 */
import { type Clip, type Key, type Layer, mix, type Pose } from '../figure';
import { at, crouch, fierce, followThrough, leap, lunge, strike, windUp } from './poses';

/** The shield against the enemy. */
const bash: Pose = {
  armL: { turn: -100, x: 46, y: -4 },
  shield: 70,
  chest: 14,
  armR: 66,
  weapon: 10,
  head: -8,
  footR: { x: 16 },
  footL: { x: -18, turn: 20 },
};

/** The light along the way of the blade. */
const flash = (time: number, end: number, trace = {}): Layer => [
  [0, {}],
  [time - 0.04, { trace: { alpha: 0, size: 0.8, turn: -40, ...trace } }, 'step'],
  [time, { trace: { alpha: 0.85, ...trace } }, 'linear'],
  [time + 0.14, { trace: { alpha: 0, turn: 14, size: 1.05, ...trace } }, 'linear'],
  [end, {}, 'step'],
];

/** Seven blows in one breath, the last with all force. */
const flurry = (() => {
  // Has to stay behind the fixed wind-up key at 0.25. The light of this blow begins 0.03 earlier,
  // at 0.29.
  const first = 0.32;
  // Has to stay above 0.11, because the light of a blow begins 0.03 before it and is gone 0.08
  // after it, and the keys of a layer run forward in time. With 0.13 the first light ends at 0.40
  // and the second begins at 0.42.
  const rhythm = 0.13;
  // Gives 0.32, 0.45, 0.58, 0.71, 0.84 and 0.97. The index of each blow also picks its direction
  // and its place, from `at(76)` for the first to `at(86)` for the sixth.
  const times = [0, 1, 2, 3, 4, 5].map((blow) => first + blow * rhythm);
  // At 1.31. The pause makes room for the high leap 0.12 before it, at 1.19, which has to come
  // after the sixth blow at 0.97.
  const last = times.at(-1)! + 0.34;
  // At 1.91. The way back has keys up to 0.46 after the last blow, so the end has to lie beyond
  // that. The 1.4 that `skillDouble` gives to `fierce` is a fixed number and does not move with
  // these times.
  const end = last + 0.6;
  // For the even blows, counted from 0. The 7 is added to what the two postures already do to the
  // body.
  const down = mix(lunge, strike, { body: { y: 7 } });
  // For the odd blows: the weapon comes back from below, so the next blow downwards has a way to
  // go.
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
  // Three keys for each blow: an unseen start, full light at the moment of the hit, and a fading
  // end. Even blows turn from -30 through rest to 16, odd ones the other way, to match the blade.
  // The last blow has index 6, so it turns like an even one and alone grows to 1.2. The starts use
  // `step`, so that the trace jumps to its new angle while its alpha is 0.
  const light: Layer = [
    [0, {}],
    ...[...times, last].flatMap((time, blow): Key[] => [
      [time - 0.03, { trace: { alpha: 0, turn: blow % 2 ? 16 : -30, size: 0.85 } }, 'step'],
      [time, { trace: { alpha: 0.8, size: blow === 6 ? 1.2 : 0.95 } }, 'linear'],
      [time + 0.08, { trace: { alpha: 0, turn: blow % 2 ? -30 : 16 } }, 'linear'],
    ]),
    [end, {}, 'step'],
  ];
  // The end goes out too, so that the layer from `fierce` can stop together with these two.
  return { body, light, end };
})();

/** The attacks of heroes with the weapon in hand. */
export const blows: Record<string, Clip> = {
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
};
