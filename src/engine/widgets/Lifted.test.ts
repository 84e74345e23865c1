import { expect, it } from 'vitest';
import { Node } from '../node';
import { newScene } from '../test/scene';
import { Lifted } from '.';

it('is drawn with another node while it is in the scene, and by its parent otherwise', () => {
  const scene = newScene();
  const wheel = scene.addChild(new Node('wheel'));
  const front = wheel.addChild(new Node('front'), 5);
  const page = wheel.addChild(new Node('page'));
  const sign = page.addChild(new Node('sign'));
  sign.addComponent(Lifted, { to: 'front' });
  const [layer] = front.view.children;
  expect([!!layer, sign.view.parentRenderLayer]).toEqual([true, layer]);
  page.removeFromParent(false);
  expect(sign.view.parentRenderLayer).toBeNull();
  wheel.addChild(page);
  expect(sign.view.parentRenderLayer).toBe(layer);
});
