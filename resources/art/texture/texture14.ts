import { emoji, icon, place } from '../drawing';
import type { Frames } from '../sheet';

/** The two kinds of dungeon: the daily one, and the tower of trials. */
export default {
  c1: icon(place(emoji('castle'), { scale: 0.9 }) + place(emoji('sun'), { scale: 0.42, x: 28, y: -28 }), 144),
  c2: icon(place(emoji('volcano'), { scale: 0.9 }) + place(emoji('skull'), { scale: 0.44, y: 22 }), 144),
} satisfies Frames;
