import { beforeEach, expect, test } from 'vitest';
import { Animation, director, Label, Node } from '../engine';
import { play } from '../host/test/play';
import { EffectSystem } from './EffectSystem';

const system = EffectSystem.share();
const here = { x: 10, y: 20 };
let stage: Node;

beforeEach(() => {
  director.run(new Node('Scene'));
  stage = director.scene!.addChild(new Node('stage'));
});

test('a number leaps, rises and fades, and its node can be used again after 2.1 seconds', async () => {
  const gone: boolean[] = [];
  const input = { time: 0.3, p: { x: 10, y: 300 }, callback: () => gone.push(true) };
  const effect = system.allocSfx(stage, here, 28, 8, input);
  const { node } = effect.source!;
  node.getComponent(Label)!.text = '1234';
  node.scale = 0.3;
  await play(0.3);
  expect([Math.round(node.x), Math.round(node.y), node.scale]).toEqual([20, 320, 0.5]);
  await play(1.7);
  expect([node.parent, gone]).toEqual([stage, []]);
  await play(0.15);
  expect([effect.source, node.parent, gone]).toEqual([null, null, [true]]);
  const next = system.allocSfx(stage, here, 28);
  expect([next.source!.node, node.opacity]).toEqual([node, 255]);
});

test('an effect that is freed twice is handed out once', () => {
  const [one, other] = [system.allocSfx(stage, here, 30), system.allocSfx(stage, here, 30)];
  const [first, second] = [one.source!.node, other.source!.node];
  for (const effect of [one, other, one, other]) system.freeSfx(effect);
  const next = [1, 2, 3].map(() => system.allocSfx(stage, here, 30).source!.node);
  expect(next.slice(0, 2)).toEqual([second, first]);
  expect(new Set(next).size).toBe(3);
});

test('a flash ends with its clip, and a cloud stays until its owner frees it', async () => {
  const flash = system.allocSfx(stage, here, 38);
  const cloud = system.allocSfx(stage, here, 31);
  await play(0.2);
  expect(flash.source!.node.getComponent(Animation)!.isPlaying()).toBe(true);
  await play(0.4);
  expect(flash.source).toBeNull();
  await play(20);
  expect(cloud.source!.node.parent).toBe(stage);
  system.freeSfx(cloud);
  expect(stage.children).toEqual([]);
});

test('a clip that is loaded after the end of its effect does not play', async () => {
  const effect = system.allocSfx(stage, here, 39);
  const { node } = effect.source!;
  system.freeSfx(effect);
  await play(0.1);
  expect([node.parent, node.getComponent(Animation)!.isPlaying()]).toEqual([null, false]);
});

test('an effect ends when its parent is destroyed, and its node is not used again', () => {
  const effect = system.allocSfx(stage, here, 40);
  const { node } = effect.source!;
  stage.destroy();
  system.freeSfx(effect);
  stage = director.scene!.addChild(new Node('stage'));
  expect(system.allocSfx(stage, here, 40).source!.node).not.toBe(node);
});

test.each([
  ['where there is no picture', () => system.allocSfx(null, here, 38, 8)],
  ['for an unknown id', () => system.allocSfx(stage, here, 999)],
])('shows nothing %s', (_, ask) => {
  const effect = ask();
  system.setSfxPosition(effect, here);
  system.freeSfx(effect);
  expect([effect.source, stage.children]).toEqual([null, []]);
});
