import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Node, Sprite, SpriteAtlas, SpriteFrame } from '../engine';
import { STRIP } from './Lands';
import { Procession } from './Procession';
import { UVAnimate } from './UVAnimate';

const atlas = new SpriteAtlas(
  ['tree', 'mill', 'sails'].map((name) => new SpriteFrame(name, Texture.WHITE, ['atlas', ''])),
);

test('things on a strip pass by at its speed, and come again after two of its pictures', () => {
  const strip = new Node();
  strip.setSize(780, 100);
  const sprite = strip.addComponent(Sprite, { mode: 'tiled' });
  const motion = strip.addComponent(UVAnimate, { hspeed: 0.25 });
  const procession = new Procession(sprite);
  procession.fill(atlas, 'tree mill', { size: 1, apart: 200, foot: 0, rise: 0 }, 0);
  const things = strip.child('things')!.children;
  expect(new Set(things.map(({ name }) => name))).toEqual(new Set(['tree', 'mill']));
  const places = () => things.map(({ x }) => x);
  const first = places();
  for (let second = 1; second <= 8; second++) {
    const before = places();
    motion.update(1);
    procession.follow(1);
    // The strip is shown at twice its size.
    for (const [i, x] of places().entries()) {
      const moved = before[i]! - x;
      expect(moved < 0 ? moved + STRIP : moved).toBeCloseTo(STRIP / 8);
    }
  }
  expect(places().map(Math.round)).toEqual(first.map(Math.round));
});
