/*
 * Turns each sign into a numbered castle picture, with sixteen castles to a group.
 */
import { castle, signs } from '../castles';
import { type Drawing, icon } from '../drawing';
import type { Frames } from '../sheet';

/** The castles of the world map. */
export default Object.fromEntries(
  signs.map((sign, index): [string, Drawing] => {
    // The group counts from 0, the place within it and the key from 1: index 17 gives `castle_18`,
    // drawn by `castle(1, 2, sign)`.
    return [`castle_${index + 1}`, icon(castle(Math.floor(index / 16), (index % 16) + 1, sign), 144)];
  }),
) satisfies Frames;
