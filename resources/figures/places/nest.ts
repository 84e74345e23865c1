/*
 * Draws a nest on a stone and gives it two idle clips of the same length. In idle1 a butterfly
 * makes its visit, and in idle2 the egg kicks while the warmth swells and small shapes float up.
 * The egg, the warmth, the butterfly and the floating shapes are hidden parts, so the clips carry
 * an alpha that brings them into view. To add it, idle2 first turns a bare number such as 8 into a
 * turn of 8, because a number can't hold a second value.
 */
import { eggs } from '../../art/items/stones';
import type { Figure, Key, Layer, Part } from '../figure';
import { beat, drift, type Motion } from '../motion';
import { dot, fill, halves, line, oval, put } from '../paint';
import { gold } from '../wear/colours';

const STRAW = '#E3B45A';
const STONE = '#BDB2A4';
/**
 * Seconds in one round of either idle clip. It must stay above 3.2, the last fixed time in the
 * kicks, or their keys would no longer be in order of time. From 3.2 to 4 the egg rests at -3, the
 * pose it starts from.
 */
const ROUND = 4;

/**
 * One path string can hold many strokes, each begun with its own M, so a whole bundle of straw
 * becomes a single line element of one colour.
 */
const straws = (paths: string, colour: string) => line(paths, colour, 5);
/**
 * Each petal is a dot 8 above the centre, turned in steps of 72 degrees to make five. The yellow
 * middle comes last to cover their inner edges. Petals reach 15 from the centre, or 10.5 at a size
 * of 0.7, and the whole flower is tilted by 12 degrees.
 */
const blossom = (x: number, y: number, colour: string, size = 1) =>
  put(
    [0, 72, 144, 216, 288].map((turn) => put(dot(0, -8, 7, colour), 0, 0, turn)).join('') + dot(0, 0, 5, '#FFE27A'),
    x,
    y,
    12,
    size,
  );
/**
 * The stem end is at 0,0 and the tip 42 above it, so x and y say where the leaf is rooted and the
 * turn leans it about that root. The nest uses -54 on its left side and 54 on its right to make
 * the leaves point outwards.
 */
const leaf = (x: number, y: number, turn: number) => put(halves('M0 0Q14-22 0-42-14-22 0 0z', '#7FC65C'), x, y, turn);

/**
 * Both wings are one closed path that mirrors itself about x 0, with the body drawn over the seam.
 * The origin lies between the wings, so the tilt during the visit goes about the middle of the
 * butterfly.
 */
const butterfly =
  halves('M0 0Q10-24 26-14 28 2 8 4 18 16 8 18 0 14 0 0 0 14-8 18-18 16-8 4-28 2-26-14-10-24 0 0z', '#FF9FB0') +
  line('M0-6V12', '#7B4A26', 4);
/**
 * Drawn around 0,0 and used for the middle one of the three floating shapes, at a size of 0.8. The
 * other two are gold dots.
 */
const heart = halves('M0 14Q-22-2-18-12-12-22 0-10 12-22 18-12 22-2 0 14z', '#FF7F9C');

/** The egg turns a little, and kicks now and then. */
const kicks: Layer = [
  [0, { egg: -3 }],
  [0.8, { egg: 3 }],
  [1.6, { egg: -3 }],
  [1.75, { egg: { turn: 9, high: 0.97 } }],
  [1.9, { egg: { turn: -9, y: -7 } }],
  [2.05, { egg: 8 }],
  [2.2, { egg: -6 }],
  [2.4, { egg: 3 }],
  [3.2, { egg: -3 }],
  [ROUND, { egg: -3 }],
];

/**
 * A round trip for the guest, spread over the given time. The poses must hold guest as an object,
 * because idle1 spreads it to add the alpha, and spreading a bare number would lose the turn.
 */
const visit: Motion = (seconds) => {
  // These are offsets from the guest's joint at 130,150, so the second stop is at 176,116. The
  // first and last stops are equal to let the flight repeat without a jump.
  const way: readonly (readonly [number, number])[] = [
    [0, 0],
    [46, -34],
    [96, 6],
    [52, 30],
    [0, 0],
  ];
  // Divides by the number of gaps, not of stops, so that the last key lands exactly on the end.
  // Five stops in 4 seconds give keys at 0, 1, 2, 3 and 4. The tilt follows the distance to the
  // right: at x 96 it is 19.2 degrees, and back at 0 the butterfly is level.
  return way.map(([x, y], i): Key => [(i / (way.length - 1)) * seconds, { guest: { x, y, turn: x / 5 } }]);
};

