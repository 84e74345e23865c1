import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command, simple, sn } from '../operation';
import type { Flag, Listed } from '../records';
import { type Plain, replyIfAny, replyIfOk } from '../shapes';

interface Rewards {
  rw: Listed<ItemAmount>;
}

export interface PiggyBank {
  /** Claims made, claims available, and the gold inside. */
  cl: number;
  nm: number;
  gd: number;
}

/** Shares: `all` were paid for, `nm` count for the great gifts, of which `cl` 1 is claimed; `dn` today, the next at `nt`. */
export interface ShareInfo {
  all: number;
  nt: number;
  nm: number;
  cl: Listed<number>;
  dn: number;
}

export interface Invitee {
  iuid: number;
  na: string;
  ca: number;
  hul: string;
  /** The reward for inviting and that for the invitee's level: 1 is claimed. */
  cl: Listed<number>;
}

export interface SevenDayTask {
  ftp: number;
  sc: number;
  st: number;
}

/** A timed activity: a list of slots, each with what it asks for and what it gives. `events/rules.ts` reads it. */
export interface ActivityRecord {
  id: number;
  /** Open at all. */
  op: Flag;
  /** Always there, whatever its beginning and end. */
  ever?: Flag;
  st: number;
  ed: number;
  /** 1 for iOS alone, 2 for Android alone. */
  plat?: 0 | 1 | 2;
  /** The highest comes first. */
  sort: number;
  /** What has become of each slot. */
  con: number[];
  /** What each slot waits for. */
  cond: number[];
  items: ItemAmount[][];
  /** How far the player is. */
  sc: number;
  /** What else there is to know, by kind: a record, a list, or the JSON text of one. */
  att?: unknown;
}

/** The daily sign-in: `id` the day reached, `get` whether it was claimed; `id1` and `get1` the new player's. */
export interface SignInfo {
  id: number;
  get: Flag;
  id1: number;
  get1: Flag;
  /** The `miniAddState` of the player's record, from servers that tell it. */
  scl?: number;
}

/** The pack for one yuan: `pt` ends the offer; `cl` 1 is claimable, 2 claimed. */
export interface FirstFlushInfo extends Rewards {
  pt: number;
  cl: number;
}

/** Gems for what was paid in a test of the game: `money` in hundredths of a yuan, `ed` the deadline. */
export interface Rebate {
  money: number;
  gem: number;
  ed: number;
}

/** Sign-in, sharing, recharge offers and timed activities. */
export const events = {
  signInfo: simple('sign/info', replyIfAny<SignInfo>, () => ({ sn })),
  /** `tp` 1 claims the new player's sign-in, `vd` 1 the doubled reward. */
  signByGet: simple('sign/get', replyIfAny<Rewards>, undefined, (tp?: number, vd?: number) => ({
    sn,
    tp: tp ?? 0,
    vd: vd ?? 0,
  })),

  shareRewardDetail: simple('share/gift/share/info', replyIfOk<ShareInfo>, () => ({ sn })),
  shareRewardGet: simple('share/gift/share/cl', replyIfAny<{ idx: number }>, undefined, (idx: number) => ({ sn, idx })),
  /** `tp` 0 is the reward for inviting, 1 that for the invitee's level. */
  shareInviteGet: simple('share/gift/invite/cl', replyIfAny<Plain>, undefined, (tp: number, iuid: number) => ({
    sn,
    tp,
    iuid,
  })),
  shareInviteDetail: simple('share/gift/invite/info', replyIfOk<{ is: Invitee[] }>, () => ({ sn })),

  getFirstFlushInfo: simple('vip/first/recharge/info', replyIfOk<FirstFlushInfo>, () => ({ sn })),
  getFirstFlushReward: simple('vip/first/recharge/reward', replyIfAny<Rewards>, () => ({ sn })),
  getRebateInfo: command('test_recharge_reward', replyIfOk<Partial<Rebate>>, () => ({ sn })),
  getRebateReward: command('test_recharge_reward_claim', replyIfAny<Partial<Rebate>>, () => ({ sn })),

  /** `dt` are the ends of the month card, the pet card and, fourth, the week card. */
  getActivityInfo: simple('activity/list', replyIfOk<{ is: ActivityRecord[]; dt: number[] }>, () => ({ sn })),
  /** `cd` is the redeem code, encoded twice as a URI component. */
  getActivityReword: simple(
    'activity/get',
    replyIfAny<Rewards & { id: number; idx?: number; lrt?: number }>,
    undefined,
    (id: number, idx?: number, cd?: string) => ({ sn, id, idx, cd }),
  ),
  newServerInfo: command('new_server_task_info', replyIfOk<{ ct: number; is: SevenDayTask[]; day: number }>, () => ({
    sn,
  })),
  newServerReward: command(
    'new_server_task_claim',
    replyIfAny<{ gs?: Listed<ItemAmount> }>,
    (ftp: number, day: number) => ({ ftp, day, sn }),
  ),
  pigBankInfo: command('turn_gold_info', replyIfOk<PiggyBank>, () => ({ sn })),
  pigBankReward: command('turn_gold_claim', replyIfOk<PiggyBank>, () => ({ sn })),

  /** The game was added to the player's mini programs (`tp` 0), or the reward for it is claimed (1). */
  addMiniGet: simple('sign/small/op', replyIfAny<Rewards & { scl: number }>, undefined, (tp: number) => ({ sn, tp })),
};
