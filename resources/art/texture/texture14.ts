import { gates, tower } from '../dungeons';
import type { Frames } from '../sheet';

/** The two kinds of dungeon: the daily ones, and the tower of trials. */
export default { c1: gates(), c2: tower() } satisfies Frames;
