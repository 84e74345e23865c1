import type { Layer, Pose } from '../figure';
import { during } from '../motion';

// What many clips of the heroes share

export const crouch: Pose = { body: { y: 9, wide: 1.06, high: 0.93 }, chest: 4, head: { y: 2 } };

/** In the air, the legs drawn up. */
export const leap = (height: number): Pose => ({
  body: { y: -height },
  footL: { x: -8, y: 8 - height, turn: 24 },
  footR: { x: 6, y: 4 - height, turn: -14 },
  ground: { size: 0.8 },
});

/** The weapon high over the head, ready to come down. */
export const windUp: Pose = {
  armR: { turn: -150, x: 12, y: -24 },
  weapon: 148,
  chest: -9,
  head: 4,
  armL: 24,
  face: { x: 2 },
};

/** The blade in the enemy. */
export const strike: Pose = { armR: -72, weapon: 172, chest: 17, head: -8, armL: 40, face: { x: 5 } };

export const followThrough: Pose = { armR: -46, weapon: 150, chest: 20, head: -6, armL: 34, face: { x: 4 } };

/** A step forward with the front foot. */
export const lunge: Pose = { footR: { x: 20 }, footL: { x: -16, turn: 16 } };

export const at = (x: number): Pose => ({ go: { x } });

/** The weapon held up to the sky. */
export const raised: Pose = { armR: { turn: -152, x: 10, y: -24 }, weapon: 140, armL: 16, chest: -4, head: -4 };

/** With the pick in place of weapon and shield. */
export const carrying: Pose = { weapon: { alpha: 0 }, shield: { alpha: 0 } };

/** A fierce face during a blow. */
export const fierce = (from: number, to: number, end: number): Layer => [
  [0, {}],
  [from, { yanjing: 'fierce' }, 'step'],
  [(from + to) / 2, { yanjing: 'fierce', zuiba: 'shout' }, 'step'],
  [to, {}, 'step'],
  [end, {}, 'step'],
];

export const blink = (time: number, end: number) => during({ yanjing: 'shut' }, time, time + 0.12, end);

/** A face that is held from one moment to another. */
export const face = (yanjing: string, zuiba: string, from: number, to: number, end: number) =>
  during({ yanjing, zuiba }, from, to, end);

/** A soft light around the hero. */
export const glowing = (from: number, to: number, end: number): Layer => [
  [0, {}],
  [from, { aura: { alpha: 0, size: 0.7 } }, 'step'],
  [(from + to) / 2, { aura: { alpha: 0.8 } }, 'out'],
  [to, { aura: { alpha: 0, size: 1.2 } }, 'in'],
  [end, {}, 'step'],
];
