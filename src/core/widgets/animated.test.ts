import { beforeEach, expect, test, vi } from 'vitest';
import { director, Label, Node, runAction } from '../../engine';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { i18n } from '../texts/i18n';
import { NumberRolling } from './NumberRolling';
import { ResourceAction } from './ResourceAction';
import { ScrollNumber } from './ScrollNumber';

let node: Node;
let label: Label;
const FRAME = 1 / 60;

beforeEach(() => {
  i18n.curLang = 'zh';
  i18n.languages = { zh: { TID_SHORT_WAN_1: '%d亿', TID_SHORT_WAN_2: '%d万' } };
  director.run(new Node());
  node = director.scene!.addChild(new Node());
  label = node.addComponent(Label);
});

test('a number runs up ever more slowly, and ends on its target within a second', () => {
  const rolling = new NumberRolling(node);
  rolling.start(1000, 0);
  expect(label.text).toBe('0');
  rolling.update(FRAME);
  expect(label.text).toBe('17');
  for (let frame = 1; frame < 59; frame++) rolling.update(FRAME);
  expect(Number(label.text)).toBeLessThan(1000);
  for (let frame = 0; frame < 3; frame++) rolling.update(FRAME);
  expect(label.text).toBe('1000');
});

test('downwards it jumps', () => {
  const rolling = new NumberRolling(node);
  rolling.start(10, 500);
  rolling.update(FRAME);
  expect(label.text).toBe('10');
});

test.each([
  [0, '0'],
  [9999, '9999'],
  [10_000, '1万'],
  [250_000_000, '2亿'],
])('%d is short for %s', (value, text) => {
  new NumberRolling(node, true).setContent(value);
  expect(label.text).toBe(text);
});

test('the six digits stop on their number, the left one last', async () => {
  const columns = [1, 2, 3, 4, 5, 6].map((index) => {
    const column = node.addChild(new Node(`node${index}`));
    for (const [name, y] of [
      ['num1', 20],
      ['num2', 100],
    ] as const) {
      const digit = column.addChild(new Node(name));
      digit.y = y;
      digit.addComponent(Label);
    }
    return column;
  });
  const shown = () =>
    columns.map((column) => column.children.find(({ y }) => y === 20)?.getComponent(Label)?.text).join('');
  (host as TestHost).files.set('sound/shuzigundong.mp3', '');
  const done = vi.fn();
  node.addComponent(ScrollNumber).setNumber(42, done);
  await play(5.5);
  expect(done).not.toHaveBeenCalled();
  await play(1);
  expect(done).toHaveBeenCalledOnce();
  expect(shown()).toBe('000042');
});

test.each([
  ['to the right', 1, { x: 100, y: 0 }, -1],
  ['to the left', -1, { x: 100, y: 0 }, 1],
  ['nowhere', 1, { x: 0, y: 0 }, 0],
])('an icon that bows %s arrives exactly', async (_, side, to, above) => {
  const done = vi.fn();
  runAction(node, ResourceAction.share().bezierAction({ x: 0, y: 0 }, to, 1, side, 0.3, done));
  await play(0.5);
  expect(Math.sign(node.y)).toBe(above);
  await play(0.6);
  expect(node.position).toEqual(to);
  expect(done).toHaveBeenCalledOnce();
});

test('so many icons fly as the amount is worth', () => {
  expect([undefined, 50, 101, 5000].map((amount) => ResourceAction.share().resIconNum(amount))).toEqual([1, 1, 2, 15]);
});

test('a number beats while it runs, and stands still on its target', async () => {
  const rolling = new NumberRolling(node);
  rolling.setScalable(true);
  rolling.start(1000, 0);
  await play(0.1);
  expect(node.scale).toBeGreaterThan(1);
  rolling.update(1);
  expect([label.text, node.scale]).toEqual(['1000', 1]);
});
