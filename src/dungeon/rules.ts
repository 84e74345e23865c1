import { amountOf, type ItemAmount, sumUp } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';
import type { DungeonProgress } from '../net/records';
import { Stages } from '../stage/Stages';
import { type DailyStage, type DailyType, DungeonDaily, type DungeonStage, ORCHARD, QUARRY } from './DungeonDaily';
import { DungeonKind, DungeonList } from './DungeonList';
import { DungeonTrial, stageOfFloor } from './DungeonTrial';

/*
 * The rules of the dungeons: who may fight where, and how often a won stage is swept. The screens show them, the game
 * server obeys them, and the simulated player plays by them.
 */

/** The player as the limits see one. */
export interface Challenger {
  level: number;
  power: number;
}

// The daily dungeons

/** The highest stage won of a type; before the first one it is that hundred. */
export const passedOf = (dd: Readonly<DungeonProgress['dd']> | undefined, tp: DailyType) => dd?.[tp] || 100 * tp;

export const stagesOf = (wanted: DailyType) => DungeonDaily.filter(({ tp }) => tp === wanted);

export const meetsLimit = ({ limitTp, limit }: DailyStage, { level, power }: Challenger) =>
  (limitTp === 1 ? level : power) >= limit;

/** A stage is fought once, in its turn; then it can be swept. */
export const stateOf = ({ id }: DailyStage, passed: number) =>
  id <= passed ? 'won' : id === passed + 1 ? 'next' : 'closed';

/** A boss has hardly any food on him: where that is fought for, there are so many helpings of it. */
const HELPINGS = 5;
/** Each place of that for stones has so much more of the boss's. */
const DEEPER = 0.25;

/** What a stage brings: its own reward, and as much of the same as the boss whom players of its level meet on the road. */
export function hoardOf({ id: stage, limit, tp, items }: DailyStage): ItemAmount[] {
  if (tp === ORCHARD) return items.map(({ id, nm }) => ({ id, nm: HELPINGS * nm }));
  const boss = Stages.findLast(({ castle }) => castle <= limit);
  // Bosses have hardly more stones further on: whoever fights his way in there shall see that he does.
  const share = tp === QUARRY ? 1 + DEEPER * ((stage % 100) - 1) : 1;
  return items.map(({ id, nm }) => ({ id, nm: nm + Math.round(share * amountOf(boss?.items ?? [], id)) }));
}

/** What is left of a day's sweeps of a type after `used` of them, and what the next one costs; 0 is free. */
export function sweeps(tp: DailyType, used: number) {
  const [free, paid, ...prices] = Sundry.dungeonDailyModUpNumGem.value[tp - 1]!;
  return {
    left: Math.max(0, free + paid - used),
    free: Math.max(0, free - used),
    price: used < free ? 0 : prices[Math.min(used - free, prices.length - 1)]!,
  };
}

/** Whether there is something to do at a stage that costs nothing. */
export const calls = (stage: DailyStage, passed: number, challenger: Challenger, freeSweeps: number) => {
  const state = stateOf(stage, passed);
  return meetsLimit(stage, challenger) && (state === 'next' || (state === 'won' && freeSweeps > 0));
};

// The tower

/** The floor that comes after the passed one; undefined on the roof. */
export const floorAfter = (passed: number) => DungeonTrial[passed];

/** What is looked for on the road and in the tower alike. */
const TREASURE: readonly number[] = [ItemId.Gold, ItemId.StrengtheningStone];

/**
 * What a won floor brings: its own reward, the treasure of a boss who is as strong as its monsters, and chips of stone that
 * have come off its walls.
 */
export function spoilsOf({ id, items }: DungeonStage): ItemAmount[] {
  const block = Math.floor((id - 1) / 10);
  const boss = Stages[Math.floor(stageOfFloor(id)) - 1]!;
  const treasure = boss.items.filter((item) => TREASURE.includes(item.id));
  return sumUp([...items, ...treasure, { id: ItemId.StoneChip, nm: 10 + 5 * block }]);
}

export const opensAt = (kind: DungeonKind) => DungeonList.find(({ type }) => type === kind)!.limit;

export const canClimb = (passed: number, level: number) => !!floorAfter(passed) && level >= opensAt(DungeonKind.Trial);
