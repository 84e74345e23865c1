import { expect, test } from 'vitest';
import type { Canvas, MiniGame } from './MiniGame';
import { MiniGameScreen } from './MiniGameScreen';

const canvas = { width: 0, height: 0, getContext: () => null } satisfies Canvas;

test.each([
  ['units of the host', { windowWidth: 360, windowHeight: 780, pixelRatio: 3 }, {}, { ratio: 2, top: 80 }],
  ['pixels, without a word of them', { windowWidth: 1080, windowHeight: 2340 }, {}, { ratio: 1, top: 240 }],
  [
    'pixels, and how fine they are',
    { windowWidth: 1080, windowHeight: 2340, pixelRatio: 3 },
    {},
    { ratio: 1, top: 240 },
  ],
  [
    'pixels, on a phone with large letters',
    { windowWidth: 1080, windowHeight: 2340, pixelRatio: 3.5 },
    {},
    { ratio: 1, top: 280 },
  ],
  ['pixels below a notch', { windowWidth: 720, windowHeight: 1560 }, { notch: 90 }, { ratio: 1, top: 202 }],
  [
    'units below the host’s buttons',
    { windowWidth: 360, windowHeight: 640, pixelRatio: 2 },
    { menu: 88 },
    { ratio: 2, top: 88 },
  ],
  ['units on a tablet', { windowWidth: 1024, windowHeight: 1366, pixelRatio: 2 }, { menu: 88 }, { ratio: 2, top: 88 }],
])('a window told in %s', (_, info, { notch, menu }: { notch?: number; menu?: number }, { ratio, top }) => {
  const game = {
    createCanvas: () => canvas,
    getSystemInfoSync: () => info,
    ...(notch && { getNotchHeightSync: () => ({ height: notch }) }),
    ...(menu && { getMenuButtonBoundingClientRect: () => ({ bottom: menu }) }),
  };
  const { windowWidth: width, windowHeight: height } = info;
  expect(new MiniGameScreen(game as unknown as MiniGame).size()).toEqual({ width, height, ratio, top });
});

test('a phone that tells nothing of itself has a window as large as its canvas', () => {
  const game = { createCanvas: () => ({ ...canvas, width: 1080, height: 2340 }), getSystemInfoSync: () => undefined };
  const size = new MiniGameScreen(game as unknown as MiniGame).size();
  expect(size).toEqual({ width: 1080, height: 2340, ratio: 1, top: 240 });
});
