import type { ItemAmount } from '../../core/tables/ItemAmount';
import { busy, command, type Outcome, ok, origin, simple, sn } from '../operation';
import type { Flag, Listed } from '../records';
import { none, type Plain, reply, replyIfAny, replyIfOk, statusAndReply } from '../shapes';

const offered = (callback: (offered: boolean) => void, { reply }: Outcome<{ op: number }>) =>
  callback(ok(reply) && reply.op === 1);

export interface BuyItemConf {
  id: number;
  gid: number;
  num: number;
  price: number;
  priceArr?: number[];
  buyLimit?: number;
  tag: 0 | 1 | 2 | 3;
  scale: string;
  show: 1 | 2 | 3;
  index: number;
  startTime?: number;
  endTime?: number;
}

export interface BuyGiftItemConf {
  id: number;
  items: ItemAmount[];
  cost: number;
  priceArr?: number[];
  buyLimit?: number;
  linkStore: number;
}

export interface BuyItemCount {
  sid: number;
  /** 0 a shop row, 1 a bundle. */
  tp: Flag;
  co: number;
}

const paymentOrder = (itemId: string, ch: string | undefined, p: number, area: number | null) => ({
  ...{ itemId, sn, ch, p, area },
});

/** The shop, rewarded videos and the fruit machine. */
export const shop = {
  /** Whether gems can be bought for money here. */
  displayRecharge: simple('recharge/open', offered, () => ({ sn })),
  /** For each gem pack: 0 while its first purchase, which counts double, is still to come. */
  firstDoubleInfo: simple('vip/info', replyIfOk<{ fr: number[] }>, () => ({ sn })),
  itemConf: command('buy_item_conf', statusAndReply<{ cs: BuyItemConf[] }>),
  giftItemConf: command('buy_gift_item_conf', statusAndReply<{ cs: BuyGiftItemConf[] }>),
  itemCount: command('buy_item_count', statusAndReply<{ cs: BuyItemCount[] }>),
  /** `co` is how often it was bought today. */
  buyItemByGem: busy(command('buy_item', statusAndReply<{ co: number }>, (id: number) => ({ id }))),
  buyGiftByGem: busy(command('buy_gift_item', statusAndReply<{ co: number }>, (id: number) => ({ id }))),
  exchangeByGem: command('buy_gold', statusAndReply<Plain>, (tp: number) => ({ tp })),

  /** The account host writes down what is to be paid: `receipt` is the order, "#" and the time in milliseconds. */
  createPayment: busy(origin('pay/pay/app/create', reply<{ receipt: string }>, paymentOrder)),
  /** The same for the mini-game hosts. */
  createKvoPayment: busy(origin('pay/pay/kvo/create', reply<{ receipt: string }>, paymentOrder)),
  /** Stands in for the platform that tells the game server of a payment: only local servers know it. */
  settlePayment: busy(origin('test/pay', none, (order: string) => ({ order, sn }))),

  /** The videos watched today and when the last one was. */
  videoAdInfo: simple('activity/vd/info', replyIfOk<{ nm: number; lt: number }>, undefined, (tp: number) => ({
    sn,
    tp,
  })),
  videoAdDo: simple(
    'activity/vd/do',
    replyIfOk<{ nm: number; lt: number; rw: Listed<ItemAmount> }>,
    undefined,
    (tp: number) => ({ sn, tp }),
  ),

  /** A spin at the stake `d`; `idx` is the slot that the tutorial wants. Every ten points of `tn` are a box. */
  startTurntable: command(
    'do_turn',
    replyIfAny<{ index: number[]; tn: number; eid: number; m: number }>,
    (d: number, idx: number | null) => ({ d, idx }),
  ),
  getTurntableTimes: command('get_turn_num', replyIfAny<{ tn: number }>),
  openTurntaleBox: command('claim_turn_num', replyIfAny<{ tn: number; rw: Listed<ItemAmount> }>),
  shareTurntable: command('claim_turn_num', replyIfAny<{ gd: number }>),
};
