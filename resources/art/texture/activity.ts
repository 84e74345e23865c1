/*
 * Builds a picture for each kind of offer or event, nearly all from a large emoji with one or two
 * small ones on top. The large one comes first in each sum, because later strings are painted over
 * earlier ones. The numbers in the keys have gaps, so a picture is found by its key and not by its
 * position.
 */
import { emoji, icon, place } from '../drawing';
import { piggyBank } from '../emblems';
import type { Frames } from '../sheet';

/**
 * The defaults put the badge at the lower right. `activity4` carries two, so it passes its own
 * places and sizes to keep them apart.
 */
const small = (name: string, x = 24, y = 24, scale = 0.5) => place(emoji(name), { scale, x, y });
/**
 * Slightly reduced and moved up and left, which leaves room for the badge in the opposite corner.
 */
const big = (name: string) => place(emoji(name), { scale: 0.9, x: -4, y: -4 });

/** Offers and events by their kind. */
export default {
  activity0: icon(big('coin') + small('sparkles')),
  activity1: icon(big('wrapped-gift') + small('gem-stone')),
  activity2: icon(big('spiral-calendar') + small('gem-stone')),
  activity3: icon(big('wrapped-gift') + small('sun')),
  activity4: icon(big('money-bag') + small('coin', -4, 8, 0.44) + small('gem-stone', 26, 28, 0.46)),
  activity5: icon(big('glowing-star') + small('coin')),
  activity6: icon(piggyBank),
  activity7: icon(big('crown') + small('seedling')),
  activity8: icon(big('spiral-calendar') + small('paw-prints')),
  activity10: icon(big('tear-off-calendar') + small('gem-stone')),
  activity101: icon(big('basket') + small('coin')),
  activity102: icon(big('high-voltage') + small('red-heart')),
  activity103: icon(big('love-letter') + small('key')),
  activity104: icon(big('red-paper-lantern') + small('check-mark-button')),
  activity105: icon(big('red-paper-lantern') + small('wrapped-gift')),
  activity106: icon(big('gem-stone') + small('basket')),
  activity107: icon(big('coin') + small('basket')),
  activity109: icon(big('firecracker') + small('rosette')),
} satisfies Frames;
