import type { RegionAttachment } from '@esotericsoftware/spine-pixi-v8';
import { createCanvas } from '@napi-rs/canvas';
import { Texture } from 'pixi.js';
import { beforeEach, expect, it } from 'vitest';
import { host } from '../host/host';
import { play } from '../host/test/play';
import type { TestHost } from '../host/test/TestHost';
import { assetsInMemory, director, loadAsset, Node, releaseAsset, Skeleton, type SkeletonSource } from '.';
import { SpriteFrame } from './frames';
import { newScene } from './test/scene';

/** A stick with a flag on its top: it waves for a second, and strikes after 0.2 of 0.5 seconds. */
const STICK = {
  skeleton: { spine: '4.3' },
  bones: [{ name: 'root' }, { name: 'top', parent: 'root', x: 10, y: 100 }],
  slots: [{ name: 'flag', bone: 'top', attachment: 'flag' }],
  skins: [
    { name: 'default', attachments: { flag: { flag: { path: 'red', width: 20, height: 10 } } } },
    { name: 'blue', attachments: { flag: { flag: { path: 'blue', width: 20, height: 10 } } } },
    { name: 'plain', attachments: { flag: { flag: { path: 'red', width: 20, height: 10 } } } },
  ],
  events: { hit: {} },
  animations: {
    wave: { bones: { top: { rotate: [{ time: 0 }, { time: 1, value: 90 }] } } },
    strike: {
      bones: { top: { translate: [{ time: 0 }, { time: 0.5, x: 50 }] } },
      events: [{ time: 0.2, name: 'hit' }],
    },
  },
};
const ATLAS = 'stick.png\nsize: 32, 32\nred\nbounds: 0, 0, 20, 10\nblue\nbounds: 0, 16, 20, 10\n';

let source: SkeletonSource;
let stick: Skeleton;
let heard: string[];

beforeEach(async () => {
  const { files } = host as TestHost;
  files.set('test/stick.json', JSON.stringify(STICK));
  files.set('test/stick.atlas', ATLAS);
  files.set('test/stick.png', createCanvas(32, 32).toBuffer('image/png'));
  loadAsset('skeleton', 'test/stick', (_, asset) => {
    source = asset!;
  });
  await play();
  newScene();
  stick = stand(source);
  heard = [];
  stick.onEvent = (event, animation, track) => heard.push(`${event} of ${animation} on ${track}`);
  stick.onComplete = (animation, track) => heard.push(`${animation} ended on ${track}`);
});

const stand = (figure: SkeletonSource) =>
  director.scene!.addChild(new Node('stick')).addComponent(Skeleton, { source: figure });

it('calls back for events and ends in the order of their times', async () => {
  stick.setAnimation(0, 'wave', true);
  stick.setAnimation(1, 'strike', false);
  await play(1.1);
  expect(heard).toEqual(['hit of strike on 1', 'strike ended on 1', 'wave ended on 0']);
  await play(1);
  expect(heard.slice(3)).toEqual(['wave ended on 0']);
});

it('goes on at once after hours out of sight, and ends in the pose of its last animation', async () => {
  stick.setAnimation(0, 'strike', false);
  await play(1);
  expect(stick.bonePosition('top')!.x).toBeCloseTo(60);
  stick.node.hidden = true;
  for (let i = 0; i < 20_000; i++) {
    stick.setAnimation(0, i % 2 ? 'strike' : 'wave', true);
    stick.setAnimation(1, 'wave', false);
    stick.clearTrack(1);
  }
  stick.setAnimation(0, 'wave', true);
  stick.node.hidden = false;
  await play(0.05);
  const { x } = stick.bonePosition('top')!;
  expect(x).toBeGreaterThan(10);
  expect(x).toBeLessThan(60);
  await play(0.2);
  expect(stick.bonePosition('top')!.x).toBeCloseTo(10);
});

it('plays the next animation once the present round is over', async () => {
  stick.setAnimation(0, 'wave', true);
  await play(0.5);
  stick.addAnimation(0, 'strike', false);
  await play(0.4);
  expect(stick.playing(0)).toBe('wave');
  await play(0.2);
  expect([stick.playing(0), heard]).toEqual(['strike', ['wave ended on 0']]);
});

it('stands still out of sight, and goes on from there', async () => {
  stick.setAnimation(0, 'wave', true);
  await play(0.5);
  director.scene!.hidden = true;
  await play(2);
  expect(heard).toEqual([]);
  director.scene!.hidden = false;
  await play(0.6);
  expect(heard).toEqual(['wave ended on 0']);
});

it('does not call back for an animation that has been replaced', async () => {
  stick.setAnimation(0, 'strike', false);
  stick.onEvent = () => stick.setAnimation(0, 'wave', true);
  director.step(0.6);
  await play(0.6);
  expect(heard).toEqual([]);
});

it('forgets what a cleared track did to the pose', async () => {
  stick.setAnimation(0, 'wave', true);
  stick.setAnimation(1, 'strike', false);
  await play(0.5);
  expect(stick.bonePosition('top')!.x).toBeCloseTo(60, 0);
  stick.clearTrack(1);
  expect(stick.playing(1)).toBeNull();
  await play(0.5);
  expect(stick.bonePosition('top')!.x).toBeCloseTo(10, 3);
  expect(heard.filter((line) => line.endsWith('on 1'))).toEqual(['hit of strike on 1']);
});

it('replaces a picture on a copy alone, and puts it back', () => {
  const other = stand(source.copy());
  const frame = new SpriteFrame('white', Texture.WHITE, ['frame', 'white']);
  const shown = (skeleton: Skeleton, skin = 'default') =>
    (skeleton.source!.data.findSkin(skin)!.getAttachment(0, 'flag') as RegionAttachment).sequence.regions[0]!.width;
  expect(other.replacePicture('flag', 'flag', frame)).toBe(true);
  expect([shown(other), shown(stick)]).toEqual([1, 20]);
  // A skin with the same picture follows, one with its own does not.
  expect([shown(other, 'plain'), shown(other, 'blue')]).toEqual([1, 20]);
  other.replacePicture('flag', 'flag', null);
  expect([shown(other), shown(other, 'plain')]).toEqual([20, 20]);
});

it('returns false or null for what a figure lacks', () => {
  expect(stick.setAnimation(0, 'dance', true)).toBe(false);
  expect(stick.addAnimation(0, 'dance', true)).toBe(false);
  expect(stick.bonePosition('tail')).toBeNull();
  expect(stick.replacePicture('flag', 'cross', null)).toBe(false);
  const empty = new Node().addComponent(Skeleton);
  expect([empty.setAnimation(0, 'wave', true), empty.playing(0), empty.bonePosition('top')]).toEqual([
    false,
    null,
    null,
  ]);
});

it('keeps its figure in memory until the node ends', () => {
  releaseAsset('skeleton', 'test/stick');
  expect(assetsInMemory()).toContain('skeleton:test/stick');
  stick.node.destroy();
  expect(assetsInMemory()).not.toContain('skeleton:test/stick');
});
