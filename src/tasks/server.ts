import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature, progress } from '../../gameserver/feature';
import type { Player } from '../../gameserver/Player';
import { perPlayer } from '../../gameserver/perPlayer';
import { taskProgress } from '../../gameserver/progress';
import { strangersTo } from '../friends/friendships.server';
import type { MainTaskRecord } from '../net/operations/tasks';
import type { MainTaskRow } from './MainTask';
import { nextTask, taskAt } from './rules';
import { TaskType } from './TaskType';

/** In the push of a task's progress. */
const MAIN = 4;

/** How many of each kind were claimed, and the kind of the present task. */
const line = perPlayer('mainTask', () => ({ claimed: {} as Record<number, number>, kind: 0 }));

/** The player's present task; undefined when none is left, or none was asked for yet. */
export function mainTask(player: Player): MainTaskRecord | undefined {
  const { kind, claimed } = line.of(player);
  const idx = claimed[kind] ?? 0;
  return taskAt(kind, idx) && { ftp: kind, idx, sc: taskProgress(player, kind) };
}

/** Chooses the present task anew. */
function present(act: Act) {
  const { player } = act;
  const own = line(act);
  const isDone = ({ ftype, schedule }: MainTaskRow) => taskProgress(player, ftype) >= schedule;
  const people = strangersTo(act);
  const isPossible = ({ ftype, schedule }: MainTaskRow) =>
    ftype !== TaskType.AddFriend || taskProgress(player, ftype) + people >= schedule;
  own.kind = nextTask(own.claimed, player.user.ca, isDone, isPossible)?.ftype ?? 0;
  return mainTask(player);
}

/** The main tasks, one at a time. */
export default feature({
  [progress](before, after) {
    const [was, is] = [mainTask(before), mainTask(after)];
    return was && is && was.ftp === is.ftp && was.sc !== is.sc ? [{ tp: MAIN, id: is.ftp, sc: is.sc }] : [];
  },

  main_task_info: (act) => ({ is: present(act) }),

  main_task_claim(act) {
    const is = mainTask(act.player);
    const task = is && taskAt(is.ftp, is.idx);
    if (!task || is.ftp !== act.whole('ftp') || is.idx !== act.whole('idx') || is.sc < task.schedule)
      return refuse(Code.failed);
    act.give(...task.items);
    line(act).claimed[is.ftp] = is.idx + 1;
    return { gs: task.items, is: present(act) };
  },
});
