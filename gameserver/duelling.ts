import { FIRST_ATTACK } from '../src/battle/rules';
import { MINUTE } from '../src/core/time';
import type { Act } from './Act';
import { Code, refuse } from './codes';
import { perPlayer } from './perPlayer';

/** What all duels between players have in common: the client fights them, and tells who has won. */

/** A duel ends after three minutes; one more is for the network. */
const LONGEST = 4 * MINUTE;
/** No duel can be won before its first blow. The time that the rest takes differs by phone. */
export const SHORTEST = FIRST_ATTACK;

interface Duel {
  wid: number;
  opponent: number;
  begun: number;
  /** What it is fought for: the pit of a mine, or a rank of the arena. */
  pit?: number;
  rank?: number;
}
type Prize = 'pit' | 'rank';

/** The player's present duel, how many there have been, and the answer to the end of the last one. */
const duels = perPlayer('duels', () => ({
  count: 0,
  open: null as Duel | null,
  ended: undefined as { wid: number; answer: object } | undefined,
}));

/** The duels that other players fight now. */
export function duelsOfOthers(act: Act) {
  const others = [...act.server.players.all()].filter(({ id }) => id !== act.player.id);
  return others.flatMap((player) => {
    const { open } = duels.of(player);
    return open && act.now - open.begun < LONGEST ? { ...open, by: player.id } : [];
  });
}

/** The present duel, if this one is the same: the client has missed the answer, and asks again. */
export function sameDuel(act: Act, { opponent, rank }: Pick<Duel, 'opponent' | 'rank'>) {
  const { open } = duels(act);
  const isSame = open?.opponent === opponent && open.rank === rank && act.now - open.begun < LONGEST;
  return isSame ? { wid: open.wid } : undefined;
}

export function beginDuel(act: Act, duel: Omit<Duel, 'wid' | 'begun'>) {
  const own = duels(act);
  own.count++;
  const wid = act.player.id * 100_000 + own.count;
  own.open = { ...duel, wid, begun: act.now };
  return { wid };
}

/**
 * Ends the present duel, if it was fought for this prize. A client that has missed the answer and asks again gets the
 * same one.
 */
export function finishDuel<Answer extends object>(
  act: Act<{ wid: number; st: number }>,
  prize: Prize,
  settle: (end: Duel & { prize: number; won: boolean }) => Answer,
) {
  const own = duels(act);
  const { open, ended } = own;
  const wid = act.whole('wid', 1);
  if (ended?.wid === wid) return ended.answer as Answer;
  if (!open?.[prize] || open.wid !== wid) return refuse(Code.failed);
  const won = act.whole('st', 0, 1) === 1;
  if (won && act.now < open.begun + SHORTEST) refuse(Code.failed);
  own.open = null;
  const answer = settle({ ...open, prize: open[prize], won });
  own.ended = { wid, answer };
  return answer;
}
