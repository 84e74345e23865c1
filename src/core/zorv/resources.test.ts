import { beforeEach, expect, test, vi } from 'vitest';
import { assetsInMemory, director, Node, Sprite } from '../../engine';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { loadResource } from './load';
import { loadURLAvatar, useOwnFigure } from './pictures';
import { loadSpriteFrameAnimation, releaseNodeResource, releaseSpriteAtlas } from './resources';

const { resources } = host as TestHost;
const PORTRAIT = 'https://pictures.test/players/12345.png';

const newPicture = () => {
  const node = director.scene!.addChild(new Node());
  return [node, node.addComponent(Sprite)] as const;
};

beforeEach(() => {
  vi.restoreAllMocks();
  director.run(new Node());
  useOwnFigure(() => 2);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(resources, 'picture').mockImplementation(async () => ({ width: 20, height: 10 }));
  vi.spyOn(host, 'remotePicture').mockImplementation(async () => ({ width: 20, height: 10 }));
});

test.each([
  [3, 3],
  [0, 1],
])('with %d tries a missing table is read %d times, and reported once', async (tries, reads) => {
  const read = vi.spyOn(resources, 'text').mockRejectedValue(new Error('away'));
  const callback = vi.fn();
  loadResource('data/none', 'json', tries, callback);
  await play(0.1);
  expect(read).toHaveBeenCalledTimes(reads);
  expect(callback).toHaveBeenCalledExactlyOnceWith(null);
  expect(console.error).toHaveBeenCalledOnce();
});

test.each([
  [9, 2, 'heads/4'],
  [-1, 2, 'heads/6'],
  [-1, 1, 'heads/3'],
  [6, 1, 'heads/1'],
])('user %d has, for figure %d, the head %s', async (user, figure, head) => {
  useOwnFigure(() => figure);
  const [node, sprite] = newPicture();
  loadURLAvatar(node, 'x'.repeat(30), 80, 80, user);
  await play(0.1);
  expect(sprite.frame?.name).toBe(head);
});

test('a portrait from elsewhere takes its size, and leaves memory when nobody shows it any more', async () => {
  const [node, sprite] = newPicture();
  loadURLAvatar(node, PORTRAIT, 80, 90);
  await play(0.1);
  expect(sprite.frame).not.toBeNull();
  expect([node.width, node.height]).toEqual([80, 90]);
  node.destroy();
  expect(assetsInMemory().join()).not.toContain(PORTRAIT);
});

test.each([
  ['an unsafe address', PORTRAIT.replace('https', 'http'), 0],
  ['a portrait that is gone', PORTRAIT, 1],
])('%s leaves the player his built-in head, and not that of the last one', async (_, address, asked) => {
  vi.spyOn(host, 'remotePicture').mockRejectedValue(new Error('gone'));
  const [node, sprite] = newPicture();
  loadURLAvatar(node, '', 80, 80, 6);
  await play(0.1);
  loadURLAvatar(node, address, 80, 80, 9);
  await play(0.1);
  expect([sprite.frame?.name, vi.mocked(host.remotePicture).mock.calls.length]).toEqual(['heads/4', asked]);
});

test('a late picture touches neither a destroyed node nor one that shows another player by now', async () => {
  const [gone] = newPicture();
  const [node, sprite] = newPicture();
  let arrive = () => {};
  vi.spyOn(host, 'remotePicture').mockImplementation(
    () =>
      new Promise((resolve) => {
        arrive = () => resolve({ width: 1, height: 1 });
      }),
  );
  for (const each of [gone, node]) loadURLAvatar(each, PORTRAIT, 80, 80);
  loadURLAvatar(node, '', 0, 0, 9);
  gone.destroy();
  queueMicrotask(() => arrive());
  await play(0.1);
  expect(sprite.frame?.name).toBe('heads/4');
  expect(gone.width).toBe(0);
});

test('the pictures of an atlas play one after the other, as often as asked', async () => {
  const frame = { frame: { x: 0, y: 0, w: 1, h: 1 } };
  (host as TestHost).files.set(
    'texture/spark.json',
    JSON.stringify({ frames: { a: frame, b: frame }, meta: { image: 'spark.png' } }),
  );
  const finished = vi.fn();
  let shown = () => '';
  loadSpriteFrameAnimation(
    'texture/spark',
    director.scene!,
    2,
    (node) => {
      shown = () => node!.getComponent(Sprite)!.frame!.name;
    },
    finished,
  );
  await play(0.3);
  expect(shown()).toBe('a');
  await play(0.5);
  expect(shown()).toBe('b');
  await play(1);
  expect(finished).not.toHaveBeenCalled();
  await play(0.5);
  expect(finished).toHaveBeenCalledOnce();
});

test('an animation that comes for a node that is gone says so', async () => {
  const parent = new Node();
  const created = vi.fn();
  loadSpriteFrameAnimation('texture/spark', parent, 0, created);
  parent.destroy();
  await play(0.1);
  expect(created).toHaveBeenCalledExactlyOnceWith();
});

test('the picture that a node shows is given back alone, an atlas with all of its pictures', async () => {
  const memory = () => assetsInMemory().filter((name) => /spark|door/.test(name));
  const [node, sprite] = newPicture();
  loadResource('pictures/door', 'frame', 1, (frame) => {
    sprite.frame = frame;
  });
  loadResource('texture/spark', 'atlas', 1, () => {});
  await play(0.1);
  expect(memory().sort()).toEqual(['atlas:texture/spark', 'frame:pictures/door', 'frame:texture/spark']);
  releaseNodeResource(node);
  node.destroy();
  expect(memory()).not.toContain('frame:pictures/door');
  for (const path of ['texture/spark', 'texture/nobody']) releaseSpriteAtlas(path);
  expect(memory()).toEqual([]);
});
