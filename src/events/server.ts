import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature, newDay } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { restartTime } from '../../gameserver/presence';
import { ActColId } from '../core/tables/Enum';
import type { Sent } from '../net/contract';
import { Cards } from '../shop/cards';
import { cardEnd } from '../shop/payments.server';
import { activitiesOf, countClaim, sendUnclaimed } from './activities.server';
import { giftCodes } from './giftCodes.server';
import { dailyOffer, isOpen, type Means, ONLINE_GIFT, priceOf } from './rules';

/** The client's clock may be ahead by so many milliseconds. */
const AHEAD = 2000;

const LONGEST_CODE = 40;
/** Result codes for which the client has texts of their own. */
const CodeRefusal = { used: 38, unknown: 39, kindUsed: 40, letters: 45 } as const;

const used = perPlayer('giftCodes', () => ({ codes: [] as string[] }));

function meansOf(act: Act, id: number): Means {
  return {
    now: act.now + (id === ONLINE_GIFT ? AHEAD : 0),
    numByItem: (item) => act.count(item),
    cardEnd: (card) => cardEnd(act, card),
  };
}

/** The client encodes the code twice. */
function decode(text: string) {
  try {
    return decodeURIComponent(text).trim().toUpperCase();
  } catch {
    return refuse(CodeRefusal.letters);
  }
}

function redeem(act: Act<Sent<'activity/get'>>) {
  const code = decode(act.text('cd', 3 * LONGEST_CODE));
  if (code.length > LONGEST_CODE) refuse(Code.tooLong);
  if (!/^\w+$/.test(code)) refuse(CodeRefusal.letters);
  const gift = (Object.hasOwn(giftCodes, code) && giftCodes[code]) || refuse(CodeRefusal.unknown);
  const { codes } = used(act);
  if (codes.includes(code)) refuse(CodeRefusal.used);
  if (codes.some((other) => giftCodes[other]?.kind === gift.kind)) refuse(CodeRefusal.kindUsed);
  codes.push(code);
  act.give(...gift.rw);
  return { id: ActColId.ExchangeCode, rw: gift.rw };
}

/** Timed activities: what runs, and what is claimed there. */
export default feature({
  [newDay]: sendUnclaimed,
  'activity/list': (act) => ({
    is: activitiesOf(act),
    // The third place is that of a card that is no longer sold.
    dt: [Cards[0], Cards[1], null, Cards[2]].map((card) => (card ? cardEnd(act, card.activity) : 0)),
  }),

  'activity/get'(act) {
    const id = act.whole('id', 1);
    if (id === ActColId.ExchangeCode) return redeem(act);
    const record = activitiesOf(act).find((one) => one.id === id) ?? refuse(Code.notInTable);
    const idx = act.whole('idx', 0, record.con.length - 1);
    if (!isOpen(record, idx, meansOf(act, id))) refuse(Code.failed);
    const price = priceOf(record, idx);
    if (price) act.pay(price);
    const rw = record.items[idx] ?? [...dailyOffer(record).rw];
    act.give(...rw);
    countClaim(act, id, idx);
    if (id !== ONLINE_GIFT) return { id, idx, rw };
    restartTime(act);
    return { id, idx, rw, lrt: act.now };
  },
});
