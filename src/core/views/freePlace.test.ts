import { beforeEach, expect, test } from 'vitest';
import { BlockInput, director, Label, Mask, type Node } from '../../engine';
import { box, frames, newScene } from '../../engine/test/scene';
import { freePlace } from './freePlace';

const WANTED = 1560;
const MESSAGE = { width: 300, height: 80 };

let screens: Node;
beforeEach(() => {
  screens = newScene();
});

/** A line of text in the middle of the window, in a box that is higher than it. */
function write(y: number, parent = screens) {
  const node = box(parent, 'text', 340, y - 40, 400, 80);
  node.addComponent(Label, { text: '礼包购买礼包购买', fontSize: 40, overflow: 'clamp' });
}
const whole = (name: string) => box(screens, name, 0, 0, director.width, director.height);

test.each<[string, () => void, number]>([
  ['stands where it is wanted while nothing is to be read there', () => write(1000), 0],
  ['gives way to a title', () => write(WANTED - 20), 60],
  ['passes over lines that are too near to each other', () => [1660, 1560, 1460].forEach((y) => void write(y)), 180],
  [
    'covers what lies behind a popup',
    () => {
      write(WANTED);
      whole('popup').addComponent(BlockInput);
    },
    0,
  ],
  [
    'covers what a list has cut away',
    () => {
      const list = box(screens, 'list', 0, 0, director.width, 1400);
      list.addComponent(Mask);
      write(WANTED, list);
    },
    0,
  ],
])('a message %s', (_, fill, moved) => {
  fill();
  frames(0.1);
  expect(Math.abs(freePlace(screens, MESSAGE, WANTED) - WANTED)).toBe(moved);
});
