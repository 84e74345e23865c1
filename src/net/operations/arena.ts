import type { Id } from '../../core/tables/Id';
import { anId, byId, type Filled } from '../blanks';
import { busy, command, question, simpleQuestion, sn } from '../operation';
import { face, itemAmount, otherUserHero } from '../records';
import { codeless, okAndReply, reply } from '../shapes';

const arenaState = {
  /** The player's rank, -1 without one. */
  ra: -1,
  /** Challenges, purchases of challenges and redraws of the opponents that are left today. */
  nm: 0,
  buy: 0,
  fl: 0,
  is: [otherUserHero],
};
export type ArenaState = Filled<typeof arenaState>;

/** Goods of the arena's shop: `nm` of the item for `p` points, `c` times; `d` marks a hot one. */
const arenaOffer = { id: 0, gid: 0, nm: 0, p: 0, c: 0, d: 0 };
export type ArenaOffer = Filled<typeof arenaOffer>;
/** How often each was bought. */
const bought = { bids: byId(0) };

const arenaRank = { uid: anId, ...face, ra: 0, ft: 0 };
export type ArenaRank = Filled<typeof arenaRank>;

/** One line of a board. */
const rankEntry = { uid: anId, na: '', hul: '', ra: 0, sc: 0 };
export type RankEntry = Filled<typeof rankEntry>;

export const arena = {
  /** `way` 1 redraws the opponents, 2 does so for gems; 1: they must be redrawn. */
  requestSportsInfomation: question('arena_info', reply(arenaState), undefined, (way: number) => ({ way })),
  /** Starts a fight; 63 to 65: not now, 65: the opponents have changed. */
  requestSportsWrestle: busy(
    command('arena_begin', reply({ wid: anId }), undefined, (opponent: { uid: Id; ra: number }) => ({ ...opponent })),
  ),
  requestFinishSportsWrestle: busy(
    command('arena_finish', reply({ ...codeless, rw: [itemAmount] }), (wid: Id, won: boolean) => ({
      wid,
      st: won ? 1 : 0,
    })),
  ),
  requestSportsLeaderboard: question('arena_rank', reply({ is: [arenaRank] })),
  requestSportsTopHeros: question('arena_rank_top3', reply({ ...codeless, is: [otherUserHero] })),
  /** Buys challenges. */
  requestSportsBuy: command('arena_buy', reply({ nm: 0, buy: 0 })),
  /** `f` 1 renews the offers for gems; `lft` is when they renew by themselves. */
  arenaStore: question('arena_store_info', reply({ ...bought, go: [arenaOffer], lft: 0 }), (f: number) => ({ f })),
  arenaBuy: command('arena_store_buy', reply(bought), (id: number) => ({ id })),
  /** The board by stage (1), combat power (2) or level (3); `ism` are the places around the player. */
  rankList: simpleQuestion('rank/list', okAndReply({ is: [rankEntry], ism: [rankEntry] }), undefined, (tp: number) => ({
    sn,
    tp,
  })),
};
