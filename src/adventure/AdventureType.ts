import { PropertyID } from '../core/tables/Enum';
import type { ItemAmount } from '../core/tables/ItemAmount';

/** A title, of one kind of adventure and level. */
export interface TitleRow {
  tp: number;
  lv: number;
  /** Experience to the next level. */
  exp: number;
  /** The whole bonus of this level: a property by its id, and so much of it. */
  prop1: readonly ItemAmount[];
  prop2: readonly ItemAmount[] | null;
}

const exp = [1, 2, 3, 5, 7, 10, 14, 18, 22, 27, 33, 39, 45, 52, 59, 67, 75, 83, 92, 101, 111];
const base = [2, 8, 20, 40, 69, 105, 150, 202, 263, 331, 408, 493, 586, 687, 796, 913, 1038, 1172, 1313, 1462, 1620];
const ranged = [
  4, 12, 30, 61, 103, 158, 224, 303, 394, 497, 612, 739, 879, 1030, 1194, 1370, 1557, 1757, 1970, 2194, 2430,
];
const health = [
  22, 73, 182, 364, 619, 946, 1346, 1819, 2364, 2982, 3673, 4437, 5273, 6182, 7164, 8218, 9345, 10545, 11817, 13162,
  14580,
];

type Bonus = readonly [property: number, amounts: readonly number[]];
const { ClosePower, RangedChance, RangedPower, Health, BlockChance, BlockPower, DodgeChance, CritChance } = PropertyID;

/** By kind of adventure, from 1. */
const bonuses: (readonly [Bonus, Bonus?])[] = [
  [[ClosePower, base]],
  [
    [RangedChance, base],
    [RangedPower, ranged],
  ],
  [[Health, health]],
  [
    [BlockChance, base],
    [BlockPower, base],
  ],
  [[DodgeChance, base]],
  [[CritChance, base]],
];

/** One kind after the other, each from level 0 to 20. */
export const AdventureType: readonly TitleRow[] = bonuses.flatMap(([first, second], kind) =>
  exp.map((thousands, lv) => ({
    ...{ tp: kind + 1, lv, exp: thousands * 1000 },
    prop1: [{ id: first[0], nm: first[1][lv]! }],
    prop2: second ? [{ id: second[0], nm: second[1][lv]! }] : null,
  })),
);
