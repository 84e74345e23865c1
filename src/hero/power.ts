import { Battle_Global as worth } from '../battle/Battle_Global';
import type { PowersVector } from './PowersVector';
import { powers } from './PowersVector';

/*
 * The rules of a hero's stats and combat power, for his figure and for the game server.
 */

/** The derived stats of the five attributes. */
export function attributesAdd(attributes: readonly number[]): PowersVector {
  const [strength, accuracy, block, dodge] = attributes.map((points) => Math.max(0, points)) as [...PowersVector];
  const crit = attributes[4]!;
  const health =
    strength * worth.strengthToHealth +
    accuracy * worth.accuracyToHealth +
    block * worth.blockToHealth +
    dodge * worth.dodgeToHealth +
    crit * worth.critToHealth;
  return [
    Math.floor(health),
    Math.floor(strength * worth.strengthToClose),
    accuracy * worth.accuracyToRangeValue,
    Math.floor(accuracy * worth.accuracyToRangePower),
    Math.floor(block * worth.blockToBlock),
    block * worth.blockToBlockValue,
    dodge * worth.dodgeToDodgeValue,
    crit * worth.critToCritValue,
  ];
}

/** The stats of a figure: the sum of all additions, with its pets added last. */
export const statsOf = (additions: readonly PowersVector[], pets: readonly PowersVector[]) =>
  powers.map(({ whole }, i) => {
    const sumOf = (vectors: readonly PowersVector[]) => vectors.reduce((sum, vector) => sum + vector[i]!, 0);
    const stat = sumOf(additions) + sumOf(pets);
    return whole ? Math.floor(stat) : stat;
  }) as PowersVector;

/** The combat power of these stats. */
export const weigh = (stats: PowersVector) =>
  Math.floor(powers.reduce((sum, { weight }, i) => sum + stats[i]! * weight, 0));
