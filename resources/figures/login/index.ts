/*
 * Builds the figure of the first screen from two heroes, one who hops and one who raises his
 * sword, and joins them with together into the single clip logIn_cycle. Each hero has a body layer
 * and a face layer of the same length, and each body layer ends on the pose it began with, so the
 * pair can loop without a jump.
 */
import type { Clip, Figure, Layer, Pose } from '../figure';
import { mensHair, womensHair } from '../heroes/hair';
import { hero } from '../heroes/hero';
import { raised as aloft } from '../heroes/poses';
import { SHARPNESS } from '../wear';
import { together } from './together';

/**
 * Length of the loop in seconds. The last key of each layer sits here, which brings both heroes
 * round at the same moment.
 */
const ROUND = 6;

/**
 * One clip starts with this pose and the other with the empty one, so the two do not breathe in
 * step.
 */
const breath: Pose = { body: { y: 3, wide: 1.015, high: 0.98 }, armL: 3, armR: -3, head: { y: 1 } };
/**
 * The head comes after the spread and so replaces the -4 of the shared pose.
 */
const raised: Pose = { ...aloft, head: -6 };
/**
 * The feet get the same height as the body; without it they would stay on the ground.
 */
const up = (height: number): Pose => ({
  body: { y: -height },
  footL: { y: -height, turn: 12 },
  footR: { y: -height, turn: -8 },
  ground: { size: 0.86 },
});

/**
 * Each time adds two keys, so times must rise by more than 0.9: still(0.9) gives keys at 0, 0.9
 * and 1.8.
 */
const still = (...times: number[]): Layer => [
  [0, {}],
  ...times.flatMap(
    (at): Layer => [
      [at, breath],
      [at + 0.9, {}],
    ],
  ),
];

/**
 * Looks must be in order, apart from each other and over before ROUND. Without zuiba the key is
 * left out altogether, not set to undefined.
 */
const face = (...looks: [from: number, to: number, yanjing: string, zuiba?: string][]): Layer => [
  [0, {}],
  ...looks.flatMap(
    ([from, to, yanjing, zuiba]): Layer => [
      [from, { yanjing, ...(zuiba && { zuiba }) }, 'step'],
      [to, {}, 'step'],
    ],
  ),
  [ROUND, {}, 'step'],
];

/** He raises his sword. */
const calls: Clip = [
  [
    ...still(0.9),
    [2.3, { ...breath, armR: 24, weapon: 20 }],
    [2.7, { ...raised, ...up(10) }, 'out'],
    [2.95, raised, 'in'],
    [3.9, { ...raised, chest: -6, head: -8 }],
    [4.4, {}],
    [5.2, breath],
    [ROUND, {}],
  ],
  face([1.3, 1.42, 'shut'], [2.6, 4.1, 'happy', 'grin'], [5, 5.12, 'shut']),
];

/** She hops for joy. */
const cheers: Clip = [
  [
    [0, breath],
    [0.9, {}],
    [1.8, breath],
    [2.7, { body: { y: 8, wide: 1.04, high: 0.95 } }],
    [2.95, { ...up(30), armL: 70, armR: -50, weapon: 20 }, 'out'],
    [3.2, { body: { y: 7, wide: 1.04, high: 0.95 }, armL: 20, armR: -10 }, 'in'],
    [3.45, { ...up(24), armL: 66, armR: -46, weapon: 20 }, 'out'],
    [3.7, { body: { y: 6, wide: 1.04, high: 0.95 } }, 'in'],
    [4.1, {}, 'out'],
    [5, { head: { turn: -4 }, face: { x: -5 } }],
    [ROUND, breath],
  ],
  face([0.5, 0.62, 'shut'], [2.8, 4, 'happy', 'grin'], [5.3, 5.42, 'shut']),
];

/** The two heroes on the first screen. */
export const denglu: Figure = {
  scale: 3,
  sharpness: SHARPNESS * 1.3,
  ...together(
    'logIn_cycle',
    [100, 246],
    [
      { figure: hero(2, womensHair.slice(3), 8), x: -84, clip: cheers },
      { figure: hero(1, mensHair, 6), x: 84, clip: calls },
    ],
  ),
};
