import { anyRecord, type Filled, maybe, must } from '../blanks';
import { command, question, session, simple, simpleQuestion, sn } from '../operation';
import { itemAmount, no } from '../records';
import { replyIfAny, replyIfOk } from '../shapes';

/** Claims made, claims available, and the gold inside. */
const piggyBank = { cl: 0, nm: 0, gd: 0 };
export type PiggyBank = Filled<typeof piggyBank>;

/** A timed activity: a list of slots, each with what it asks for and what it gives. `events/rules.ts` reads it. */
export const activityRecord = {
  id: must(0),
  /** Open at all. */
  op: no,
  /** Always there, whatever its beginning and end. */
  ever: no,
  st: 0,
  ed: 0,
  /** 1 for iOS alone, 2 for Android alone. */
  plat: maybe(0 as 0 | 1 | 2),
  /** The highest comes first. */
  sort: 0,
  /** The state of each slot. */
  con: [0],
  /** The condition of each slot. */
  cond: [0],
  items: [[itemAmount]],
  /** The player's progress. */
  sc: 0,
  /** More data, which differs by the kind of activity. */
  att: anyRecord,
};
export type ActivityRecord = Filled<typeof activityRecord>;

export const events = {
  /** `dt` are the ends of the month card, the pet card and, fourth, the week card. */
  getActivityInfo: simpleQuestion('activity/list', replyIfOk({ is: [activityRecord], dt: [0] }), session),
  /** `cd` is the redeem code, encoded twice as a URI component. */
  getActivityReword: simple(
    'activity/get',
    replyIfAny({ rw: [itemAmount], id: 0, idx: maybe(0), lrt: maybe(0) }),
    undefined,
    (id: number, idx?: number, cd?: string) => ({ sn, id, idx, cd }),
  ),
  pigBankInfo: question('turn_gold_info', replyIfOk(piggyBank), session),
  pigBankReward: command('turn_gold_claim', replyIfOk(piggyBank), session),
};
