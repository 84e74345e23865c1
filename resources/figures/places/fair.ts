/*
 * Draws four places as SVG art and gives each its movements. Every one goes through place, which
 * takes joints, parts and a life of functions from a length in seconds to keyed poses. A moving
 * part shares its name with a joint, and the poses use that name too, so a rename has to be made
 * in all three. Parts listed later are painted over earlier ones, which is why the ring of the
 * stall is in front of the bear but behind the counter.
 */
import { bush, pennant } from '../castles/shapes';
import type { Clip, Key } from '../figure';
import { beat, spin } from '../motion';
import { box, dot, fill, halves, hoop, line, mirror, oval, put } from '../paint';
import { darkIron, darkWood, gold, red, white, wood } from '../wear/colours';
import { fixed, moving, onIt, place } from './place';

/**
 * Degrees around the wheel, one for each cabin. The index in this list makes the names cabin0 to
 * cabin5 for the joints, the parts and the life, and also picks the colour, so a seventh angle
 * needs a seventh colour. The cabin joints sit on the wheel and are carried round by it. To stay
 * upright they take a full turn backwards per 2.4 seconds, rounded to whole turns so that they end
 * as they began: a life of 4.8 seconds gives -720.
 */
const cabins = [0, 60, 120, 180, 240, 300];
/**
 * The origin is the point where the cabin hangs on the rim, with the tub below it and the roof
 * above. The turn that keeps the cabin upright goes about this point, so moving the art away from
 * 0,0 would make the cabin swing out in a circle.
 */
const cabin = (colour: string) =>
  line('M0-6V6', darkWood, 4) + halves('M-15 6H15L11 30H-11z', colour) + halves('M-18-2Q0-20 18-2z', colour);
/**
 * Goes clockwise from the top, because sine drives x and the cosine is subtracted from a y that
 * grows downwards. A turn of 0 gives 200,64, a turn of 90 gives 292,156, and 60 gives about
 * 279.7,110. The centre 200,156 has to match the wheel's joint, and the radius of 92 keeps the
 * cabins on the rim, whose hoop is 94. Joint and art both take their place from here, so they
 * can't drift apart.
 */
const cabinAt = (turn: number): [number, number] => [
  200 + 92 * Math.sin((turn * Math.PI) / 180),
  156 - 92 * Math.cos((turn * Math.PI) / 180),
];

/** The fair: a big wheel of wood, and a tent beside it. */
export const youlechang = place({
  width: 170,
  joints: {
    wheel: onIt([200, 156]),
    ...Object.fromEntries(cabins.map((turn, index) => [`cabin${index}`, { at: cabinAt(turn), on: 'wheel' }])),
  },
  parts: [
    fixed('legs', line('M200 156L140 338M200 156L260 338', darkWood, 13) + line('M166 262H234', darkWood, 9)),
    moving(
      'wheel',
      [200, 156],
      hoop(94, 94, '#E5533D', 9) +
        hoop(70, 70, gold, 5) +
        [0, 30, 60, 90, 120, 150].map((turn) => put(line('M0-94V94', '#C9965A', 5), 0, 0, turn)).join('') +
        dot(0, 0, 15, gold) +
        dot(0, 0, 7, red),
    ),
    ...cabins.map((turn, index) =>
      moving(
        `cabin${index}`,
        cabinAt(turn),
        cabin(['#4FA3E3', '#FFD25A', '#6CBF5E', '#F2698A', '#A77BD6', '#FF9A4A'][index]!),
      ),
    ),
    fixed(
      'tent',
      [-3, -2, -1, 0, 1, 2]
        .map((index) =>
          halves(`M316 236L${316 + index * 18} 338h18z`, index % 2 ? '#FFFFFF' : '#E5533D', index < 0 ? 999 : -999),
        )
        .join('') +
        put(pennant('#FFD25A', 30), 316, 236) +
        put(bush(0), 74, 338),
    ),
  ],
  life: [
    spin('wheel', 2.4),
    // The cabins hang straight while the wheel turns.
    (seconds) => [
      [0, {}],
      [
        seconds,
        Object.fromEntries(cabins.map((_, index) => [`cabin${index}`, -Math.round(seconds / 2.4 || 1) * 360])),
        'linear',
      ],
    ],
  ],
});

