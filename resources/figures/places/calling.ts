/*
 * Draws a round stone gate and animates it in two clips, one at rest and one for a call. Joints
 * and parts are laid out around a shared middle point, and the layers address joints by name, so
 * rune and mote names must match in all three places. At rest the runes glow in turn while the
 * motes drift. During a call the runes light up, motes fly in and the gate trembles until the
 * hush, then the core shrinks and bursts open. The signals layer names the moments of the call
 * that other code can react to.
 */
import type { Figure, Joint, Key, Layer, Part, Point } from '../figure';
import { beat, drift, spin } from '../motion';
import { box, dot, fill, halves, hoop, line, oval, put, shade } from '../paint';
import { darkIron, gold, white } from '../wear/colours';
import { flicker } from './place';

/** The middle of the round gate, and how wide its opening is. */
const MIDDLE: Point = [250, 226];
const OPENING = 128;
const STONE = '#9C93B8';
/**
 * Tied to the 45 degree spacing and to the eight entries of signs. A ninth rune would find no sign
 * to call and fail while the module loads.
 */
const RUNES = 8;
const MOTES = 8;

/**
 * Degrees run clockwise from the top, because y grows downwards: around(90, 100) gives (350, 226),
 * straight to the right of the middle.
 */
const around = (turn: number, out: number): Point => [
  MIDDLE[0] + Math.sin((turn * Math.PI) / 180) * out,
  MIDDLE[1] - Math.cos((turn * Math.PI) / 180) * out,
];

/** A circle as a path, so that a smaller one can be cut out of a larger. */
const circle = (r: number) => `M-${r} 0a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0-${2 * r} 0z`;
/**
 * The even-odd rule leaves the inner circle unpainted, so the night sky and the swirl show through
 * the hole. Without it both circles would be filled, as they run in the same direction.
 */
const ring = (outer: number, inner: number, colour: string) =>
  `<g fill-rule="evenodd">${halves(circle(outer) + circle(inner), colour)}</g>`;

/** Light that fades outwards in flat rings. */
const light = (r: number, colour: string) =>
  [1, 0.8, 0.6, 0.4]
    .map((share) => `<circle r="${r * share}" fill="${colour}" opacity="${share < 0.5 ? 0.9 : 0.3}"/>`)
    .join('');

/**
 * The two inner toes sit 6 higher than the outer ones: x of -5 and 5 gives y -12, while -13 and 13
 * give -6.
 */
const paw = (colour: string) =>
  oval(0, 6, 11, 9, colour) + [-13, -5, 5, 13].map((x) => dot(x, -6 - (Math.abs(x) < 9 ? 6 : 0), 4.6, colour)).join('');
const moon = (colour: string) => fill('M4-13A13 13 0 1 0 13 6 11 11 0 0 1 4-13z', colour);
const spark = (colour: string) => fill('M0-15Q2-2 15 0 2 2 0 15-2 2-15 0-2-2 0-15z', colour);
const signs = [paw, moon, spark, paw, moon, spark, paw, spark];

/** Arms of light that turn into the middle. */
const swirl = [0, 120, 240]
  .map((turn) =>
    put(
      `<path d="M0 0Q30-70 112-56 64-92-6-70-20-30 0 0z" fill="#8E7BEA" opacity=".7"/><path d="M0 0Q20-50 74-46 40-70-4-52z" fill="#CDBEFF" opacity=".8"/>`,
      0,
      0,
      turn,
    ),
  )
  .join('');

/**
 * Offsets from the middle of the gate, then the radius. The farthest star lies about 99 out, well
 * inside the opening of 128.
 */
const stars = [
  [-70, -60, 4],
  [40, -88, 3],
  [86, -20, 4],
  [60, 70, 3],
  [-30, 92, 4],
  [-94, 30, 3],
  [10, 44, 3],
]
  .map(([x = 0, y = 0, r = 3]) => dot(x, y, r, '#FFF3C9'))
  .join('');

/**
 * The front face widens by 14 on each side over its height of 34. With y 432 and half 196 it runs
 * from 54 to 446 at the top and from 40 to 460 at the bottom.
 */
const stair = (y: number, half: number, colour: string) =>
  halves(`M${250 - half} ${y}H${250 + half}L${250 + half + 14} ${y + 34}H${250 - half - 14}z`, colour, 250) +
  box(250 - half, y, 2 * half, 7, shade(colour, 1.14), 3);

const bowl = (x: number) =>
  put(
    halves('M-7 8H7L11 92H-11z', STONE) +
      halves('M-34-12H34Q30 18 0 18T-34-12z', darkIron) +
      box(-38, -16, 76, 9, '#7F8DA0'),
    x,
    354,
  );
const fire = put(
  fill('M0-64Q30-30 24-6 18 14 0 14T-24-6Q-28-26-10-40-10-26 0-26-5-46 0-64z', '#7C6BF0') +
    fill('M2-38Q17-18 12-3 9 10 0 10T-12-3Q-14-15-3-22 0-14 5-17 0-28 2-38z', '#BFE9FF'),
  0,
  0,
);

