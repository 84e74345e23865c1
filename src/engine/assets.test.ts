import { ImageSource } from 'pixi.js';
import { beforeEach, expect, it, vi } from 'vitest';
import { host } from '../host/host';
import type { TestHost } from '../host/test/TestHost';
import { assetsInMemory, assetsSettled, holdAsset, loadAsset, loadedAsset, releaseAsset } from './assets';
import { Node } from './node';
import { newScene } from './test/scene';
import { Sprite } from './widgets';

const { files, resources } = host as TestHost;
const square = (x: number) => ({ frame: { x, y: 0, w: 10, h: 10 } });

beforeEach(() => {
  files.clear();
  files.set('a/sheet.json', JSON.stringify({ frames: { one: square(0), two: square(10) }, meta: { image: 's.png' } }));
  vi.spyOn(resources, 'picture').mockImplementation(async () => ({ width: 20, height: 10 }));
});

/** Loads an asset, and returns what the callback was given. */
const load = async (type: 'atlas' | 'frame' | 'json', path: string) => {
  const callback = vi.fn();
  loadAsset(type, path, callback);
  expect(callback).not.toHaveBeenCalled();
  await assetsSettled();
  await Promise.resolve();
  expect(callback).toHaveBeenCalledTimes(1);
  return callback.mock.calls[0]! as [Error | null, unknown];
};
const atlasInMemory = () => assetsInMemory().includes('atlas:a/sheet');

it('reads an asset once, calls back later, and reads again after a failure', async () => {
  const read = vi.spyOn(resources, 'text');
  const [error] = await load('json', 'late');
  expect(error).toBeInstanceOf(Error);
  expect(loadedAsset('json', 'late')).toBeNull();
  files.set('late.json', '{"a": 1}');
  expect(await load('json', 'late')).toEqual([null, { a: 1 }]);
  expect(await load('json', 'late')).toEqual([null, { a: 1 }]);
  expect(read).toHaveBeenCalledTimes(2);
  releaseAsset('json', 'late');
  expect(loadedAsset('json', 'late')).toBeNull();
});

it('keeps a released picture for as long as someone shows it', async () => {
  await load('frame', 'a/sheet#two');
  const frame = loadedAsset('frame', 'a/sheet#two')!;
  expect([frame.name, frame.width]).toEqual(['two', 10]);
  const [shown, pooled] = [newScene().addChild(new Node()), new Node()];
  for (const node of [shown, pooled]) node.addComponent(Sprite, { frame });
  releaseAsset('frame', 'a/sheet#two', true);
  expect(atlasInMemory()).toBe(true);

  shown.destroy();
  expect(atlasInMemory()).toBe(true);
  pooled.getComponent(Sprite)!.frame = null;
  expect(atlasInMemory()).toBe(false);
});

it('frees the pictures of a screen that is taken off with clean-up, and loads them again when it returns', async () => {
  const scene = newScene();
  await load('atlas', 'a/sheet');
  const node = scene.addChild(new Node());
  const sprite = node.addComponent(Sprite, { frame: loadedAsset('atlas', 'a/sheet')!.frame('one') });
  node.removeFromParent();
  scene.addChild(node);
  releaseAsset('atlas', 'a/sheet');
  expect(atlasInMemory()).toBe(true);
  node.removeFromParent();
  expect(atlasInMemory()).toBe(false);
  expect(sprite.frame?.name).toBe('one');
});

it('drops an asset that was released while it was loading', async () => {
  const arrived = vi.fn();
  loadAsset('atlas', 'a/sheet', arrived);
  releaseAsset('atlas', 'a/sheet');
  await assetsSettled();
  await Promise.resolve();
  expect(arrived).toHaveBeenCalledWith(null, expect.anything());
  expect(atlasInMemory()).toBe(false);
});

it('releases all that an asset needs, except what is to be kept', async () => {
  await load('frame', 'a/sheet#one');
  await load('atlas', 'a/sheet');
  releaseAsset('frame', 'a/sheet#one', true, ['a/sheet']);
  expect(assetsInMemory()).toEqual(['atlas:a/sheet', 'frame:a/s']);
  const release = holdAsset('atlas', 'a/sheet');
  releaseAsset('atlas', 'a/sheet');
  release();
  release();
  expect(assetsInMemory()).toEqual([]);
});

it('keeps one picture for all atlases that lie on it, until the last one goes', async () => {
  const unload = vi.spyOn(ImageSource.prototype, 'unload');
  files.set('a/other.json', files.get('a/sheet.json')!);
  for (const atlas of ['a/sheet', 'a/other']) await load('atlas', atlas);
  const [source, other] = ['a/sheet', 'a/other'].map(
    (atlas) => loadedAsset('atlas', atlas)!.frame('one')!.texture.source,
  );
  expect(other).toBe(source);
  releaseAsset('atlas', 'a/sheet');
  expect(unload).not.toHaveBeenCalled();
  releaseAsset('atlas', 'a/other');
  expect(unload).toHaveBeenCalledTimes(1);
});
