import { PropertyID } from '../core/tables/Enum';

/** The eight derived stats of a figure, in the order in which they stand side by side everywhere. */
export type PowersVector = [number, number, number, number, number, number, number, number];

/** Each place of the vector: its key on the figure, the id by which bonuses name it, and whether it is a whole number. */
export const powers = [
  { key: 'healt', id: PropertyID.Health, whole: true },
  { key: 'close_power', id: PropertyID.ClosePower, whole: true },
  { key: 'ranged_chance', id: PropertyID.RangedChance, whole: false },
  { key: 'ranged_power', id: PropertyID.RangedPower, whole: true },
  { key: 'block', id: PropertyID.BlockPower, whole: true },
  { key: 'block_chance', id: PropertyID.BlockChance, whole: false },
  { key: 'dodge', id: PropertyID.DodgeChance, whole: false },
  { key: 'crit', id: PropertyID.CritChance, whole: false },
] as const;

export type PowerKey = (typeof powers)[number]['key'];
export type PowerId = (typeof powers)[number]['id'];

export const noPowers = (): PowersVector => [0, 0, 0, 0, 0, 0, 0, 0];
