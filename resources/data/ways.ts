import { AdventureTask } from '../../src/adventure/AdventureTask';
import { Sundry } from '../../src/core/tables/Sundry';
import { DungeonDaily } from '../../src/dungeon/DungeonDaily';
import { DungeonTrial } from '../../src/dungeon/DungeonTrial';
import { Make, TravelStoreItem } from '../../src/equipment/Make';
import { PRIZES } from '../../src/fruit/rules';
import { Sign, SignNew } from '../../src/rewards/Sign';
import { Stages } from '../../src/stage/Stages';
import { DailyTask } from '../../src/tasks/DailyTask';
import { MainTask } from '../../src/tasks/MainTask';
import { NoviceGoal } from '../../src/tasks/NoviceGoal';
import { Way } from './good';

const idsOf = (...things: readonly (readonly { id: number }[])[]) => new Set(things.flat().map(({ id }) => id));

/** The items that each place gives, by the game's tables. */
const places: readonly [way: number, gives: ReadonlySet<number>][] = [
  [Way.Stages, idsOf(...Stages.flatMap(({ items, ranItems }) => [items, ranItems]))],
  [
    Way.Adventure,
    idsOf(...AdventureTask.flatMap(({ items, itemsRandom }) => [items, itemsRandom ?? []]), Sundry.advDrop.value, [
      { id: Sundry.advDrop2.value[1] },
    ]),
  ],
  [Way.Dungeons, idsOf(...[...DungeonDaily, ...DungeonTrial].map(({ items }) => items))],
  [Way.Forge, new Set([...Make.values()].flatMap(({ gid }) => gid))],
  [Way.BlueprintShop, new Set(TravelStoreItem.map(({ gid }) => gid))],
  [Way.FruitMachine, idsOf(PRIZES)],
  [
    Way.Tasks,
    idsOf(...[...MainTask, ...DailyTask, ...NoviceGoal.flatMap(({ goals }) => goals)].map(({ items }) => items)),
  ],
  [Way.SignIn, idsOf(...Sign.map(({ items }) => items), ...SignNew)],
];

/** All ways to an item: those from the tables, and `others`. */
export const waysTo = (id: number, others: readonly number[] = []) => [
  ...new Set([...places.filter(([, gives]) => gives.has(id)).map(([way]) => way), ...others]),
];
