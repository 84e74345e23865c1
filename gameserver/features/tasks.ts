import { SLOTS } from '../../src/net/records';
import { TaskType } from '../../src/tasks/MainTask';
import { nextTask, taskAt } from '../../src/tasks/rules';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { timesOf } from '../deeds';
import { feature } from '../feature';
import type { Player } from '../Player';
import { part } from '../part';

const DAILY_TASKS = [2, 12, 23, 24, 25];
const GOALS_PER_STAGE = 3;
/** In the push of a task's progress. */
const MAIN = 4;

/** What was claimed of each kind, and the kind of the present task: it stays until it is claimed, whatever else opens. */
const line = part('mainTask', () => ({ claimed: {} as Record<number, number>, kind: 0 }));
const lineOf = ({ parts }: Player) => parts.mainTask as ReturnType<typeof line> | undefined;

/** How far a player is with each kind of task. */
const counts: Readonly<Record<number, (player: Player) => number>> = {
  [TaskType.Boss]: (player) => timesOf(player, 'boss'),
  [TaskType.Level]: ({ user }) => user.ca,
  [TaskType.SlotLevel]: ({ hero }) => SLOTS.reduce((sum, [level]) => sum + (hero?.[level] ?? 0), 0),
  [TaskType.Forge]: (player) => timesOf(player, 'forge'),
  [TaskType.CastleOre]: (player) => timesOf(player, 'castleOre'),
};

/** The player's main task; nothing when none is left, or none was asked for yet. */
export function mainTask(player: Player) {
  const { kind = 0, claimed = {} } = lineOf(player) ?? {};
  const idx = claimed[kind] ?? 0;
  const task = taskAt(kind, idx);
  return task && { task, is: { ftp: kind, idx, sc: counts[kind]?.(player) ?? 0 } };
}

/** Goes on to the next task when there is no present one. */
function present(act: Act) {
  const own = line(act);
  own.kind ||= nextTask(own.claimed, act.player.user.ca)?.ftype ?? 0;
  return mainTask(act.player)?.is;
}

/** What an act has brought on: the client hears of it at once. */
export function taskNews(before: Player, after: Player) {
  const [was, is] = [mainTask(before)?.is, mainTask(after)?.is];
  const isSame = was && is && was.ftp === is.ftp && was.idx === is.idx;
  return isSame && was.sc !== is.sc ? [{ tp: MAIN, id: is.ftp, sc: is.sc }] : [];
}

/** Tasks and achievements. */
export const tasks = feature({
  main_task_info: (act) => ({ is: present(act) }),

  main_task_claim(act) {
    const now = mainTask(act.player);
    const isIt = now && now.is.ftp === act.whole('ftp') && now.is.idx === act.whole('idx');
    if (!isIt || now.is.sc < now.task.schedule) return refuse(Code.failed);
    act.give(...now.task.items);
    const own = line(act);
    own.claimed[now.is.ftp] = now.is.idx + 1;
    own.kind = 0;
    return { gs: [...now.task.items], is: present(act) };
  },

  achieve_info: () => ({ ias: [], igs: [] }),
  daily_task_info: () => ({ is: DAILY_TASKS.map((tid) => ({ tid, st: 0, sc: 0 })) }),
  /** The goals of the player's stage. */
  novice_goal_info: ({ player }) => ({
    is: Array.from({ length: GOALS_PER_STAGE }, (_, i) => ({
      tid: GOALS_PER_STAGE * player.user.stg + i + 1,
      st: 0,
      sc: 0,
    })),
  }),
});
