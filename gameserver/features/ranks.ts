import type { RankEntry } from '../../src/net/operations/arena';
import { computerPlayers } from '../computerPlayers';
import { feature } from '../feature';
import type { GameServer } from '../GameServer';

/** So many are told, and so many on each side of whoever asks. */
const TOP = 100;
const AROUND = 3;

/** What players of a level have reached, more or less: the computer's do not walk the road. */
const STAGES_PER_LEVEL = 2;
const POWER_PER_LEVEL = 2000;

/** On each board: progress on the road, power, and level. */
type Scores = readonly [road: number, power: number, level: number];

function everybody({ players }: GameServer) {
  const real = [...players.all()].flatMap(({ id, user, hero }) => {
    const scores: Scores = [user.lv, hero?.ft ?? 0, user.ca];
    return hero ? [{ uid: id, na: user.na, hul: user.hul, scores }] : [];
  });
  const others = computerPlayers.map(({ uid = 0, na, hul, ca }) => {
    const scores: Scores = [STAGES_PER_LEVEL * ca, POWER_PER_LEVEL * ca, ca];
    return { uid, na, hul, scores };
  });
  return [...real, ...others];
}

/** All players, the best first; of two with the same score the one who came first. */
export function rankingOf(server: GameServer, board: number): RankEntry[] {
  return everybody(server)
    .map(({ scores, ...player }) => ({ ...player, sc: scores[board - 1]! }))
    .sort((a, b) => b.sc - a.sc || a.uid - b.uid)
    .map((player, index) => ({ ...player, ra: index + 1 }));
}

export const ranks = feature({
  'rank/list'(act) {
    const ranking = rankingOf(act.server, act.whole('tp', 1, 3));
    const own = ranking.findIndex(({ uid }) => uid === act.player.id);
    const around = own < 0 ? [] : ranking.slice(Math.max(0, own - AROUND), own + AROUND + 1);
    return { is: ranking.slice(0, TOP), ism: around };
  },
});
