import type { ItemAmount } from '../../core/tables/ItemAmount';
import { busy, command, simple, sn } from '../operation';
import type { OtherUserHero } from '../records';
import { okAndReply, reply } from '../shapes';

export interface ArenaState {
  /** The player's rank, -1 without one. */
  ra: number;
  /** Challenges, purchases of challenges and redraws of the opponents that are left today. */
  nm: number;
  buy: number;
  fl: number;
  is: OtherUserHero[];
}

/** Goods of the arena's shop: `nm` of the item for `p` points, `c` times; `d` marks a hot one. */
export interface ArenaOffer {
  id: number;
  gid: number;
  nm: number;
  p: number;
  c: number;
  d: number;
}
type Bought = { bids: Record<string, number> };

export interface ArenaRank {
  uid: number;
  na: string;
  ra: number;
  hul: string;
  hd: number;
  ft: number;
}

/** One line of a board. */
export interface RankEntry {
  uid: number;
  na: string;
  hul: string;
  ra: number;
  sc: number;
}

/** The arena, its shop and the boards. */
export const arena = {
  /** `way` 1 redraws the opponents, 2 does so for gems; 1: they must be redrawn. */
  requestSportsInfomation: command('arena_info', reply<ArenaState>, undefined, (way: number) => ({ way })),
  /** Starts a fight; 63 to 65: not now, 65: the opponents have changed. */
  requestSportsWrestle: busy(
    command('arena_begin', reply<{ wid: number }>, undefined, (opponent: { uid: number; ra: number }) => ({
      ...opponent,
    })),
  ),
  requestFinishSportsWrestle: busy(
    command('arena_finish', reply<{ rw: ItemAmount[] }>, (wid: number, won: boolean) => ({ wid, st: won ? 1 : 0 })),
  ),
  requestSportsLeaderboard: command('arena_rank', reply<{ is: ArenaRank[] }>),
  requestSportsTopHeros: command('arena_rank_top3', reply<{ is: OtherUserHero[] }>),
  /** Buys challenges. */
  requestSportsBuy: command('arena_buy', reply<{ nm: number; buy: number }>),
  /** `f` 1 renews the offers for gems; `lft` is when they renew by themselves. */
  arenaStore: command('arena_store_info', reply<Bought & { go: ArenaOffer[]; lft: number }>, (f: number) => ({ f })),
  arenaBuy: command('arena_store_buy', reply<Bought>, (id: number) => ({ id })),
  /** The board by stage (1), combat power (2) or level (3); `ism` are the places around the player. */
  rankList: simple('rank/list', okAndReply<{ is: RankEntry[]; ism: RankEntry[] }>, undefined, (tp: number) => ({
    sn,
    tp,
  })),
};
