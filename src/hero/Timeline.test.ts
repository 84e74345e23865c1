/*
 * Holds `Timeline` to the engine's `Skeleton`: both must tell the same events and ends, in the
 * same order and at the same steps. `story` drives one animator with random steps and requests and
 * writes down what its listeners hear. It runs twice for each seed, with the dice set back in
 * between, and the two records are compared.
 */
import { beforeAll, expect, test } from 'vitest';
import { loadResource } from '../core/zorv';
import { loadedAsset, Node, Skeleton } from '../engine';
import { host } from '../host/host';
import { play } from '../host/test/play';
import type { TestHost } from '../host/test/TestHost';
import { type Animator, Timeline, type Timings, timingsOf } from './Timeline';

/**
 * Filled by the callback of the json load, before the first test.
 */
let timings: Timings;

beforeAll(async () => {
  loadResource('spines/men', 'skeleton', 1);
  loadResource('spines/men', 'json', 1, (file) => {
    timings = timingsOf(file as Parameters<typeof timingsOf>[0]);
  });
  await play();
});

const figure = () => new Node('men').addComponent(Skeleton, { source: loadedAsset('skeleton', 'spines/men') });

/** Records the events of an animator during a fixed series of calls, some of them made by its own listener. */
function story(animator: Animator) {
  const told: string[] = [];
  let now = 0;
  // Requests made from inside a listener are the hard case: what is left of a replaced animation
  // must stay untold. The count for every fifth line includes the ends, not just the events.
  animator.onEvent = (event, animation, track) => {
    told.push(`${now.toFixed(3)} ${event} of ${animation} on ${track}`);
    if (animation === 'skillDouble' && told.length % 5 === 0) animator.setAnimation(0, 'dodge', false);
    if (animation === 'attack1') animator.setAnimation(1, 'hit', false);
  };
  animator.onComplete = (animation, track) => {
    told.push(`${now.toFixed(3)} end of ${animation} on ${track}`);
    if (animation === 'hit') animator.clearTrack(1);
    if (animation === 'dodge') animator.addAnimation(0, 'idle', true);
  };
  const asked = ['idle', 'attack1', 'skillDouble', 'critical', 'ranged_bow', 'walk1', 'dance', 'die', 'revive'];
  // About 3 steps in 100 make a request, so some 120 in all. What is drawn never depends on what
  // the animator tells; otherwise one difference would change all later steps.
  for (let step = 0; step < 4000; step++) {
    // The same seed gives both the same steps.
    const dt = host.random() < 0.5 ? 0.05 : host.random() * 0.04;
    now += dt;
    animator.update?.(dt);
    if (step % 400 === 0) animator.timeScale = 0.5 + host.random();
    if (host.random() > 0.03) continue;
    const name = asked[Math.floor(host.random() * asked.length)]!;
    if (host.random() < 0.5) animator.setAnimation(0, name, host.random() < 0.3);
    else animator.addAnimation(0, name, host.random() < 0.3);
  }
  return told;
}

test.each([1, 2, 3, 4, 5])('a timeline has the same events as the skeleton, at the same steps (%i)', (seed) => {
  const clock = host as TestHost;
  clock.dice.state = seed;
  const seen = story(figure());
  clock.dice.state = seed;
  expect(story(new Timeline(timings))).toEqual(seen);
  // Two empty records would be equal too, so this makes sure that something was told.
  expect(seen.length).toBeGreaterThan(100);
});
