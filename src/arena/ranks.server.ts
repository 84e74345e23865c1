import { feature } from '../../gameserver/feature';
import type { GameServer } from '../../gameserver/GameServer';
import { cardOfComputer, everybody } from '../../gameserver/people';
import type { RankEntry } from '../net/operations/arena';
import type { PlayerCard } from '../net/records';
import { allFighters } from './ladder.server';

/** The length of the list, and how many are told on each side of the player. */
const TOP = 100;
const AROUND = 3;

/** The field that each board ranks by: progress on the road, combat power, level. */
const SCORES = ['lv', 'ft', 'ca'] as const satisfies readonly (keyof PlayerCard)[];

/**
 * All players, the best first; of two with the same score the one who came first. The arena tells the power of its
 * fighters, so they stand on that board too.
 */
export function rankingOf(server: GameServer, board: number): RankEntry[] {
  const score = SCORES[board - 1]!;
  const fighters = score === 'ft' ? allFighters().map(cardOfComputer) : [];
  return [...everybody(server), ...fighters]
    .map(({ fuid: uid, na, hul, ...card }) => ({ uid, na, hul, sc: card[score] ?? 0 }))
    .sort((a, b) => b.sc - a.sc || a.uid - b.uid)
    .map((player, index) => ({ ...player, ra: index + 1 }));
}

export default feature({
  'rank/list'(act) {
    const ranking = rankingOf(act.server, act.whole('tp', 1, 3));
    const own = ranking.findIndex(({ uid }) => uid === act.player.id);
    const around = own < 0 ? [] : ranking.slice(Math.max(0, own - AROUND), own + AROUND + 1);
    return { is: ranking.slice(0, TOP), ism: around };
  },
});
