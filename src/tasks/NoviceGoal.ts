import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import type { Goal } from './DailyTask';
import { type TaskKind, TaskType } from './TaskType';

const { Gold, Gem, Stamina, AttributePoint, SkillPoint, TalentPoint } = ItemId;

interface Stage {
  /** The additional reward for the whole stage. */
  reward: readonly ItemAmount[];
  goals: readonly Goal[];
}

type Row = readonly [ftype: TaskKind, schedule: number, item: number, nm: number];

const stages: readonly { gems: number; rows: readonly Row[] }[] = [
  {
    gems: 20,
    rows: [
      [TaskType.Boss, 3, Stamina, 2000],
      [TaskType.Adventure, 5, Gold, 50_000],
      [TaskType.PetLevel, 2, AttributePoint, 2],
    ],
  },
  {
    gems: 30,
    rows: [
      [TaskType.Stamina, 10_000, Gold, 100_000],
      [TaskType.PetLevel, 4, 8101, 50],
      [TaskType.Boss, 6, SkillPoint, 2],
    ],
  },
  {
    gems: 40,
    rows: [
      [TaskType.Stamina, 15_000, Stamina, 3000],
      [TaskType.Gold, 20_000, Gold, 300_000],
      [TaskType.Friends, 2, AttributePoint, 5],
    ],
  },
  {
    gems: 50,
    rows: [
      [TaskType.Adventure, 10, Stamina, 4000],
      [TaskType.Friends, 4, 3500, 50],
      [TaskType.Pets, 4, 8101, 100],
    ],
  },
  {
    gems: 60,
    rows: [
      [TaskType.Raid, 2, Stamina, 5000],
      [TaskType.Gold, 40_000, Gold, 800_000],
      [TaskType.Boss, 10, SkillPoint, 4],
    ],
  },
  {
    gems: 80,
    rows: [
      [TaskType.Stamina, 20_000, Stamina, 5000],
      [TaskType.Pets, 6, Gold, 1_500_000],
      [TaskType.Raid, 10, TalentPoint, 1],
    ],
  },
];

const GOALS = 3;

/** The stages of goals for new players. Each has three goals, and the ids go on from stage to stage, from 1 on. */
export const NoviceGoal: readonly Stage[] = stages.map(({ gems, rows }, stage) => ({
  reward: [{ id: Gem, nm: gems }],
  goals: rows.map(([ftype, schedule, id, nm], index) => ({
    id: GOALS * stage + index + 1,
    ftype,
    schedule,
    items: [{ id, nm }],
  })),
}));
