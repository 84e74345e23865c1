import { chainOf, MainTask, type MainTaskRow, TaskType } from './MainTask';

/** How many tasks of each kind a player has behind him. */
export type Claimed = Readonly<Record<number, number>>;

/**
 * From which level on a kind of task can be asked for. What is not listed waits for its feature: nobody is sent to do what
 * cannot be done yet.
 */
export const ASKED_FROM: Readonly<Record<number, number>> = {
  [TaskType.Boss]: 1,
  [TaskType.Level]: 1,
  [TaskType.SlotLevel]: 15,
  [TaskType.Forge]: 20,
  [TaskType.CastleOre]: 24,
};

/**
 * How many tasks of a kind can be done so far. The road brings the smith's material once; more of it will come from the
 * arena's shop.
 */
const POSSIBLE: Readonly<Record<number, number>> = { [TaskType.Forge]: 1 };

/** The task that comes next for a player: the first one of the whole line that is open and not claimed. */
export function nextTask(claimed: Claimed, level: number): MainTaskRow | undefined {
  const seen: Record<number, number> = {};
  return MainTask.find(({ ftype }) => {
    const position = seen[ftype] ?? 0;
    seen[ftype] = position + 1;
    const canBeDone = level >= (ASKED_FROM[ftype] ?? Infinity) && position < (POSSIBLE[ftype] ?? Infinity);
    return canBeDone && position === (claimed[ftype] ?? 0);
  });
}

/** The task at a place of a chain, which counts from 0. */
export const taskAt = (ftype: number, position: number) => chainOf(ftype)[position];