/** A stall where rings are thrown for prizes. */
export const xiaoyouxi1 = place({
  width: 136,
  joints: { ring: onIt([200, 200]), bear: onIt([254, 250]) },
  parts: [
    fixed(
      'stall',
      halves('M92 150H308V338H92z', '#3E7FC4', 200) +
        [120, 160, 240, 280].map((x) => line(`M${x} 170V262`, '#2F68A6', 5)).join('') +
        [136, 186]
          .map((x) => halves(`M${x - 12} 262V226Q${x - 12} 214 ${x - 6} 210V198h12v12q6 4 6 16V262z`, '#5CC46C', x))
          .join(''),
    ),
    moving(
      'bear',
      [250, 262],
      halves('M-24 0Q-26-36 0-36T24 0z', '#C98A52') +
        mirror(dot(18, -64, 8, '#C98A52')) +
        dot(0, -50, 22, '#C98A52') +
        oval(0, -42, 10, 8, '#F3DDB8') +
        mirror(dot(8, -54, 3, '#2B1D14')) +
        dot(0, -45, 3.5, '#2B1D14'),
    ),
    moving('ring', [186, 196], hoop(26, 8, gold, 7)),
    fixed(
      'counter',
      halves('M80 262H320V338H80z', wood, 200) +
        halves('M70 254H330V272H70z', darkWood, 200) +
        put(fill('M0-16l5 10 11 1-8 8 3 11-11-6-11 6 3-11-8-8 11-1z', gold), 200, 304) +
        [-3, -2, -1, 0, 1, 2]
          .map((index) =>
            halves(
              `M${200 + index * 42} 120h42l4 42q-23 18-46 0z`,
              index % 2 ? '#FFFFFF' : '#F2698A',
              index < 0 ? 999 : -999,
            ),
          )
          .join(''),
    ),
  ],
  life: [
    () => [
      [0, { ring: { x: -120, y: 60 } }],
      [0.9, { ring: { y: -46, turn: 20 } }, 'out'],
      [1.3, { ring: { y: 22 } }, 'in'],
      [2.39, { ring: { y: 22 } }],
      [2.4, { ring: { x: -120, y: 60 } }, 'step'],
    ],
    beat(1.2, {}, { bear: { high: 1.06, turn: 3 } }),
  ],
});

/**
 * Three layers run side by side and all end at 1.8 seconds, so a change of length has to reach
 * each of them. The lever falls by 0.2, is held to 0.5 and is back at 0.8. The drum has a second
 * empty key at 0.2 to keep it still until the lever is down. It then makes 1080 degrees, three
 * whole turns, and so stops looking as it did at rest. The third layer shakes the whole picture
 * with twelve keys from 0.25 to 1.35, first -1 and then 1 in turn, before it settles.
 */
const pull: Clip = [
  [
    [0, {}],
    [0.2, { lever: 70 }, 'in'],
    [0.5, { lever: 70 }],
    [0.8, {}, 'back'],
    [1.8, {}],
  ],
  [
    [0, {}],
    [0.2, {}],
    [1.5, { drum: 1080 }, 'out'],
    [1.8, { drum: 1080 }],
  ],
  [
    [0, {}],
    ...Array.from({ length: 12 }, (_, index): Key => [0.25 + index * 0.1, { all: index % 2 ? 1 : -1 }]),
    [1.8, {}],
  ],
];

/** A drum full of lots, and a lever to shake it. */
export const yaojiangji = place({
  width: 110,
  joints: { drum: onIt([196, 196]), lever: onIt([282, 236]) },
  parts: [
    fixed(
      'frame',
      halves('M112 338V184H136V338zM256 338V184H280V338z', wood, 196) + halves('M96 326H296V344H96z', darkWood, 196),
    ),
    moving(
      'drum',
      [196, 196],
      halves('M-66-30L-30-66H30L66-30V30L30 66H-30L-66 30z', '#E5533D') +
        [0, 45, 90, 135].map((turn) => put(line('M0-66V66', '#B93A2B', 4), 0, 0, turn)).join('') +
        dot(0, 0, 26, gold) +
        put(fill('M0-16l5 10 11 1-8 8 3 11-11-6-11 6 3-11-8-8 11-1z', white), 0, 0),
    ),
    moving('lever', [282, 236], line('M0 0L26-46', darkIron, 8) + dot(27, -48, 12, red) + dot(24, -52, 4, white)),
    fixed('box', halves('M150 290H242V338H150z', '#F2B63A', 196) + box(168, 300, 56, 14, '#5A3F28', 4)),
  ],
  life: [beat(1.2, { drum: -4 }, { drum: 4 })],
  clips: { yao: pull },
});

/** The notice board of the town. */
export const gaoshi = place({
  width: 86,
  joints: { sheet: onIt([172, 168]) },
  parts: [
    fixed(
      'board',
      halves('M118 340V132H136V340zM264 340V132H282V340z', darkWood, 200) +
        halves('M104 150H296V274H104z', wood, 200) +
        line('M104 190H296M104 232H296', '#8A5A2E', 4) +
        halves('M92 150L112 112H288L308 150z', '#D9574A', 200),
    ),
    fixed(
      'notices',
      put(halves('M-26-30H26V30H-26z', '#FFF1D6') + line('M-16-16H16M-16-4H16M-16 8H6', '#9C6236', 4), 244, 208, 4) +
        dot(244, 182, 5, red),
    ),
    moving(
      'sheet',
      [166, 170],
      halves('M-34 0H34V66L20 78H-34z', '#FFF6E0') +
        put(fill('M0-14l4 9 10 1-8 7 3 10-9-6-9 6 3-10-8-7 10-1z', gold), 0, 22) +
        line('M-20 44H20M-20 56H8', '#9C6236', 4) +
        dot(0, 4, 5, red),
    ),
  ],
  life: [beat(1.2, { sheet: 2 }, { sheet: { turn: -2, high: 0.96 } })],
});
