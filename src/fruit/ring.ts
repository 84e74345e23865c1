import { RING } from './rules';

// How the light runs around the ring.

const PLACES = RING.length;
const LUCKY_PLACES = [3, 9] as const;
const ROUNDS = 3;

const around = (place: number) => ((place % PLACES) + PLACES) % PLACES;

/** The places that the light passes: backwards to where it stops, and then `ROUNDS` more rounds. */
export function runTo(stop: number, from: number) {
  const steps = around(from - stop) + ROUNDS * PLACES;
  return Array.from({ length: steps }, (_, step) => around(from - step - 1));
}

/** Seconds before each step; the light gets quicker. */
export function pace(steps: number) {
  let wait = 0.5;
  return Array.from({ length: steps }, (_, step) => {
    if (wait > 0.11) wait = Math.max(0.1, wait - 0.004 * (step + 1));
    return 0.2 * wait;
  });
}

/** The way to a prize, from beside the place where the light has stopped: by turns backwards and forwards. */
export function hopTo(prize: number, stop: number, turn: number) {
  const way = turn % 2 ? 1 : -1;
  const from = stop + 1;
  const steps = around((prize - from) * way) || PLACES;
  return Array.from({ length: steps }, (_, step) => around(from + way * (step + 1)));
}

/** Where the light stops: on the one prize, or on a lucky place that brings several. */
export const stopFor = (hits: readonly number[], random: number) =>
  hits.length === 1 ? hits[0]! : LUCKY_PLACES[Math.floor(random * LUCKY_PLACES.length)]!;
export const isLucky = (hits: readonly number[]) => hits.length > 1;
