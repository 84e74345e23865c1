/*
 * Lists the arena's tiers with their daily gifts, straight from the Arena table, so nothing is
 * asked of the server. Each row gets its caption from the tier's range and its slots from the
 * tier's items; a tap on a gift explains it.
 */
import { format } from '../core/texts/LocalizeService';
import { Popup } from '../core/views/Screen';
import { explainGift, showGifts } from '../core/widgets/GiftRow';
import type { ListView } from '../core/widgets/ListView';
import { type ItemSlot, timesText } from '../core/widgets/showItem';
import type { Label, Node, TouchEvent } from '../engine';
import { Arena, type ArenaTier } from './Arena';

function caption({ id, min, max }: ArenaTier) {
  // A max below min marks a tier without an end: 50 and 0 read as "from 50", while 4 and 10 read
  // as a range.
  if (id === 1) return format('TID_SPORTS_10', min);
  return max < min ? format('TID_RANK_FROM', min) : format('TID_SPORTS_2', min, max);
}

/** What each rank of the arena brings every day. */
export class SportsRewardView extends Popup {
  list!: ListView;
  row!: { node: Node; place: Label; gift: ItemSlot[] };

  override start() {
    this.list.show(Arena, this.row, ({ place, gift }, tier) => {
      place.text = caption(tier);
      showGifts(gift, tier.danItems, timesText);
    });
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }
}
