import { PropertyID } from '../core/tables/Enum';
import type { ItemAmount } from '../core/tables/ItemAmount';

/** A range of values, with the id of what it is for. */
interface Range {
  id: number;
  min: number;
  max: number;
}

/** A place from which a pet helps without standing beside the hero. */
export interface PetHelpRow {
  id: number;
  /** The type of pet that it takes. */
  tp: 1 | 2;
  /** The player's level that opens it. */
  lv: number;
  /** How much polishing makes each grade, by the grade's id. */
  gdHt: readonly Range[];
  /** The percentage of its pet's values that reaches the hero, by grade. */
  gdPetPropsPercent: readonly ItemAmount[];
  /** What the place itself adds to two properties: a list for each grade. */
  gdProps: readonly (readonly Range[])[];
}

const { Health, ClosePower, RangedPower, BlockPower } = PropertyID;

/** Least and most of a bonus at each grade. */
type Bonus = readonly (readonly [min: number, max: number])[];
const health: Bonus = [
  [2, 10],
  [4, 15],
  [8, 18],
  [10, 20],
  [13, 25],
];
const power: Bonus = [
  [0, 2],
  [1, 3],
  [2, 5],
  [4, 7],
  [6, 10],
];
const rangedPower: Bonus = [
  [0, 3],
  [1, 4],
  [2, 6],
  [4, 8],
  [6, 12],
];

/** `from` is where each grade begins; its last number is the end of the top one. */
function place(
  id: number,
  [tp, lv]: [PetHelpRow['tp'], number],
  from: readonly number[],
  percent: readonly number[],
  second: number,
): PetHelpRow {
  const range = (property: number, [min, max]: Bonus[number]) => ({ id: property, min, max });
  const bonus = second === RangedPower ? rangedPower : power;
  return {
    ...{ id, tp, lv },
    gdHt: percent.map((_, i) => range(i + 1, [from[i]!, from[i + 1]! - (i + 1 < percent.length ? 1 : 0)])),
    gdPetPropsPercent: percent.map((nm, i) => ({ id: i + 1, nm })),
    gdProps: percent.map((_, i) => [range(Health, health[i]!), range(second, bonus[i]!)]),
  };
}

/** The places, on the ground and then in the air, in the order in which they are shown. */
export const PetHelp: readonly PetHelpRow[] = [
  place(1, [1, 25], [0, 30, 80, 180, 400, 800], [2, 5, 8, 12, 18], ClosePower),
  place(2, [1, 35], [0, 50, 200, 500, 1000, 1999], [3, 6, 9, 14, 20], RangedPower),
  place(3, [1, 50], [0, 100, 300, 700, 1200, 2399], [4, 7, 10, 15, 22], BlockPower),
  place(4, [2, 30], [0, 50, 200, 500, 1000, 1999], [3, 6, 9, 14, 20], ClosePower),
  place(5, [2, 40], [0, 100, 300, 700, 1200, 2399], [4, 7, 10, 15, 22], RangedPower),
  place(6, [2, 60], [0, 120, 350, 800, 1500, 2799], [5, 8, 11, 16, 24], BlockPower),
];
