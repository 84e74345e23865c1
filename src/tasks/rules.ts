import { ARENA_LEVEL } from '../arena/rules';
import { MINE_LEVEL } from '../mine/rules';
import type { AchievementRecord, TaskRecord } from '../net/operations/tasks';
import { Achieve, Feat } from './Achieve';
import { chainOf, type MainTaskRow } from './MainTask';
import { NoviceGoal } from './NoviceGoal';
import { TaskType } from './TaskType';

/** The number of tasks of each kind that a player has finished. */
export type Claimed = Readonly<Record<number, number>>;

/** The level from which on a player can get tasks of a kind, since their feature is locked before. */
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

/**
 * The next main task: the first one in the line that is open to the player and can be done, but one that is already done
 * comes before.
 */
export function nextTask(
  claimed: Claimed,
  level: number,
  isDone: (task: MainTaskRow) => boolean,
  isPossible = (_: MainTaskRow) => true,
): MainTaskRow | undefined {
  const open = Object.entries(ASKED_FROM).flatMap(([kind, from]) => {
    const next = taskAt(Number(kind), claimed[Number(kind)] ?? 0);
    return next && level >= from && isPossible(next) ? next : [];
  });
  const line = open.sort((a, b) => a.id - b.id);
  return line.find(isDone) ?? line[0];
}

/** The task at a position in a chain, counted from 0. */
export const taskAt = (ftype: number, position: number) => chainOf(ftype)[position];

// Daily tasks and the goals of new players

/** The server's states of a task: under way, reached, and claimed. */
export const TaskState = { Open: 0, Reached: 1, Claimed: 2 } as const;
const isClaimed = ({ st }: TaskRecord) => st > TaskState.Reached;

/** The number of rewards in a list that the player can claim. */
export const waiting = (records: readonly TaskRecord[]) => records.filter(({ st }) => st === TaskState.Reached).length;

/** Whether a stage's reward can be claimed: after those of all its goals. */
export const isStageDone = (goals: readonly TaskRecord[]) => goals.length > 0 && goals.every(isClaimed);
export const claimedOf = (records: readonly TaskRecord[]) => records.filter(isClaimed).length;

/** The number of stages of goals. After the last one there are daily tasks. */
export const LAST_STAGE = NoviceGoal.length;

// Achievements

/** The index of the next tier. After the last tier it stays at that one. */
export const tierOf = ({ tid, cl }: AchievementRecord) => Math.min(cl, rowOf(tid).schedule.length - 1);

export const isTierReached = ({ tid, sc }: AchievementRecord, tier: number) =>
  sc >= (rowOf(tid).schedule[tier] ?? Infinity);
export const isClaimable = (record: AchievementRecord) => isTierReached(record, record.cl);
export const isFinished = ({ tid, cl }: AchievementRecord) => cl >= rowOf(tid).schedule.length;

/** Sorts achievements. Those with a reward to claim come first, and finished ones last. */
export function byUrgency(records: readonly AchievementRecord[]) {
  const rank = (record: AchievementRecord) => (isFinished(record) ? 2 : isClaimable(record) ? 0 : 1);
  return [...records].sort((a, b) => rank(a) - rank(b) || a.tid - b.tid);
}

/** The progress of the next tier. For the achievement of stages it is counted in chapters. */
export function tierProgress(record: AchievementRecord): { reached: number; target: number } {
  const tier = tierOf(record);
  if (record.tid === Feat.Chapters) return { reached: tier + Number(isTierReached(record, tier)), target: tier + 1 };
  return { reached: record.sc, target: rowOf(record.tid).schedule[tier]! };
}

export const rowOf = (tid: number) => Achieve[tid - 1]!;
