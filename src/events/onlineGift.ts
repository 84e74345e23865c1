import { itemName } from '../core/tables/DataCenter';
import { format, get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { Network } from '../net/Network';
import { ActivitySystem } from './ActivitySystem';
import { ONLINE_GIFT, ripening } from './rules';

// The gift for the time online has no screen: its button is on the home screen, and claims it.

/** The next gift, with the time until it can be claimed; undefined when all of today's are claimed. */
export function nextGift() {
  const record = ActivitySystem.share().onlineGift();
  const gift = record && ripening(record);
  return gift && { ...gift, left: gift.at - Network.time() };
}
export const isRipe = () => (nextGift()?.left ?? 1) <= 0;
export const giftIcon = () => itemName(nextGift()?.items[0]?.id ?? 0);

/** How long it still takes. */
export function giftNote() {
  const { left = 0 } = nextGift() ?? {};
  return left > 0 ? format('TID_ON_LINE_LEFT', downFormat(left)) : get('TID_CAN_GET');
}

export function takeGift() {
  const gift = nextGift();
  if (gift && gift.left <= 0) ActivitySystem.share().take(ONLINE_GIFT, gift.idx, gift.items);
}
