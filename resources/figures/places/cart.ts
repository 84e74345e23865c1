/*
 * Builds one figure out of a cart and chest drawn here and the deer taken from the pets. The
 * deer's parts and its joints, with both the at and the to of a joint, are moved by the same 150
 * to the right, because art and joints would come apart if just one of them moved. The deer keeps
 * its joint names, so the clips below can pose its head, feet and body beside the cart's wheels,
 * bed and lid. Its joints are spread in after the cart's own, so a deer joint with an equal name
 * would replace the cart's.
 */
import type { Figure, Layer, Part, Pose } from '../figure';
import { beat } from '../motion';
import { dot, halves, line, oval, put } from '../paint';
import { figures as pets } from '../pets';
import { darkIron, darkWood, gold, wood } from '../wear/colours';

/**
 * The pets table has to hold an entry under this name: the exclamation mark quiets the type check
 * and tests nothing at run time, and the parts and joints of the deer are read as soon as this
 * module loads.
 */
const deer = pets.deer!;
/**
 * Drawn around 0,0 so that the same art serves both wheels and turns about its hub. Four lines
 * across the full width, 45 degrees apart, make eight spokes, and the gold hub comes last to cover
 * their crossing. The spokes look the same after each 45 degrees, so the half turn in the run clip
 * ends on the picture it began with.
 */
const wheel =
  dot(0, 0, 27, darkWood) +
  dot(0, 0, 20, wood) +
  [0, 45, 90, 135].map((turn) => put(line('M0-20V20', darkWood, 5), 0, 0, turn)).join('') +
  dot(0, 0, 7, gold);

/** The deer pulls; it is drawn in front of the shafts. */
const drawn: Part[] = deer.parts
  .filter(({ name }) => name !== 'puff' && name !== 'ground')
  .map(({ at: [x, y] = [0, 0], ...part }) => ({ ...part, at: [x + 150, y] }));

/**
 * One full stride in the given time, written for the joints footL, footR and body of the deer.
 * With 0.5 the keys fall at 0, 0.25 and 0.5, which fills the same half second as the wheels in the
 * run clip.
 */
const trot = (seconds: number): Layer => {
  const half = seconds / 2;
  // The sign of way picks the leading foot. With 1, footL goes 14 forward on the ground, while
  // footR goes 14 back and is lifted by 6, since a smaller y is higher. With -1 the feet change
  // roles and the body leans 3 degrees the other way.
  const side = (way: number): Pose => ({
    footL: { x: 14 * way, y: way < 0 ? -6 : 0 },
    footR: { x: -14 * way, y: way > 0 ? -6 : 0 },
    body: { turn: 3 * way },
  });
  // The last pose repeats the first, so the stride can start over without a jump.
  return [
    [0, side(1)],
    [half, side(-1)],
    [seconds, side(1)],
  ];
};
/**
 * Keeps lid, coins and shine in step. An open of 0 means shut: the coins sink by 10, behind the
 * bed and lid that are painted after them. Another value is the turn of the lid in degrees and
 * lifts the coins by 4. So lid(-74, 0.7) swings the right end up about the hinge on the left and
 * shows the shine at 0.7, and lid(0, 0) puts it all away.
 */
const lid = (open: number, gleam: number): Pose => ({
  lid: open,
  gold: { y: open ? -4 : 10 },
  shine: { alpha: gleam },
});

/** The cart that gathers what is won on the road: a deer before it and a chest upon it. */
export const cart: Figure = {
  scale: 1,
  sharpness: 1,
  ground: [130, 246],
  joints: {
    bed: { at: [60, 220] },
    wheelL: { at: [24, 222] },
    wheelR: { at: [100, 222] },
    gold: { at: [62, 150], on: 'bed' },
    lid: { at: [22, 146], on: 'bed' },
    shine: { at: [62, 140], on: 'bed' },
    ...Object.fromEntries(
      Object.entries(deer.joints).map(([name, { at, to, ...joint }]) => [
        name,
        { ...joint, at: [at[0] + 150, at[1]], ...(to && { to: [to[0] + 150, to[1]] }) },
      ]),
    ),
  },
  parts: [
    { name: 'ground', on: 'go', art: `<g opacity=".2">${oval(150, 247, 150, 13, '#2b1d14')}</g>` },
    {
      name: 'shine',
      on: 'shine',
      at: [62, 140],
      art: [-60, -30, 0, 30, 60]
        .map((turn) => put(halves('M-6-16L-12-70H12L6-16z', '#FFE9A0', 999), 0, 0, turn))
        .join(''),
      hidden: true,
      glows: true,
    },
    {
      name: 'gold',
      on: 'gold',
      at: [62, 150],
      art: dot(-22, 0, 12, gold) + dot(0, -6, 14, '#FFDD7A') + dot(20, 0, 12, gold) + dot(8, 2, 9, '#E0A13A'),
    },
    {
      name: 'bed',
      on: 'bed',
      art:
        line('M96 206H250', darkWood, 8) +
        halves('M20 148H106V200H20z', '#B5743F', 62) +
        halves('M16 144H110V158H16z', gold, 62) +
        halves('M26 148H36V200H26zM90 148H100V200H90z', gold, 62) +
        halves('M50 152H74V174H50z', gold, 62) +
        dot(62, 162, 4, darkIron) +
        halves('M-8 200H134V216H-8z', wood, 62),
    },
    {
      name: 'lid',
      on: 'lid',
      at: [22, 146],
      art:
        halves('M-6 0V-12Q-4-34 20-34H64Q88-34 90-12V0z', '#C98347', 42) +
        halves('M-6-8H90V2H-6z', gold, 42) +
        halves('M4-2V-26Q8-32 14-33V-2zM70-2V-33Q78-32 80-26V-2z', gold, 42),
    },
    { name: 'wheelL', on: 'wheelL', at: [24, 222], art: wheel },
    { name: 'wheelR', on: 'wheelR', at: [100, 222], art: wheel },
    ...drawn,
  ],
  clips: {
    run: [
      trot(0.5),
      [
        [0, {}],
        [0.5, { wheelL: 180, wheelR: 180 }, 'linear'],
      ],
      beat(0.25, {}, { bed: { y: -3, turn: 1 } })(0.5),
    ],
    idle_close: [
      [
        [0, {}],
        [1, { head: 3, bed: { y: 1 } }],
        [2, {}],
      ],
    ],
    idle_open: [
      [
        [0, lid(0, 0)],
        [0.25, lid(-74, 0.7), 'back'],
        [1.4, lid(-68, 0.8)],
        [1.7, lid(0, 0), 'in'],
      ],
      [
        [0, {}],
        [0.8, { head: -6 }],
        [1.7, {}],
      ],
    ],
  },
};
