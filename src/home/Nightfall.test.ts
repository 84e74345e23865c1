import { expect, test, vi } from 'vitest';
import { Node } from '../engine';
import { newScene } from '../engine/test/scene';
import { host } from '../host/host';
import { darkness, NightTint } from './Nightfall';

test.each([
  [0, 1],
  [4.9, 1],
  [6, 0.5],
  [12, 0],
  [19, 0.5],
  [23.9, 1],
])("at %f o'clock the darkness is %f", (hour, dark) => {
  expect(darkness(hour)).toBeCloseTo(dark, 5);
});

test.each([
  [12, 0xffffff],
  [19, 0xbac0e8],
  [23, 0x7480d0],
])("at %i o'clock a landscape has the colour %i", (hour, colour) => {
  vi.spyOn(host, 'now').mockReturnValue(new Date(2027, 0, 2, hour).getTime());
  const land = newScene().addChild(new Node('land'));
  land.addComponent(NightTint);
  expect(land.color).toBe(colour);
});
