import { beforeEach, expect, test, vi } from 'vitest';
import { director, Node, releaseAsset, Sprite } from '../../engine';
import { host } from '../../host/host';
import { hush } from '../../host/test/hush';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { Utils } from './Utils';

const { files, resources } = host as TestHost;
const utils = Utils.share();

beforeEach(() => {
  vi.restoreAllMocks();
  hush();
  vi.spyOn(resources, 'picture').mockImplementation(async () => ({ width: 20, height: 10 }));
  files.clear();
  director.run(new Node());
  for (const atlas of ['item', 'exchange']) releaseAsset('atlas', `texture/${atlas}`);
});

test.each([
  [9_999_999, '9999999'],
  [10_000_999, '10000K'],
  [98_765_432, '98765K'],
  [4321.5, '4321.5'],
  [1234.56789, '1234.5679'],
])('%d is written %s', (value, text) => {
  expect(utils.formatnumberthousands(value)).toBe(text);
});

test('a whole number loses its fraction', () => {
  expect(utils.formatnumberthousands(4321.9, true)).toBe('4321');
});

test.each([
  [7_654_321, 0, '7,654,321'],
  [4321.5, 0, '4,321.50'],
  [4321.567, 0, '4,321.56'],
  [4321.567, 2, '4,321.57'],
  [4321.5, 1, '4,321.50'],
  [0.999, 0, '0.99'],
  [-4321, 0, '(4,321)'],
  [0, 0, '0'],
  [0, 2, '0.00'],
  [Number.NaN, 0, '0.00'],
  [1e30, 0, '0.00'],
])('%d with %d decimals is written %s', (value, decimals, text) => {
  expect(utils.numberUnitConverter(value, decimals)).toBe(text);
});

test('without digits a number is rounded to three', () => {
  expect([utils.fixedFloat(1.23456), utils.fixedFloat(1.23456, 0), utils.fixedFloat(1.23456, 1)]).toEqual([
    1.235, 1.235, 1.2,
  ]);
});

test.each([
  ['item1001', 'texture/item'],
  ['castle_item', 'texture/item'],
  ['skill3', 'texture/icon'],
  ['exch_2', 'texture/exchange'],
  ['062', 'texture/texture2'],
])('the picture %s comes from %s', async (name, atlas) => {
  files.set(
    `${atlas}.json`,
    JSON.stringify({ frames: { [name]: { frame: { x: 0, y: 0, w: 1, h: 1 } } }, meta: { image: 'all.png' } }),
  );
  const node = director.scene!.addChild(new Node());
  const sprite = node.addComponent(Sprite);
  utils.changeTextureByImage(node, name);
  await play(0.1);
  expect(sprite.frame?.name).toBe(name);
});

test('a picture whose atlas does not load leaves the empty one', async () => {
  files.set('texture/exchange.json', 'cut off');
  const node = director.scene!.addChild(new Node());
  const sprite = node.addComponent(Sprite);
  utils.changeTextureByImage(node, 'exch_9');
  await play(0.1);
  expect(sprite.frame?.name).toBe('texture/none');
});

test('a background covers the window, and a popup grows to its size', async () => {
  const node = director.scene!.addChild(new Node());
  node.setSize(director.width / 2, director.height * 2);
  utils.scaleImageByFitWindow(node);
  expect(node.scale).toBe(2);
  utils.addOpenAction(node);
  expect(node.scale).toBe(0);
  await play(0.8);
  expect(node.scale).toBeGreaterThan(1);
  await play(0.4);
  expect(node.scale).toBe(1);
});

test('a batch loads again only what did not come, three times in all', async () => {
  const tries: string[] = [];
  vi.spyOn(resources, 'text').mockImplementation(async (path) => {
    tries.push(path);
    if (path === 'good.json' || (path === 'slow.json' && tries.filter((other) => other === path).length > 1))
      return '{}';
    throw new Error('away');
  });
  const done = vi.fn();
  utils.loaderHelper(
    ['good', 'slow', 'bad'].map((url) => ({ url, type: 'json' })),
    done,
  );
  await play(0.2);
  expect(tries).toEqual(['good.json', 'slow.json', 'bad.json', 'slow.json', 'bad.json', 'bad.json']);
  expect(done).toHaveBeenCalledOnce();
});
