import { DAY, HOUR } from '../../src/core/time';
import type { MainTaskRecord } from '../../src/net/operations/tasks';
import type { MainTaskRow } from '../../src/tasks/MainTask';
import { ASKED_FROM, nextTask, taskAt, VISIT } from '../../src/tasks/rules';
import type { TaskKind } from '../../src/tasks/TaskType';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { feature, progress } from '../feature';
import { outlook } from '../outlook';
import type { Player } from '../Player';
import { part } from '../part';
import { taskProgress } from '../progress';

/** In the push of a task's progress. */
const MAIN = 4;

/** The least time over which the player's pace is measured, so that it holds for workdays and Sundays. */
const WHILE = 4 * DAY;
/** A task that the player has seen so often, over such a time, without any progress is not offered again today. */
const [LOOKS, PATIENCE] = [3, HOUR];
/** How far away such a task counts: further than all but the impossible ones. */
const LATER = 100 * DAY;

/** The player's progress in all kinds of tasks at a time. */
interface Mark {
  at: number;
  counts: Record<number, number>;
}

/** How many of each kind were claimed, and the kind of the present task. */
const line = part('mainTask', () => ({ claimed: {} as Record<number, number>, kind: 0 }));
/** The pace is measured from the older mark, until the newer one is old enough to replace it. */
const pace = part('taskPace', () => ({ marks: [] as Mark[] }));
/**
 * Since when and how often the present task was seen at its present count; and the tasks left alone, at which count and
 * when.
 */
const interest = part('taskInterest', () => ({
  ...{ kind: 0, count: 0, since: 0, looks: 0 },
  left: {} as Record<number, { count: number; at: number }>,
}));

/** The player's present task; undefined when none is left, or none was asked for yet. */
export function mainTask(player: Player): MainTaskRecord | undefined {
  const { kind, claimed } = line.of(player);
  const idx = claimed[kind] ?? 0;
  return taskAt(kind, idx) && { ftp: kind, idx, sc: taskProgress(player, kind) };
}

/** Chooses the present task anew. */
function present(act: Act) {
  const own = line(act);
  const waitFor = waits(act);
  const next = nextTask(own.claimed, act.player.user.ca, waitFor, own.kind);
  own.kind = next?.ftype ?? 0;
  const is = mainTask(act.player);
  look(act, is && waitFor(next!) <= VISIT ? is : { ftp: 0, sc: 0 });
  return is;
}

/** Counts how often the player has seen a task that he can do now, without any progress. */
function look(act: Act, { ftp, sc }: Pick<MainTaskRecord, 'ftp' | 'sc'>) {
  const own = interest(act);
  if (own.kind === ftp && own.count === sc) own.looks++;
  else Object.assign(own, { kind: ftp, count: sc, since: act.now, looks: 1 });
}

/** The milliseconds until the player could have done a task; 0 when it is done. */
function waits(act: Act) {
  const days = paceOf(act);
  const left = leftAlone(act);
  return (task: MainTaskRow) => {
    const kind = task.ftype as TaskKind;
    const count = taskProgress(act.player, kind);
    if (count >= task.schedule) return 0;
    if (left[kind]) return LATER;
    return Math.max(1, outlook(act, kind, count, task.schedule) ?? days(task) * DAY);
  };
}

/** The kinds of tasks that the player leaves alone. One comes back after a day, or when he makes progress in it. */
function leftAlone(act: Act) {
  const { player, now } = act;
  const { kind, count, since, looks, left } = interest(act);
  if (kind && looks >= LOOKS && now - since >= PATIENCE) left[kind] = { count, at: now };
  for (const [other, { count, at }] of Object.entries(left))
    if (count !== taskProgress(player, Number(other)) || now - at >= DAY) delete left[Number(other)];
  return left;
}

/** The days until the player will have done a task, at his present pace. */
function paceOf(act: Act) {
  const { now, player } = act;
  const own = pace(act);
  const counts = Object.fromEntries(Object.keys(ASKED_FROM).map((kind) => [kind, taskProgress(player, Number(kind))]));
  const [older = { at: player.born, counts: {} as Mark['counts'] }, newer] = own.marks;
  if (!newer || now - newer.at >= WHILE) own.marks = [newer ?? older, { at: now, counts }];
  return ({ ftype, schedule }: MainTaskRow) => {
    const count = counts[ftype] ?? 0;
    const gained = count - (older.counts[ftype] ?? 0);
    return gained ? (((schedule - count) / gained) * (now - older.at)) / DAY : Number.POSITIVE_INFINITY;
  };
}

/** The main tasks, one at a time. */
export const tasks = feature({
  [progress](before, after) {
    const [was, is] = [mainTask(before), mainTask(after)];
    return was && is && was.ftp === is.ftp && was.sc !== is.sc ? [{ tp: MAIN, id: is.ftp, sc: is.sc }] : [];
  },

  main_task_info: (act) => ({ is: present(act) }),

  main_task_claim(act) {
    const own = line(act);
    const is = mainTask(act.player);
    const task = is && taskAt(is.ftp, is.idx);
    if (!task || is.ftp !== act.whole('ftp') || is.idx !== act.whole('idx') || is.sc < task.schedule)
      return refuse(Code.failed);
    act.give(...task.items);
    own.claimed[is.ftp] = is.idx + 1;
    own.kind = 0;
    return { gs: task.items, is: present(act) };
  },
});
