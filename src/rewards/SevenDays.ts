import { amounts, type ItemAmount, type Pair } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { type TaskKind, TaskType } from '../tasks/TaskType';

/** A goal of the seven days: so much of a kind of task, and what it brings. */
export interface SevenDaysRow {
  id: number;
  day: number;
  ftype: TaskKind;
  schedule: number;
  items: readonly ItemAmount[];
}

type Goal = readonly [ftype: TaskKind, schedule: number, gift: Pair];
const goal = (ftype: TaskKind, schedule: number, item: number, nm: number): Goal => [ftype, schedule, [item, nm]];

const { Stamina, PetFood, EvolutionStone, LifeDust } = ItemId;
const [SPOTTED_EGG, TOAD_EGG] = [3201, 3203];

/** The gold of each goal of a day, and what else it brings. */
const days: readonly { gold: number; goals: readonly Goal[] }[] = [
  {
    gold: 200_000,
    goals: [
      goal(TaskType.Boss, 5, SPOTTED_EGG, 1),
      goal(TaskType.Adventure, 5, PetFood, 20),
      goal(TaskType.Stamina, 50_000, Stamina, 5),
      goal(TaskType.Level, 5, LifeDust, 5),
      goal(TaskType.Pets, 2, PetFood, 20),
      goal(TaskType.PetLevel, 5, Stamina, 5),
      goal(TaskType.Skill, 5, LifeDust, 5),
    ],
  },
  {
    gold: 1_000_000,
    goals: [
      goal(TaskType.Boss, 10, TOAD_EGG, 1),
      goal(TaskType.Adventure, 10, PetFood, 30),
      goal(TaskType.Stamina, 60_000, Stamina, 10),
      goal(TaskType.Level, 10, LifeDust, 10),
      goal(TaskType.Pets, 3, PetFood, 30),
      goal(TaskType.PetLevel, 10, Stamina, 10),
      goal(TaskType.PetMelt, 2, LifeDust, 10),
    ],
  },
  {
    gold: 1_400_000,
    goals: [
      goal(TaskType.Boss, 15, SPOTTED_EGG, 1),
      goal(TaskType.Adventure, 15, PetFood, 40),
      goal(TaskType.Stamina, 70_000, Stamina, 15),
      goal(TaskType.Level, 12, LifeDust, 15),
      goal(TaskType.Pets, 4, PetFood, 40),
      goal(TaskType.PetLevel, 20, Stamina, 15),
      goal(TaskType.Refine, 10, LifeDust, 15),
    ],
  },
  {
    gold: 1_800_000,
    goals: [
      goal(TaskType.Boss, 20, SPOTTED_EGG, 1),
      goal(TaskType.Adventure, 25, PetFood, 50),
      goal(TaskType.Stamina, 80_000, Stamina, 20),
      goal(TaskType.Level, 14, LifeDust, 20),
      goal(TaskType.Skill, 10, PetFood, 50),
      goal(TaskType.Arena, 10, Stamina, 20),
      goal(TaskType.Forge, 10, LifeDust, 20),
    ],
  },
  {
    gold: 2_400_000,
    goals: [
      goal(TaskType.Raid, 10, SPOTTED_EGG, 1),
      goal(TaskType.Adventure, 35, PetFood, 60),
      goal(TaskType.Title, 3, Stamina, 25),
      goal(TaskType.Level, 16, LifeDust, 25),
      goal(TaskType.PetMelt, 3, EvolutionStone, 1),
      goal(TaskType.Arena, 20, PetFood, 60),
      goal(TaskType.Forge, 20, LifeDust, 25),
    ],
  },
  {
    gold: 3_000_000,
    goals: [
      goal(TaskType.Dig, 15, SPOTTED_EGG, 1),
      goal(TaskType.Adventure, 45, PetFood, 70),
      goal(TaskType.Title, 5, Stamina, 30),
      goal(TaskType.Level, 18, LifeDust, 30),
      goal(TaskType.Refine, 20, EvolutionStone, 1),
      goal(TaskType.Skill, 15, PetFood, 70),
      goal(TaskType.SlotLevel, 5, LifeDust, 30),
    ],
  },
  {
    gold: 6_000_000,
    goals: [
      goal(TaskType.Raid, 20, TOAD_EGG, 1),
      goal(TaskType.Adventure, 60, PetFood, 80),
      goal(TaskType.Skill, 20, Stamina, 35),
      goal(TaskType.Level, 20, LifeDust, 35),
      goal(TaskType.SlotLevel, 10, EvolutionStone, 1),
      goal(TaskType.Dig, 30, PetFood, 80),
      goal(TaskType.Arena, 30, LifeDust, 35),
    ],
  },
];

export const SevenDays: readonly SevenDaysRow[] = days
  .flatMap(({ gold, goals }, index) =>
    goals.map(([ftype, schedule, gift]) => ({
      day: index + 1,
      ftype,
      schedule,
      items: amounts([ItemId.Gold, gold], [ItemId.AttributePoint, 5], gift),
    })),
  )
  .map((row, index) => ({ id: index + 1, ...row }));
