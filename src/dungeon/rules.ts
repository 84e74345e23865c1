import { Sundry } from '../core/tables/Sundry';
import type { DungeonProgress } from '../net/records';
import { type DailyStage, type DailyType, DungeonDaily } from './DungeonDaily';
import { DungeonKind, DungeonList } from './DungeonList';
import { DungeonTrial } from './DungeonTrial';

/*
 * The rules of the dungeons: who may fight where, and how often a won stage is swept. The screens show them, the game
 * server obeys them, and the simulated player plays by them.
 */

/** What the limits ask of a player. */
export interface Challenger {
  level: number;
  power: number;
}

// The daily dungeons

/** The highest stage won of a type. Before the first one it is 100 times the type, since the ids count from there. */
export const passedOf = (dd: Readonly<DungeonProgress['dd']> | undefined, tp: DailyType) => dd?.[tp] || 100 * tp;

export const stagesOf = (wanted: DailyType) => DungeonDaily.filter(({ tp }) => tp === wanted);

export const meetsLimit = ({ limitTp, limit }: DailyStage, { level, power }: Challenger) =>
  (limitTp === 1 ? level : power) >= limit;

/** Stages are fought in their order, each once; a won one can be swept. */
export const stateOf = ({ id }: DailyStage, passed: number) =>
  id <= passed ? 'won' : id === passed + 1 ? 'next' : 'closed';

/** What is left of a day's sweeps of a type after `used` of them, and what the next one costs; 0 is free. */
export function sweeps(tp: DailyType, used: number) {
  const [free, paid, ...prices] = Sundry.dungeonDailyModUpNumGem.value[tp - 1]!;
  return {
    left: Math.max(0, free + paid - used),
    free: Math.max(0, free - used),
    price: used < free ? 0 : prices[Math.min(used - free, prices.length - 1)]!,
  };
}

/** Whether a stage can be fought, or swept for nothing. */
export const calls = (stage: DailyStage, passed: number, challenger: Challenger, freeSweeps: number) => {
  const state = stateOf(stage, passed);
  return meetsLimit(stage, challenger) && (state === 'next' || (state === 'won' && freeSweeps > 0));
};

// The tower

/** The floor that comes after the passed one; undefined on the roof. */
export const floorAfter = (passed: number) => DungeonTrial[passed];

export const opensAt = (kind: DungeonKind) => DungeonList.find(({ type }) => type === kind)!.limit;

export const canClimb = (passed: number, level: number) => !!floorAfter(passed) && level >= opensAt(DungeonKind.Trial);
