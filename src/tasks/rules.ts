import { ARENA_LEVEL } from '../arena/rules';
import { MINE_LEVEL } from '../mine/rules';
import type { AchievementRecord, TaskRecord } from '../net/operations/tasks';
import { Achieve, Feat } from './Achieve';
import { chainOf, type MainTaskRow } from './MainTask';
import { NoviceGoal } from './NoviceGoal';
import { TaskType } from './TaskType';

/** How many tasks of each kind a player has behind him. */
export type Claimed = Readonly<Record<number, number>>;

/** From which level on a kind of task can be asked for: nobody is sent to do what cannot be done yet. */
export const ASKED_FROM: Readonly<Record<number, number>> = {
  [TaskType.Boss]: 1,
  [TaskType.Level]: 1,
  [TaskType.Adventure]: 3,
  [TaskType.Title]: 3,
  [TaskType.PetLevel]: 1,
  [TaskType.PetStar]: 3,
  [TaskType.AddFriend]: 4,
  [TaskType.Arena]: ARENA_LEVEL,
  [TaskType.SlotLevel]: 15,
  [TaskType.Raid]: 18,
  [TaskType.Dig]: MINE_LEVEL,
  [TaskType.MineOre]: MINE_LEVEL,
  [TaskType.Forge]: 20,
  [TaskType.CastleOre]: 24,
};

/** The task that comes next: of those that are open to a player the first in the line, but what he has done already before. */
export function nextTask(
  claimed: Claimed,
  level: number,
  isDone: (task: MainTaskRow) => boolean,
): MainTaskRow | undefined {
  const open = Object.entries(ASKED_FROM).flatMap(([kind, from]) => {
    const next = taskAt(Number(kind), claimed[Number(kind)] ?? 0);
    return next && level >= from ? next : [];
  });
  const line = open.sort((a, b) => a.id - b.id);
  return line.find(isDone) ?? line[0];
}

/** The task at a place of a chain, which counts from 0. */
export const taskAt = (ftype: number, position: number) => chainOf(ftype)[position];

// Daily tasks and the goals of new players

/** How a task stands with the server: under way, reached, and claimed. */
export const TaskState = { Open: 0, Reached: 1, Claimed: 2 } as const;
const isClaimed = ({ st }: TaskRecord) => st > TaskState.Reached;

/** How many rewards of a list wait for the player. */
export const waiting = (records: readonly TaskRecord[]) => records.filter(({ st }) => st === TaskState.Reached).length;

/** A stage of goals pays once all of them have. */
export const isStageDone = (goals: readonly TaskRecord[]) => goals.length > 0 && goals.every(isClaimed);
export const claimedOf = (records: readonly TaskRecord[]) => records.filter(isClaimed).length;

/** The last stage of goals; from then on there are daily tasks. */
export const LAST_STAGE = NoviceGoal.length;

// Achievements

/** The tier that comes next; after the last one, that stays. */
export const tierOf = ({ tid, cl }: AchievementRecord) => Math.min(cl, rowOf(tid).schedule.length - 1);

export const isTierReached = ({ tid, sc }: AchievementRecord, tier: number) =>
  sc >= (rowOf(tid).schedule[tier] ?? Infinity);
export const isClaimable = (record: AchievementRecord) => isTierReached(record, record.cl);
export const isFinished = ({ tid, cl }: AchievementRecord) => cl >= rowOf(tid).schedule.length;

/** All achievements: first what can be claimed, last what is finished. */
export function byUrgency(records: readonly AchievementRecord[]) {
  const rank = (record: AchievementRecord) => (isFinished(record) ? 2 : isClaimable(record) ? 0 : 1);
  return [...records].sort((a, b) => rank(a) - rank(b) || a.tid - b.tid);
}

/** How far the shown tier is. The way through the chapters is told in chapters, not in stages. */
export function tierProgress(record: AchievementRecord): { reached: number; target: number } {
  const tier = tierOf(record);
  if (record.tid === Feat.Chapters) return { reached: tier + Number(isTierReached(record, tier)), target: tier + 1 };
  return { reached: record.sc, target: rowOf(record.tid).schedule[tier]! };
}

export const rowOf = (tid: number) => Achieve[tid - 1]!;