const numbered = <T>(count: number, make: (index: number) => T) => Array.from({ length: count }, (_, i) => make(i));

/**
 * Runes turn and grow around these points, so a part and its joint need the same index and angle.
 */
const joints: Record<string, Joint> = {
  all: { at: [250, 460] },
  heart: { at: MIDDLE, on: 'all' },
  swirl: { at: MIDDLE, on: 'all' },
  core: { at: MIDDLE, on: 'all' },
  fireL: { at: [72, 340], on: 'all' },
  fireR: { at: [428, 340], on: 'all' },
  ...Object.fromEntries(
    numbered(RUNES, (i): [string, Joint] => [`rune${i}`, { at: around((i + 0.5) * 45, 150), on: 'all' }]),
  ),
  ...Object.fromEntries(
    numbered(MOTES, (i): [string, Joint] => [`mote${i}`, { at: around(i * 45 + 12, i % 2 ? 86 : 60), on: 'all' }]),
  ),
};

/**
 * The night, swirl and core come before the ring so that the stone covers their edges; the night
 * disc is 4 wider than the opening to leave no gap. Core, runes and motes start hidden and appear
 * through the alpha in the clips.
 */
const parts: Part[] = [
  { name: 'shadow', on: 'all', art: `<g opacity=".2">${oval(250, 466, 224, 24, '#1b1230')}</g>` },
  { name: 'night', on: 'all', at: MIDDLE, art: dot(0, 0, OPENING + 4, '#2A2159') + dot(0, 0, 96, '#3A2E78') + stars },
  { name: 'swirl', on: 'swirl', at: MIDDLE, art: swirl },
  { name: 'core', on: 'core', at: MIDDLE, art: light(100, '#FFFFFF'), hidden: true, glows: true },
  { name: 'stairs', on: 'all', art: stair(432, 196, '#7F7699') + stair(400, 160, STONE) },
  {
    name: 'ring',
    on: 'all',
    at: MIDDLE,
    art:
      ring(180, OPENING, STONE) +
      hoop(174, 174, shade(STONE, 1.16), 6) +
      hoop(OPENING + 3, OPENING + 3, shade(STONE, 0.7), 6) +
      numbered(RUNES, (i) => put(line('M0-178V-134', shade(STONE, 0.74), 5), 0, 0, i * 45)).join('') +
      numbered(RUNES, (i) => {
        // 154 is halfway between the ring's edges at 128 and 180. The lit rune uses the same
        // point, so it covers this carved sign exactly. The ring's art is relative to the middle,
        // which is why that is subtracted again.
        const [x, y] = around((i + 0.5) * 45, 154);
        return put(signs[i]!(shade(STONE, 0.72)), x - MIDDLE[0], y - MIDDLE[1]);
      }).join(''),
  },
  ...numbered(
    RUNES,
    (i): Part => ({
      name: `rune${i}`,
      on: `rune${i}`,
      at: around((i + 0.5) * 45, 154),
      art: dot(0, 0, 25, '#A9F4FF55') + signs[i]!('#E9FDFF'),
      hidden: true,
    }),
  ),
  {
    name: 'crown',
    on: 'all',
    at: [250, 46],
    art:
      halves('M-44 26Q-46-16 0-28 46-16 44 26 0 10-44 26z', gold) +
      dot(0, -2, 17, '#5A4A9C') +
      put(paw(white), 0, -2, 0, 0.8),
  },
  { name: 'bowls', on: 'all', art: bowl(72) + bowl(428) },
  { name: 'fireL', on: 'fireL', at: [72, 342], art: fire },
  { name: 'fireR', on: 'fireR', at: [428, 342], art: fire },
  ...numbered(
    MOTES,
    (i): Part => ({
      name: `mote${i}`,
      on: `mote${i}`,
      at: around(i * 45 + 12, i % 2 ? 86 : 60),
      art: put(spark(i % 2 ? '#FFE9A0' : '#D9F6FF'), 0, 0, 0, 0.8),
      hidden: true,
    }),
  ),
];

/**
 * In seconds. The periods of 2.4 and 0.48 used in the resting clip fit into it 2 and 10 times;
 * keep them whole divisors, or those movements end partway through.
 */
const IDLE = 4.8;

/** The runes glow softly, one after the other. */
const breath = (name: string, index: number): Layer => {
  // Starts are 0.45 apart and a glow lasts 1.2, so neighbours overlap. The last rune starts at
  // 3.15 and is dark again at 4.35, before the clip ends.
  const start = (index / RUNES) * (IDLE - 1.2);
  const keys: Key[] = [
    [start, {}],
    [start + 0.5, { [name]: { alpha: 0.85 } }],
    [start + 1.2, {}],
  ];
  // Rune 0 already has a key at 0, so the extra opening key is added only for later starts, which
  // avoids two keys at the same time.
  return [...(start ? [[0, {}] as Key] : []), ...keys, ...(start + 1.2 < IDLE ? [[IDLE, {}] as Key] : [])];
};

