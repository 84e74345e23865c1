import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { type Deed, mostWith, timesOf } from '../../gameserver/deeds';
import { feature, progress } from '../../gameserver/feature';
import type { Player } from '../../gameserver/Player';
import { personBy } from '../../gameserver/people';
import { perPlayer } from '../../gameserver/perPlayer';
import { featProgress } from '../../gameserver/progress';
import { ItemId } from '../core/tables/ItemId';
import type { AchievementRecord, GameStatistic } from '../net/operations/tasks';
import { Achieve } from './Achieve';
import { isClaimable, rowOf } from './rules';

/** In the push of a task's progress. */
const ACHIEVEMENT = 3;

/** How many tiers of each achievement are paid. */
const tiers = perPlayer<Record<number, number>>('achievements', () => ({}));

const recordOf = (act: Act, tid: number): AchievementRecord => ({
  tid,
  cl: tiers(act)[tid] ?? 0,
  sc: featProgress(act.player, tid),
});

/** The statistics of the player's life that are counts, by their numbers on the wire. */
const COUNTED: Readonly<Record<number, Deed>> = { 3: 'raid', 4: 'raided', 5: 'revenge', 6: 'wanted', 9: 'adventure' };
/** The statistics that name another player: the one whom he raided most, and the one who raided him most. */
const RIVALS: Readonly<Record<number, Deed>> = { 7: 'raid', 8: 'raided' };

function life({ player, server }: Act): GameStatistic[] {
  const counted = Object.entries(COUNTED).map(([ftp, deed]) => ({ ftp: Number(ftp), sc: timesOf(player, deed) }));
  const rivals = Object.entries(RIVALS).flatMap(([ftp, deed]) => {
    const most = mostWith(player, deed);
    const other = most && personBy(server, most.id);
    const p: GameStatistic['p'] = other && [other.na, most.id, other.hul];
    return p ? [{ ftp: Number(ftp), sc: most!.times, p }] : [];
  });
  return [{ ftp: 1, sc: player.born }, ...counted, ...rivals];
}

/** The achievements that have made progress. */
const news = (before: Player, after: Player) =>
  Achieve.flatMap(({ id }) => {
    const sc = featProgress(after, id);
    return sc === featProgress(before, id) ? [] : [{ tp: ACHIEVEMENT, id, sc }];
  });

/** Long-running achievements, and the player's life in numbers. */
export default feature({
  [progress]: news,

  achieve_info: (act) => ({ ias: Achieve.map(({ id }) => recordOf(act, id)), igs: life(act) }),

  achieve_claim(act) {
    const tid = act.whole('tid', 1, Achieve.length);
    const record = recordOf(act, tid);
    if (!isClaimable(record)) refuse(Code.failed);
    const gs = [{ id: ItemId.Gem, nm: rowOf(tid).gems[record.cl]! }];
    act.give(...gs);
    const cl = record.cl + 1;
    tiers(act)[tid] = cl;
    return { tid, cl, gs };
  },
});
