import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import type { WholeHero } from '../../gameserver/computerPlayers';
import { known } from '../../gameserver/config';
import { did } from '../../gameserver/deeds';
import { beginDuel, duelsOfOthers, finishDuel, sameDuel } from '../../gameserver/duelling';
import { feature, newDay } from '../../gameserver/feature';
import { hand } from '../../gameserver/mails';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { strengthOf } from '../../gameserver/strength';
import { ItemId } from '../core/tables/ItemId';
import { other } from '../hero/server';
import { fighterBy, freeBelow, holderOf, LAST_RANK, payRank, standing } from './ladder.server';
import { ARENA_LEVEL, arenaRules, challengePrice, redrawPrice } from './rules';

/** Why there is no duel now, each with a text of its own. */
const Refused = { fights: 63, movedUp: 64, ownRank: 65 } as const;

const rules = arenaRules(known);
const OPPONENTS = 3;
const BOARD = 100;
/** Opponents rank above the player by at most this share of his rank. */
const REACH = 0.25;

/** The opponents that the player was shown, and his own rank then. */
const shown = perPlayer('arenaOpponents', () => ({ rank: 0, ranks: [] as { rank: number; id: number }[] }));
const today = daily('arenaToday', () => ({ fights: 0, purchases: 0, redraws: 0 }));

const challengesLeft = (act: Act) => Math.max(0, rules.challenges + today(act).purchases - today(act).fights);
const purchasesLeft = (act: Act) => rules.purchases - today(act).purchases;

const personAt = (act: Act, rank: number): WholeHero & { ra: number } => {
  const id = holderOf(act.server, rank);
  return { ...(fighterBy(id) ?? other(act, id)), ra: rank };
};

/** Before the first win each opponent is the weakest of so many, so that any player can win. */
const FIRST_DRAWS = 10;

function weakest(act: Act, ranks: readonly number[]) {
  const strengths = new Map(ranks.map((rank) => [rank, strengthOf(personAt(act, rank).ho)]));
  return ranks.reduce((best, rank) => (strengths.get(rank)! < strengths.get(best)! ? rank : best));
}

/**
 * One opponent near to the player's rank, one higher, one higher still; the first three meet each other and the fourth.
 */
function drawRanks(act: Act) {
  const own = standing(act).rank || LAST_RANK + 1;
  if (own <= OPPONENTS) return [1, 2, 3, 4].filter((rank) => rank !== own).slice(0, OPPONENTS);
  const step = Math.max(1, (own * REACH) / OPPONENTS);
  return Array.from({ length: OPPONENTS }, (_, i) => {
    const [least, most] = [own - step * (i + 1), own - step * i - 1].map(Math.ceil) as [number, number];
    const draw = () => act.between(Math.max(1, least), Math.max(1, most));
    return standing(act).rank ? draw() : weakest(act, Array.from({ length: FIRST_DRAWS }, draw));
  });
}

/** The opponents stay the same until the player asks for others, or a rank has changed. */
function opponents(act: Act, anew: boolean) {
  const own = shown(act);
  const { rank } = standing(act);
  const hold = own.ranks.length && own.rank === rank && own.ranks.every((each) => isThere(act, each));
  if (anew || !hold) {
    const ranks = drawRanks(act).map((each) => ({ rank: each, id: holderOf(act.server, each) }));
    Object.assign(own, { rank, ranks });
  }
  return own.ranks.map((each) => personAt(act, each.rank));
}
const isThere = (act: Act, { rank, id }: { rank: number; id: number }) => holderOf(act.server, rank) === id;

/** A player who has beaten a better one takes that rank, if it has not changed meanwhile. */
function swapRanks(act: Act, opponent: number, rank: number) {
  const own = standing(act);
  const left = own.rank || freeBelow(act.server, rank);
  const rises = (!own.rank || rank < own.rank) && isThere(act, { rank, id: opponent });
  if (!rises) return;
  own.rank = rank;
  if (!act.server.players.get(opponent)) return;
  act.server.change(opponent, (beaten) => {
    standing(beaten).rank = left;
  });
}

/** The arena, where players fight for ranks. */
export default feature({
  [newDay]: payRank,
  arena_info(act) {
    if (act.player.user.ca < ARENA_LEVEL) refuse(Code.levelTooLow);
    const way = act.whole('way', 0, 2);
    const used = today(act);
    const left = () => rules.redraws - used.redraws;
    if (way) {
      const price = redrawPrice(left(), known);
      // The player may have used up the free redraws on another phone.
      if (left() < 1 || (price && way === 1)) refuse(Code.failed);
      if (price) act.pay({ id: ItemId.Gem, nm: price });
      used.redraws++;
    }
    const is = opponents(act, way > 0);
    return { ra: standing(act).rank || -1, nm: challengesLeft(act), buy: purchasesLeft(act), fl: left(), is };
  },
  arena_buy(act) {
    const price = challengePrice(purchasesLeft(act), known);
    if (!price || purchasesLeft(act) < 1) return refuse(Code.failed);
    act.pay({ id: ItemId.Gem, nm: price });
    today(act).purchases++;
    return { nm: challengesLeft(act), buy: purchasesLeft(act) };
  },
  arena_rank: (act) => ({
    is: Array.from({ length: BOARD }, (_, index) => {
      const { uid = 0, na, ra, hul, hd, ho } = personAt(act, index + 1);
      return { uid, na, ra, hul, hd, ft: ho.ft ?? 0 };
    }),
  }),
  arena_rank_top3: (act) => ({ is: [1, 2, 3].map((rank) => personAt(act, rank)) }),

  arena_begin(act) {
    if (act.player.user.ca < ARENA_LEVEL) refuse(Code.levelTooLow);
    const opponent = act.whole('uid', 1);
    const rank = act.whole('ra', 1);
    const { rank: own, ranks } = shown(act);
    if (own !== standing(act).rank) refuse(Refused.ownRank);
    if (!ranks.some((each) => each.rank === rank && each.id === opponent)) refuse(Code.noSuchPlayer);
    if (!isThere(act, { rank, id: opponent })) refuse(Refused.movedUp);
    if (duelsOfOthers(act).some(({ by }) => by === opponent)) refuse(Refused.fights);
    const begun = sameDuel(act, { opponent, rank });
    if (begun) return begun;
    if (!challengesLeft(act)) refuse(Code.failed);
    today(act).fights++;
    return beginDuel(act, { opponent, rank });
  },
  arena_finish: (act) =>
    finishDuel(act, 'rank', ({ opponent, prize: rank, won }) => {
      did(act, 'arena');
      if (won) did(act, 'arenaWin');
      const points = { id: ItemId.ArenaPoint, nm: won ? rules.won : rules.lost };
      hand(act, points);
      if (won) swapRanks(act, opponent, rank);
      return { rw: [points] };
    }),
});
