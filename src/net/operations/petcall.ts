import { type Filled, kept } from '../blanks';
import { command, question, session, sn } from '../operation';
import { itemAmount } from '../records';
import { flagIfOk, replyIfAny, replyIfOk } from '../shapes';

/** What a call has brought: `rtp` 1 is the pet `id`, 0 so many of that item. */
const callResult = { ...itemAmount, rtp: 0 };
export type CallResult = Filled<typeof callResult>;

/** `nm` single calls so far, and the time from which the next one is free. */
const callState = { nm: 0, lft: kept(0) };
const callReply = { ...callState, way: 0, gs: [callResult] };
export type CallReply = Filled<typeof callReply>;

export const petcall = {
  /** Summons one pet (`way` 0) or ten (1). */
  petCall: command('luck_draw_do', replyIfAny(callReply), (way: number) => ({ way, sn })),
  /** `tn` is 0 while the first summon of ten is still free. */
  petCallInfo: question('luck_draw_info', replyIfOk({ ...callState, tn: 0 }), session),
  /** Buys items to summon with. */
  petItem: command('buy_pet_item', flagIfOk, (nm: number) => ({ nm, sn })),
};
