import { Battle_CE } from '../battle/Battle_CE';
import { PropertyID } from '../core/tables/Enum';

/** The eight derived stats of a figure, always in this order. */
export type PowersVector = [number, number, number, number, number, number, number, number];

/**
 * The stats of the vector: the key on the figure, the id in bonuses, whether it is a whole number, and its weight in the
 * combat power.
 */
export const powers = [
  { key: 'healt', id: PropertyID.Health, whole: true, weight: Battle_CE.health },
  { key: 'close_power', id: PropertyID.ClosePower, whole: true, weight: Battle_CE.closePower },
  { key: 'ranged_chance', id: PropertyID.RangedChance, whole: false, weight: Battle_CE.rangeChance },
  { key: 'ranged_power', id: PropertyID.RangedPower, whole: true, weight: Battle_CE.rangePower },
  { key: 'block', id: PropertyID.BlockPower, whole: true, weight: Battle_CE.blockPower },
  { key: 'block_chance', id: PropertyID.BlockChance, whole: false, weight: Battle_CE.blockChance },
  { key: 'dodge', id: PropertyID.DodgeChance, whole: false, weight: Battle_CE.dodgeChance },
  { key: 'crit', id: PropertyID.CritChance, whole: false, weight: Battle_CE.critChance },
] as const;

export type PowerKey = (typeof powers)[number]['key'];
export type PowerId = (typeof powers)[number]['id'];

export const noPowers = (): PowersVector => [0, 0, 0, 0, 0, 0, 0, 0];
