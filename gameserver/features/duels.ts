import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { computerPlayers } from '../computerPlayers';
import { did } from '../deeds';
import { feature } from '../feature';
import { part } from '../part';

/** The client's duels end by themselves after three minutes; some more for the way. */
const LONGEST = 4 * 60 * 1000;
const POINTS = 2006;
const PITS = 3;

/** Why there is no duel now, each with a text of its own. */
const Busy = { caught: 53, fights: 54, arenaFights: 63, movedUp: 64 } as const;

interface Duel {
  wid: number;
  opponent: number;
  begun: number;
  /** The pit that a captive is for, or the rank that is fought for. */
  pit?: number;
  rank?: number;
}

interface Duels {
  count: number;
  open: Duel | null;
  /** What was said at the end of the last one. */
  ended?: { wid: number; answer: object };
}

/** The duel that a player fights now, and how many there have been. */
const duels = part<Duels>('duels', () => ({ count: 0, open: null }));
/** Who sits in which pit of a player's mine, and since when. */
export const captives = part<Record<number, { id: number; since: number }>>('captives', () => ({}));
/** A player's place in the arena; 0 before the first win. The computer's players fill the places in between. */
export const arena = part('arena', () => ({ rank: 0 }));

function openDuelsBut(act: Act) {
  const others = [...act.server.players.all()].filter(({ id }) => id !== act.player.id);
  return others.flatMap((player) => {
    const { open } = duels({ player });
    return open && act.now - open.begun < LONGEST ? { ...open, by: player.id } : [];
  });
}

/** Another player, or one of the computer's. */
function opponentOf(act: Act, id: number) {
  const exists = act.server.players.get(id)?.hero || computerPlayers.some(({ uid }) => uid === id);
  return exists && id !== act.player.id ? id : refuse(Code.noSuchPlayer);
}

function begin(act: Act, duel: Pick<Duel, 'opponent' | 'pit' | 'rank'>) {
  const own = duels(act);
  own.count++;
  const wid = act.player.id * 100_000 + own.count;
  own.open = { ...duel, wid, begun: act.now };
  return { wid };
}

interface End {
  opponent: number;
  prize: number;
  won: boolean;
}

/**
 * Each duel ends once, and for what it was fought: a captive's pit or a rank. Whoever tells of it again has missed the
 * answer, and hears it once more.
 */
function finish<Answer extends object>(
  act: Act<{ wid: number; st: number }>,
  prize: 'pit' | 'rank',
  settle: (end: End) => Answer,
) {
  const own = duels(act);
  const { open, ended } = own;
  const wid = act.whole('wid', 1);
  if (ended?.wid === wid) return ended.answer as Answer;
  if (!open?.[prize] || open.wid !== wid) return refuse(Code.failed);
  own.open = null;
  const answer = settle({ opponent: open.opponent, prize: open[prize], won: act.whole('st', 0, 1) === 1 });
  own.ended = { wid, answer };
  return answer;
}

/** Who stands on each rank of the arena, the first one first. */
function ladder(act: Act) {
  const placed = new Map([...act.server.players.all()].map((player) => [arena({ player }).rank, player.id]));
  placed.delete(0);
  const computers = computerPlayers.map(({ uid }) => uid!).reverse();
  const ranks: number[] = [];
  while (computers.length || placed.size) {
    const next = placed.get(ranks.length + 1) ?? computers.shift();
    placed.delete(ranks.length + 1);
    ranks.push(next ?? 0);
  }
  return ranks;
}

/** The next place that no player holds. */
function freeBelow(act: Act, rank: number) {
  const ranks = ladder(act);
  let free = rank + 1;
  while (act.server.players.get(ranks[free - 1] ?? 0)) free++;
  return free;
}

/** Duels with other players. The client fights them, and tells who has won. */
export const duelling = feature({
  pvp_begin(act) {
    const opponent = opponentOf(act, act.whole('fid', 1));
    const others = openDuelsBut(act);
    if (others.some((duel) => duel.pit && duel.opponent === opponent)) refuse(Busy.caught);
    if (others.some(({ by }) => by === opponent)) refuse(Busy.fights);
    return begin(act, { opponent, pit: Math.max(1, act.whole('p', 0, PITS)) });
  },
  pvp_finish: (act) =>
    finish(act, 'pit', ({ opponent, prize: pit, won }) => {
      if (won) {
        captives(act)[pit] = { id: opponent, since: act.now };
        did(act, 'capture');
      }
      return {};
    }),

  arena_begin(act) {
    const opponent = opponentOf(act, act.whole('uid', 1));
    const rank = act.whole('ra');
    if (openDuelsBut(act).some((duel) => duel.by === opponent)) refuse(Busy.arenaFights);
    if (ladder(act)[rank - 1] !== opponent) refuse(Busy.movedUp);
    return begin(act, { opponent, rank });
  },
  /** Whoever beats a better one takes that one's place, if it is still that one's. */
  arena_finish: (act) =>
    finish(act, 'rank', ({ opponent, prize: rank, won }) => {
      did(act, 'arena');
      if (won) did(act, 'arenaWin');
      const own = arena(act);
      const left = own.rank || freeBelow(act, rank);
      const rises = won && rank < left && ladder(act)[rank - 1] === opponent;
      if (rises) own.rank = rank;
      // A win is worth more than a tidy bag.
      const rw = act.giveWhatFits({ id: POINTS, nm: won ? 20 : 5 });
      if (rises && act.server.players.get(opponent)) {
        act.server.change(opponent, (other) => {
          arena(other).rank = left;
        });
      }
      return { rw };
    }),
});
