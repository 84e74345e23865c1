import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { type TaskKind, TaskType } from './TaskType';

/** A daily task or a goal: what has to be done how often, and the reward. */
export interface Goal {
  /** The server's number of the goal. */
  id: number;
  ftype: TaskKind;
  schedule: number;
  items: readonly ItemAmount[];
}

const task = (ftype: TaskKind, schedule: number, id: number, nm: number): Goal => ({
  id: ftype,
  ftype,
  schedule,
  items: [{ id, nm }],
});

/** The five daily tasks. Their ids are those of the kinds that they count. */
export const DailyTask: readonly Goal[] = [
  task(TaskType.Raid, 10, ItemId.AttributePoint, 5),
  task(TaskType.Stamina, 200_000, ItemId.Stamina, 5000),
  task(TaskType.Dig, 2, 3500, 20),
  task(TaskType.Arena, 3, ItemId.Gem, 50),
  task(TaskType.Adventure, 10, 3301, 10),
];
