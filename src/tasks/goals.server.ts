/*
 * Answers the requests for daily tasks and for the staged goals of new players. A list is worked
 * out anew for each request: progress comes from the counters, of today or of the whole game, and
 * is compared with each goal's target. Only the claimed ids are kept here, while the player's
 * `stg` picks the stage. Claims are checked against the same list that the player is shown.
 */
import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature } from '../../gameserver/feature';
import type { Player } from '../../gameserver/Player';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { progressToday, taskProgress } from '../../gameserver/progress';
import { DailyTask, type Goal } from './DailyTask';
import { NoviceGoal } from './NoviceGoal';
import { isStageDone, TaskState } from './rules';

/** The goals whose rewards were claimed: today's, and those of all stages. */
const dailyClaims = daily('dailyTasks', () => ({ claimed: [] as number[] }));
const noviceClaims = perPlayer('noviceGoals', () => ({ claimed: [] as number[] }));

type Count = (player: Player, kind: Goal['ftype']) => number;

const listed = ({ player }: Act, goals: readonly Goal[], { claimed }: { claimed: readonly number[] }, count: Count) =>
  goals.map(({ id, ftype, schedule }) => {
    const sc = count(player, ftype);
    const reached = sc >= schedule ? TaskState.Reached : TaskState.Open;
    // A claim outweighs progress: with 3 of 3 digs the state is 1, and after the claim 2.
    return { tid: id, st: claimed.includes(id) ? TaskState.Claimed : reached, sc, ftp: ftype };
  });

const today = (act: Act) => listed(act, DailyTask, dailyClaims(act), progressToday);
/** Nothing once all stages are done. */
const stage = (act: Act) => listed(act, NoviceGoal[act.player.user.stg]?.goals ?? [], noviceClaims(act), taskProgress);

/** Pays for a goal that is reached, once. */
function claim(
  act: Act<{ tid: number }>,
  records: ReturnType<typeof listed>,
  goals: readonly Goal[],
  own: { claimed: number[] },
) {
  const tid = act.whole('tid', 1);
  // An unknown id finds no record and is refused just like an open or claimed one.
  if (records.find((record) => record.tid === tid)?.st !== TaskState.Reached) refuse(Code.failed);
  const { items } = goals.find(({ id }) => id === tid)!;
  act.give(...items);
  // Without this the next list would show the goal as reached again, and it would pay twice.
  own.claimed.push(tid);
  return { tid, gs: [...items] };
}

/** What new players work through in stages, and then all players each day. */
export default feature({
  daily_task_info: (act) => ({ is: today(act).map(({ ftp, ...record }) => record) }),
  daily_task_claim: (act) => claim(act, today(act), DailyTask, dailyClaims(act)),

  novice_goal_info: (act) => ({ is: stage(act) }),
  novice_goal_claim(act) {
    const { gs } = claim(act, stage(act), NoviceGoal[act.player.user.stg]?.goals ?? [], noviceClaims(act));
    return { gs };
  },
  novice_stage_claim(act) {
    const { user } = act.player;
    // `stg` counts finished stages, so at 0 the request must name stage 1. After the last stage
    // the list is empty and never done, so the row read below exists.
    if (act.whole('stg', 1) !== user.stg + 1 || !isStageDone(stage(act))) refuse(Code.failed);
    const { reward } = NoviceGoal[user.stg]!;
    // The reward is read before `stg` moves on to the next stage.
    act.give(...reward);
    user.stg++;
    return { gs: [...reward] };
  },
});
