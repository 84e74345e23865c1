import type { Id } from '../../core/tables/Id';
import { anId, type Filled, maybe } from '../blanks';
import { command, question, session, simple, simpleQuestion, sn } from '../operation';
import { itemAmount, no } from '../records';
import { replyIfAny, replyIfOk, statusAndReply } from '../shapes';

const gifts = { rw: [itemAmount] };

/** Shares: `all` were paid for, `nm` count for the great gifts, of which `cl` 1 is claimed; `dn` today, the next at `nt`. */
const shareInfo = { all: 0, nt: 0, nm: 0, cl: [0], dn: 0 };
export type ShareInfo = Filled<typeof shareInfo>;

const invitee = {
  iuid: anId,
  na: '',
  ca: 0,
  hul: '',
  /** The reward for inviting and that for the invitee's level: 1 is claimed. */
  cl: [0],
};
export type Invitee = Filled<typeof invitee>;

const sevenDayTask = { ftp: 0, sc: 0, st: 0 };
export type SevenDayTask = Filled<typeof sevenDayTask>;

/** The daily sign-in: `id` the day reached, `get` whether it was claimed; `id1` and `get1` the new player's. */
const signInfo = {
  id: 0,
  get: no,
  id1: 0,
  get1: no,
  /** The `miniAddState` of the player's record, from servers that tell it. */
  scl: maybe(0),
};
export type SignInfo = Filled<typeof signInfo>;

/** The pack for one yuan: `pt` ends the offer; `cl` 1 is claimable, 2 claimed. */
const firstFlushInfo = { ...gifts, pt: 0, cl: 0 };
export type FirstFlushInfo = Filled<typeof firstFlushInfo>;

/** Gems for what was paid in a test of the game: `money` in hundredths of a yuan, `ed` the deadline. */
const rebate = { money: 0, gem: 0, ed: 0 };
export type Rebate = Filled<typeof rebate>;

/** Sign-in, sharing, the first seven days and what payments bring once. */
export const rewards = {
  /** Reports a share; `rw` is what it has brought. */
  uploadShare: simple(
    'friend/daily/share',
    statusAndReply(gifts),
    (tp: number) => ({ sn, tp }),
    (extra?: { ca?: unknown }) => ({ ca: extra?.ca }),
  ),
  signInfo: simpleQuestion('sign/info', replyIfAny(signInfo), session),
  /** `tp` 1 claims the new player's sign-in, `vd` 1 the doubled reward. */
  signByGet: simple('sign/get', replyIfAny(gifts), undefined, (tp?: number, vd?: number) => ({
    sn,
    tp: tp ?? 0,
    vd: vd ?? 0,
  })),

  shareRewardDetail: simpleQuestion('share/gift/share/info', replyIfOk(shareInfo), session),
  shareRewardGet: simple('share/gift/share/cl', replyIfAny({ idx: 0 }), undefined, (idx: number) => ({ sn, idx })),
  /** `tp` 0 is the reward for inviting, 1 that for the invitee's level. */
  shareInviteGet: simple('share/gift/invite/cl', replyIfAny(), undefined, (tp: number, iuid: Id) => ({ sn, tp, iuid })),
  shareInviteDetail: simpleQuestion('share/gift/invite/info', replyIfOk({ is: [invitee] }), session),

  getFirstFlushInfo: simpleQuestion('vip/first/recharge/info', replyIfOk(firstFlushInfo), session),
  getFirstFlushReward: simple('vip/first/recharge/reward', replyIfAny(gifts), session),
  getRebateInfo: question('test_recharge_reward', replyIfOk(rebate), session),
  getRebateReward: command('test_recharge_reward_claim', replyIfAny(rebate), session),
  newServerInfo: question('new_server_task_info', replyIfOk({ ct: 0, is: [sevenDayTask], day: 0 }), session),
  newServerReward: command('new_server_task_claim', replyIfAny({ gs: [itemAmount] }), (ftp: number, day: number) => ({
    ftp,
    day,
    sn,
  })),

  /** The game was added to the player's mini programs (`tp` 0), or the reward for it is claimed (1). */
  addMiniGet: simple('sign/small/op', replyIfAny({ ...gifts, scl: 0 }), undefined, (tp: number) => ({ sn, tp })),
};