/**
 * Listed from back to front: the egg has to stay between the back and the front straw to look as
 * if it lies in the nest. Its art moves the point 50,50 to the origin and scales by 1.9, and the
 * box from -95 to 95 is the same square, since 100 times 1.9 is 190. The egg's joint is at y 238,
 * 88 below the centre of the picture, so it rocks near its foot. The three floating shapes use the
 * same sum as their joints, 150, 202 and 254, and both must change together.
 */
const parts: Part[] = [
  { name: 'shadow', on: 'root', art: `<g opacity=".2">${oval(200, 342, 176, 22, '#2b1d14')}</g>` },
  {
    name: 'stone',
    on: 'root',
    art:
      halves('M52 300H348L366 340H34z', '#A89C8E', 200) +
      halves('M78 250H322L336 302H64z', STONE, 200) +
      fill('M78 250H322V260H78z', '#D9D0C4') +
      put(
        oval(0, 6, 13, 10, '#8F8475') +
          [-15, -5, 5, 15].map((x) => dot(x, -8 - (Math.abs(x) < 9 ? 6 : 0), 5, '#8F8475')).join(''),
        200,
        280,
      ) +
      fill('M58 338q-4-22 12-30 6 18 22 20 4 10-2 10zM344 338q6-26-12-34-4 20-20 24-4 10 0 10z', '#86C95F') +
      blossom(74, 322, '#FFFFFF', 0.9) +
      blossom(330, 326, '#FF9FB0', 0.9) +
      blossom(308, 336, '#FFD25A', 0.7),
  },
  {
    name: 'back',
    on: 'root',
    art:
      halves('M60 206Q200 150 340 206L330 246H70z', '#B5803A', 200) +
      straws('M70 206L44 190M92 196L74 172M330 206L358 188M306 194L324 168M140 182L132 160M262 182L272 160', STRAW) +
      leaf(56, 214, -54) +
      leaf(346, 212, 54),
  },
  {
    name: 'warmth',
    on: 'warmth',
    at: [200, 150],
    art: [120, 96, 70].map((r) => `<circle r="${r}" fill="#FFF1B0" opacity=".3"/>`).join(''),
    hidden: true,
  },
  {
    name: 'egg',
    on: 'egg',
    at: [200, 150],
    art: `<g transform="scale(1.9) translate(-50 -50)">${eggs.item3208}</g>`,
    // The screen puts the picture of the egg here.
    box: [-95, -95, 190, 190],
    hidden: true,
  },
  {
    name: 'front',
    on: 'root',
    art:
      halves('M46 204Q200 258 354 204 350 254 306 272H94Q50 254 46 204z', STRAW, 200) +
      straws(
        'M74 230L150 254M110 224L196 262M252 262L330 226M214 244L290 236M150 246L230 268M96 256L140 266',
        '#B5803A',
      ) +
      straws('M60 218L100 244M300 252L344 216M180 250L250 254', '#F6D486') +
      straws('M62 236L34 246M338 236L366 250M120 268L112 284M280 268L292 284', STRAW) +
      blossom(104, 226, '#FF9FB0') +
      blossom(286, 232, '#FFFFFF', 0.9),
  },
  { name: 'guest', on: 'guest', at: [130, 150], art: butterfly, hidden: true },
  ...[0, 1, 2].map(
    (i): Part => ({
      name: `heart${i}`,
      on: `heart${i}`,
      at: [150 + i * 52, 96],
      art: i % 2 ? put(heart, 0, 0, 0, 0.8) : dot(0, 0, 7, gold),
      hidden: true,
    }),
  ),
];

/** The nest for hatching, empty or with an egg. */
export const fuhuachao: Figure = {
  scale: 1.5,
  sharpness: 1.5,
  ground: [200, 340],
  joints: {
    warmth: { at: [200, 150] },
    egg: { at: [200, 238] },
    guest: { at: [130, 150] },
    ...Object.fromEntries([0, 1, 2].map((i) => [`heart${i}`, { at: [150 + i * 52, 96] as const }])),
  },
  parts,
  clips: {
    idle1: [visit(ROUND).map(([time, pose]): Key => [time, { guest: { ...(pose.guest as object), alpha: 1 } }])],
    idle2: [
      kicks.map(
        ([time, pose]): Key => [
          time,
          { egg: { ...(typeof pose.egg === 'number' ? { turn: pose.egg } : (pose.egg as object)), alpha: 1 } },
        ],
      ),
      beat(2, { warmth: { alpha: 0.5 } }, { warmth: { alpha: 1, size: 1.1 } })(ROUND),
      ...[0, 1, 2].map((i) => drift(`heart${i}`, ROUND, { x: (i - 1) * 20, y: -84, size: 1.3 }, i * 0.33)(ROUND)),
    ],
  },
};
