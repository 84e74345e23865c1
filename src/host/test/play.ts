import { assetsSettled, director } from '../../engine';
import { host } from '../host';
import type { TestHost } from './TestHost';

const FRAME = 1 / 60;

/**
 * Lets the game run for some seconds, frame by frame. Loading and answers take no time of the game's clock. It never ends
 * once there is another host: a test that has run into its time limit would play on in the game of the next one.
 */
export async function play(seconds = FRAME) {
  const clock = host as TestHost;
  for (let left = Math.round(seconds / FRAME); left > 0; left--) {
    clock.advance(FRAME * 1000);
    director.step(FRAME);
    await new Promise(setImmediate);
    await clock.settled();
    await assetsSettled();
    if (host !== clock) await new Promise(() => {});
  }
}

/** Lets the game run until the condition is true; throws after the given seconds of its clock. */
export async function playUntil(seen: () => unknown, seconds = 60) {
  for (let left = Math.round(seconds / FRAME); left > 0; left--) {
    if (seen()) return;
    await play();
  }
  throw new Error(`after ${seconds} seconds still not: ${seen}`);
}
