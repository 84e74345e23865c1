import { emoji, icon, place } from '../drawing';
import type { Frames } from '../sheet';

const heap = (name: string) =>
  icon(
    place(emoji(name), { scale: 0.62, x: -18, y: 14 }) +
      place(emoji(name), { scale: 0.62, x: 18, y: 14 }) +
      place(emoji(name), { scale: 0.66, y: -14 }),
    128,
  );

/** The goods that can be bought for gems when they run short. */
export default {
  exch_gold: heap('coin'),
  exch_gem: heap('gem-stone'),
  exch_vit: heap('high-voltage'),
} satisfies Frames;
