/*
 * Checks how clips change the numbers of a node over time, and how far along its way an easing
 * name puts a value. A clip catches up with the clock only while the stage is drawn, so each step
 * advances the phone, asks for a frame and then reads the result.
 */
import { expect, test, vi } from 'vitest';
import { AnimationClip } from './AnimationClip';
import { easing } from './easing';
import { newStage } from './test/stage';

/** A box at 10 whose way to 0 takes 100 milliseconds; where it is after each 50 of them. */
function places(options: ConstructorParameters<typeof AnimationClip>[1], count: number) {
  const { stage, phone, screen } = newStage(1, 1);
  const box = new stage.React({ x: 10, width: 10, height: 10 });
  stage.addChild(box);
  box.addAnimationClip('go', new AnimationClip({ x: 0 }, { duration: 100, easeType: 'Linear', ...options }), true);
  const seen = Array.from({ length: count }, () => {
    phone.advance(50);
    screen.frame();
    return box.x;
  });
  return seen;
}

// In the first row the frame at 100 milliseconds sets 0 and then stops the clip, which puts 10
// back before the box is read. With a loop of -1 the clip starts over at each end and never
// reaches its callback.
test.each([
  ['once', {}, [5, 10, 10, 10, 10, 10], 1],
  ['once, and stays', { forwards: true }, [5, 0, 0, 0, 0, 0], 1],
  ['twice', { loop: 2, forwards: true }, [5, 0, 5, 0, 0, 0], 1],
  ['for ever', { loop: -1 }, [5, 0, 5, 0, 5, 0], 0],
])('a clip plays %s', (_name, options, expected, ends) => {
  const callback = vi.fn();
  expect(places({ ...options, callback }, 6)).toEqual(expected);
  expect(callback).toHaveBeenCalledTimes(ends);
});

test('a clip can play again, as often as the first time', () => {
  const { stage, phone, screen } = newStage(1, 1);
  const callback = vi.fn();
  stage.addChild(new stage.Node({ name: 'node' }));
  const node = stage.getChildByName('node')!;
  node.addAnimationClip('go', new stage.AnimationClip({ y: 9 }, { duration: 100, loop: 2 }));
  node.getAnimationClip('go')!.setCallback(callback);
  // Two rounds of 100 milliseconds make one play, so the callback comes at every second step. If
  // `start` kept the old count of rounds, the second play would end one step too early.
  const ends = [100, 100, 100, 100].map((milliseconds, index) => {
    if (index % 2 === 0) node.playAnimationClip('go');
    phone.advance(milliseconds);
    screen.frame();
    return callback.mock.calls.length;
  });
  expect(ends).toEqual([0, 1, 1, 2]);
});

test('a stopped clip puts its node back, and a new way begins from there', () => {
  const { stage, phone, screen } = newStage(1, 1);
  const disc = new stage.Circle({ r: 10 });
  stage.addChild(disc);
  // Without a duration the clip takes 1000 milliseconds, so after 500 of them r is 10 + (20 - 10)
  // * 0.5 = 15.
  const clip = new AnimationClip({ r: 20 }, { easeType: 'Linear' });
  disc.addAnimationClip('grow', clip, true);
  const after = (milliseconds: number) => {
    phone.advance(milliseconds);
    screen.frame();
    return disc.r;
  };
  expect(after(500)).toBe(15);
  clip.stop();
  expect(disc.r).toBe(10);
  // Has to come before `setClipValue`, which takes the present r as the new beginning: 30 + (50 -
  // 30) * 0.25 = 35.
  disc.r = 30;
  clip.setClipValue({ r: 50 });
  disc.playAnimationClip('grow');
  expect(after(250)).toBe(35);
  // Removing also stops the clip, which gives r its 30 back.
  disc.removeAnimationClip('grow');
  expect(after(250)).toBe(30);
});

// No name gives 0.5 * 0.5 = 0.25. An unknown curve before the dot is expected to act like Quad, an
// unknown word after it like no name at all.
test.each([
  ['Linear', 0.5, 0.5],
  [undefined, 0.5, 0.25],
  ['Quad.easeOut', 0.5, 0.75],
  ['Quad.easeInOut', 0.25, 0.125],
  ['Quad.easeInOut', 0.75, 0.875],
  ['Unknown.easeOut', 0.5, 0.75],
  ['Quad.unknown', 0.5, 0.25],
])('%s: after %f of the time %f of the way is gone', (type, time, way) => {
  expect(easing(type)(time)).toBe(way);
});
