import { DOMAdapter } from 'pixi.js';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { director } from '../director';
import type { Node } from '../node';
import { box, frames, newScene } from '../test/scene';
import { Label } from '../widgets';
import { lettersCame } from './lettersCame';

const canvases = vi.spyOn(DOMAdapter.get(), 'createCanvas');
/** How many texts were painted since the last call. */
const painted = () => {
  frames(1 / 60);
  return canvases.mock.calls.splice(0).filter(([width = 1]) => width > 1).length;
};

let scene: Node;
const say = (text: string) => box(scene, 'label', 0, 0, 0, 0).addComponent(Label, { text });

beforeEach(() => {
  scene = newScene();
  director.resize({ pixels: 2 });
  lettersCame('你好再见甲乙长高');
  canvases.mockClear();
});
afterAll(() => director.resize({ pixels: 0 }));

it('paints equal texts once, and again only when something about them differs', () => {
  const [one, two] = [say('你好'), say('你好')];
  expect(painted()).toBe(1);
  one.node.x = 50;
  one.node.opacity = 100;
  one.text = '你好';
  expect(painted()).toBe(0);
  one.text = '再见';
  two.node.color = 0xff0000;
  expect(painted()).toBe(2);
  one.text = '你好';
  two.node.active = false;
  two.node.active = true;
  expect(painted()).toBe(0);
});

it('paints visible texts anew after a change of the screen, and when their letters have loaded', () => {
  say('甲');
  const hidden = say('乙');
  hidden.node.active = false;
  expect(painted()).toBe(1);
  director.resize({ pixels: 3 });
  expect(painted()).toBe(1);
  lettersCame('乙丙');
  expect(painted()).toBe(0);
  lettersCame('甲');
  expect(painted()).toBe(1);
  hidden.node.active = true;
  expect(painted()).toBe(1);
});

it('paints a long text in parts that every phone takes', () => {
  say('长'.repeat(100));
  say('高\n'.repeat(100));
  frames(1 / 60);
  const sizes = canvases.mock.calls.map(([width = 0, height = 0]) => [width, height]);
  // One is 8000 pixels wide, the other 10,000 high.
  expect(sizes).toHaveLength(4 + 5);
  expect(Math.max(...sizes.flat())).toBeLessThanOrEqual(2048);
});
