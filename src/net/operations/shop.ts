import { type Filled, kept, maybe } from '../blanks';
import { busy, command, ok, origin, question, session, simple, simpleQuestion, sn } from '../operation';
import { itemAmount, no } from '../records';
import { code, reply, replyIfOk, shaped, statusAndReply } from '../shapes';

const offered = shaped({ op: 0 }, (callback: (offered: boolean) => void, { reply }) =>
  callback(ok(reply) && reply.op === 1),
);

const buyItemConf = {
  id: 0,
  gid: 0,
  num: 0,
  price: 0,
  priceArr: maybe([0]),
  buyLimit: maybe(0),
  tag: 0 as 0 | 1 | 2 | 3,
  scale: '',
  show: 0 as 0 | 1 | 2 | 3,
  index: 0,
  startTime: maybe(0),
  endTime: maybe(0),
};
export type BuyItemConf = Filled<typeof buyItemConf>;

const buyGiftItemConf = { id: 0, items: [itemAmount], cost: 0, priceArr: maybe([0]), buyLimit: maybe(0), linkStore: 0 };
export type BuyGiftItemConf = Filled<typeof buyGiftItemConf>;

/** `tp` 0 is a shop row, 1 a bundle. */
const buyItemCount = { sid: 0, tp: no, co: 0 };
export type BuyItemCount = Filled<typeof buyItemCount>;

const paymentOrder = (itemId: string, ch: string | undefined, p: number, area: number | null) => ({
  ...{ itemId, sn, ch, p, area },
});

export const shop = {
  /** Whether gems can be bought for money here. */
  displayRecharge: simpleQuestion('recharge/open', offered, session),
  /** For each gem pack: 0 while its first purchase, which counts double, is still to come. */
  firstDoubleInfo: simpleQuestion('vip/info', replyIfOk({ fr: [0] }), session),
  itemConf: question('buy_item_conf', statusAndReply({ cs: [buyItemConf] })),
  giftItemConf: question('buy_gift_item_conf', statusAndReply({ cs: [buyGiftItemConf] })),
  itemCount: question('buy_item_count', statusAndReply({ cs: kept([buyItemCount]) })),
  /** `co` is how often it was bought today. */
  buyItemByGem: busy(command('buy_item', statusAndReply({ co: kept(0) }), (id: number) => ({ id }))),
  buyGiftByGem: busy(command('buy_gift_item', statusAndReply({ co: kept(0) }), (id: number) => ({ id }))),
  exchangeByGem: command('buy_gold', statusAndReply(), (tp: number) => ({ tp })),

  /** The account host writes down what is to be paid: `receipt` is the order, "#" and the time in milliseconds. */
  createPayment: busy(origin('pay/pay/app/create', reply({ receipt: '' }), paymentOrder)),
  /** The same for the mini-game hosts. */
  createKvoPayment: busy(origin('pay/pay/kvo/create', reply({ receipt: '' }), paymentOrder)),
  /** Tells a local game server of a payment, as the platform does for real ones. */
  settlePayment: origin('test/pay', code, (order: string) => ({ order, sn })),

  /** The videos watched today and when the last one was. */
  videoAdInfo: simpleQuestion('activity/vd/info', replyIfOk({ nm: 0, lt: 0 }), undefined, (tp: number) => ({ sn, tp })),
  videoAdDo: simple('activity/vd/do', replyIfOk({ nm: 0, lt: 0, rw: [itemAmount] }), undefined, (tp: number) => ({
    sn,
    tp,
  })),
};
