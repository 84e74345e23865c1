import { FIRST_ATTACK } from '../src/battle/rules';
import { MINUTE } from '../src/core/time';
import type { Act } from './Act';
import { Code, refuse } from './codes';
import { part } from './part';

/** What all duels between players have in common: the client fights them, and tells who has won. */

/** They end by themselves after three minutes; some more for the way. */
const LONGEST = 4 * MINUTE;
/** Nobody is beaten before the first blow. How long it takes to strike, and the way to the fight, differ by phone. */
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

/** The duel that a player fights now, and how many there have been; and what was said at the end of the last one. */
const duels = part('duels', () => ({
  count: 0,
  open: null as Duel | null,
  ended: undefined as { wid: number; answer: object } | undefined,
}));

/** Those that others fight at this moment. */
export function duelsOfOthers(act: Act) {
  const others = [...act.server.players.all()].filter(({ id }) => id !== act.player.id);
  return others.flatMap((player) => {
    const { open } = duels.of(player);
    return open && act.now - open.begun < LONGEST ? { ...open, by: player.id } : [];
  });
}

/** A duel that is begun once more: its beginner has missed the answer. */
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
 * Each duel ends once, and for what it was fought. Whoever tells of it again has missed the answer, and hears it once
 * more.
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
