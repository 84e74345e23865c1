import { DAY } from '../../src/core/time';
import type { MainTaskRow } from '../../src/tasks/MainTask';
import { ASKED_FROM, nextTask, taskAt } from '../../src/tasks/rules';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { feature, progress } from '../feature';
import type { Player } from '../Player';
import { part } from '../part';
import { taskProgress } from '../progress';

/** In the push of a task's progress. */
const MAIN = 4;

/** How long the player's pace is measured at least; it shall know both his workdays and his Sundays. */
const WHILE = 4 * DAY;

/** How far the player was with all kinds of tasks at a time. */
interface Mark {
  at: number;
  counts: Record<number, number>;
}

/** What was claimed of each kind, and the kind of the present task. */
const line = part('mainTask', () => ({ claimed: {} as Record<number, number>, kind: 0 }));
/**
 * Since when the present task stands, and how far the player was with those that stood a day in vain. The marks tell his
 * pace: the older one holds until the newer one is old enough.
 */
const pace = part('taskPace', () => ({ since: 0, vain: {} as Mark['counts'], marks: [] as Mark[] }));

/** The player's main task; nothing when none is left, or none was asked for yet. */
export function mainTask(player: Player) {
  const { kind, claimed } = line.of(player);
  const idx = claimed[kind] ?? 0;
  const task = taskAt(kind, idx);
  return task && { task, is: { ftp: kind, idx, sc: taskProgress(player, kind) } };
}

/** The present task stays until it is claimed; after a day it makes room for one that is nearer by now. */
function present(act: Act) {
  const own = line(act);
  const kept = pace(act);
  const now = mainTask(act.player);
  if (!now || (now.is.sc < now.task.schedule && act.now - kept.since >= DAY)) {
    if (now) kept.vain[now.is.ftp] = now.is.sc;
    kept.since = act.now;
    own.kind = nextTask(own.claimed, act.player.user.ca, paceOf(act))?.ftype ?? 0;
  }
  return mainTask(act.player)?.is;
}

/** In how many days the player will have done a task, if he goes on as of late. */
function paceOf(act: Act) {
  const { now, player } = act;
  const own = pace(act);
  const counts = Object.fromEntries(Object.keys(ASKED_FROM).map((kind) => [kind, taskProgress(player, Number(kind))]));
  const [older = { at: player.born, counts: {} as Mark['counts'] }, newer] = own.marks;
  if (!newer || now - newer.at >= WHILE) own.marks = [newer ?? older, { at: now, counts }];
  return ({ ftype, schedule }: MainTaskRow) => {
    const count = counts[ftype] ?? 0;
    if (count >= schedule) return 0;
    // Until he goes on with it by himself.
    if (own.vain[ftype] === count) return Infinity;
    // What he has never done he is to discover now.
    if (!count) return 0;
    const gained = count - (older.counts[ftype] ?? 0);
    return (((schedule - count) / gained) * (now - older.at)) / DAY;
  };
}

/** The main tasks, one at a time. */
export const tasks = feature({
  [progress](before, after) {
    const [was, is] = [mainTask(before)?.is, mainTask(after)?.is];
    const isSame = was && is && was.ftp === is.ftp && was.idx === is.idx;
    return isSame && was.sc !== is.sc ? [{ tp: MAIN, id: is.ftp, sc: is.sc }] : [];
  },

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
});