/** In seconds: when the first rune lights up, the time between runes, the pause, the burst and the end. */
const CALL = { runes: 0.15, apart: 0.13, hush: 2.5, burst: 2.8, end: 3.1 };
/** Up to three signs that the screen adds for rare pets. */
const signals: Layer = [
  [0, {}],
  [0.95, {}, 'step', 'sign1'],
  [1.45, {}, 'step', 'sign2'],
  [1.95, {}, 'step', 'sign3'],
  [CALL.hush, {}, 'step', 'hush'],
  [CALL.burst, {}, 'step', 'burst'],
  [CALL.end, {}],
];

const kindled = (name: string, index: number): Layer => {
  // The last rune starts at 0.15 + 7 * 0.13 = 1.06 and settles at 1.36, well before the hush.
  // Larger steps must still leave its keys in rising order before the burst.
  const at = CALL.runes + index * CALL.apart;
  return [
    [0, {}],
    [at, {}],
    [at + 0.08, { [name]: { alpha: 1, size: 1.7 } }, 'out'],
    [at + 0.3, { [name]: { alpha: 1 } }],
    [CALL.burst, { [name]: { alpha: 1, size: 1.15 } }, 'linear'],
    [CALL.end, { [name]: { alpha: 1 } }],
  ];
};

/** Light that flies into the gate. */
const drawnIn = (name: string, index: number): Layer => {
  // This is an offset added to the mote's own joint, which already lies 60 or 86 out at the same
  // angle. An even mote thus starts 290 from the middle, and the last offset of -0.25 * 230 =
  // -57.5 brings it to 2.5.
  const [dx, dy] = around(index * 45 + 12, 230).map((value, axis) => value - MIDDLE[axis]!) as [number, number];
  const at = 0.5 + index * 0.14;
  // The mote is moved outwards before it gains any alpha, and it returns to rest 0.01 after
  // fading, so neither jump is drawn as a flight.
  return [
    [0, {}],
    [at, { [name]: { x: dx, y: dy, size: 0.5 } }, 'step'],
    [at + 0.2, { [name]: { x: dx * 0.8, y: dy * 0.8, alpha: 1, size: 1.5 } }, 'linear'],
    [at + 0.62, { [name]: { x: -dx * 0.25, y: -dy * 0.25, alpha: 0.2, size: 0.4 } }, 'in'],
    [at + 0.63, {}, 'step'],
    [CALL.end, {}],
  ];
};

const tremble: Layer = [
  [0, {}],
  ...numbered(24, (i): Key => {
    // The 24 keys run from 1 to about 2.44, staying below the closing key at the hush.
    const at = 1 + (i / 24) * (CALL.hush - 1);
    // Sides alternate while the swing grows, from -0.6 at the first key to 5.2 at the last.
    return [at, { all: { x: (i % 2 ? 1 : -1) * (0.6 + i * 0.2) } }, 'linear'];
  }),
  [CALL.hush, {}],
  [CALL.end, {}],
];

/** The round gate through which pets come when they are called. */
export const zhaohuantai: Figure = {
  scale: 1.5,
  sharpness: 1.5,
  ground: [250, 460],
  joints,
  parts,
  clips: {
    choujiang1: [
      spin('swirl', IDLE)(IDLE),
      flicker('fireL')(IDLE),
      flicker('fireR', 0.48)(IDLE),
      beat(2.4, { core: { size: 0.32, alpha: 0.35 } }, { core: { size: 0.44, alpha: 0.6 } })(IDLE),
      ...numbered(RUNES, (i) => breath(`rune${i}`, i)),
      ...numbered(MOTES, (i) => drift(`mote${i}`, 2.4, { y: -44, size: 0.7 }, ((i * 3) / 8) % 1)(IDLE)),
    ],
    choujiang2: [
      [
        [0, {}],
        [CALL.hush, { swirl: { turn: 1800, size: 1.04 } }, 'in'],
        [CALL.burst, { swirl: { turn: 1980, size: 0.3 } }, 'out'],
        [CALL.end, { swirl: { turn: 2160 } }, 'out'],
      ],
      [
        [0, { core: { size: 0.32, alpha: 0.35 } }],
        [1.1, { core: { size: 0.7, alpha: 0.8 } }],
        [CALL.hush, { core: { size: 1.3, alpha: 1 } }, 'in'],
        [CALL.hush + 0.14, { core: { size: 0.14, alpha: 1 } }, 'in'],
        [CALL.burst, { core: { size: 0.1, alpha: 1 } }],
        [CALL.end, { core: { size: 1.5, alpha: 1 } }, 'in'],
      ],
      tremble,
      signals,
      beat(0.4, { fireL: { high: 1 } }, { fireL: { high: 1.5, wide: 1.1 } })(CALL.end),
      beat(0.48, { fireR: { high: 1 } }, { fireR: { high: 1.5, wide: 1.1 } })(CALL.end),
      ...numbered(RUNES, (i) => kindled(`rune${i}`, i)),
      ...numbered(MOTES, (i) => drawnIn(`mote${i}`, i)),
    ],
  },
};
