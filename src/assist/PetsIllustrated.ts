import { PropertyID } from '../core/tables/Enum';
import type { PowerId } from '../hero/PowersVector';

export interface CollectionBonus {
  id: PowerId;
  add: number;
}
/** What a pet in the book of wisdom adds to every hero of its owner. */
interface PetsIllustratedRow {
  id: number;
  /** Only the first counts. */
  prop: readonly [CollectionBonus];
}

const { Health, ClosePower, RangedPower, BlockPower, CritChance, DodgeChance, RangedChance, BlockChance } = PropertyID;

const bonuses: readonly (readonly [pet: number, id: PowerId, add: number])[] = [
  [1, RangedChance, 20],
  [2, CritChance, 40],
  [3, DodgeChance, 50],
  [4, RangedChance, 60],
  [5, CritChance, 40],
  [17, RangedChance, 60],
  [22, BlockChance, 20],
  [29, ClosePower, 20],
  [33, Health, 10],
  [34, RangedPower, 10],
  [36, BlockPower, 30],
  [81, BlockChance, 10],
  [97, CritChance, 10],
  [101, Health, 10],
  [102, RangedPower, 20],
  [113, ClosePower, 20],
  [118, CritChance, 40],
  [124, DodgeChance, 50],
];

/** The pages of the book, in ascending pet id. */
export const PetsIllustrated: readonly PetsIllustratedRow[] = bonuses.map(([pet, id, add]) => ({
  id: pet,
  prop: [{ id, add }],
}));
