import type { ItemAmount } from '../core/tables/ItemAmount';
import { POINTS } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';
import type { CastleRecord } from '../net/operations/stage';
import { type CastleBuff, CastleBuffType, CastlesNew, type MapCastle } from './CastlesNew';
import { type StageRow, Stages } from './Stages';

/*
 * The rules of the road and of its castles. The screens show them, the game server obeys them, and the simulated player
 * plays by them.
 */

// The way to the boss

/** The last stage won, and since when the hero has been idling on the next one; 0 between two stages. */
export interface Progress {
  lv: number;
  gt: number;
}

/** The last stage passed. Between a win and the next beginning the stage just won is still the current one. */
export const passedStage = ({ lv, gt }: Progress) => (!gt && lv > 1 && lv < Stages.length ? lv - 1 : lv);

/** The stage that brings something in; between two stages the one just won goes on paying. */
export const payingStage = ({ lv, gt }: Progress): StageRow | undefined =>
  Stages[Math.min(gt ? lv : lv - 1, Stages.length - 1)];

/** What a stage brings in each minute, of stamina, experience and gold: it comes ten times. */
export const ratesOf = (row: StageRow | undefined) => (row?.proItems ?? []).map(({ nm }) => 10 * nm);

const nodeTime = ({ cdTime }: StageRow) => cdTime * 1000;

/** When the boss of a stage can be met that was begun at the time `gt`. */
export const bossAt = (row: StageRow, gt: number) => gt + (row.num - 1) * nodeTime(row);

/** How many nodes are behind the hero: all of them once the boss has fallen, until then all but the last at most. */
export function nodesPassed(row: StageRow, gt: number, now: number) {
  if (!gt) return row.num;
  return now >= bossAt(row, gt) ? row.num - 1 : Math.max(0, Math.floor((now - gt) / nodeTime(row)));
}

/** Whether a player of this level may begin the stage and challenge its boss. */
export const isStrongEnough = ({ castle }: StageRow, level: number) => level >= castle;

// Quick battles

/** Milliseconds whose income one of them brings. */
export const QUICK_BATTLE = Sundry.stageGetParam.value[1] * 1000;

/** What is left of a day's quick battles after `used` of them, the free ones first, and the tickets for the next one. */
export function quickBattles(used: number) {
  const [free, paid, price] = Sundry.stageGetFast.value;
  return { left: Math.max(0, free + paid - used), free: Math.max(0, free - used), price: used < free ? 0 : price };
}

// Castles

export const castleBy = (id: number): MapCastle | undefined =>
  Object.hasOwn(CastlesNew, id) ? CastlesNew[id] : undefined;

/** The castles that a player has who has won this stage, each as new as on the first day unless `levels` says more. */
export const castlesUpTo = (stage: number, levels: Readonly<Record<number, number>>): CastleRecord[] =>
  Object.values(CastlesNew)
    .filter(({ sid }) => sid <= stage)
    .map(({ id }) => ({ cid: id, lv: levels[id] ?? 1 }));

/** The ore that raises a castle by a level; 0 at the last one. */
export const oreFor = ({ cid, lv }: CastleRecord) => castleBy(cid)?.upItem[lv] ?? 0;

/** What a bonus is worth to one property or kind of adventure; a plain number counts for all. */
function worth(buff: CastleBuff | undefined, id?: number) {
  if (typeof buff === 'number') return buff;
  return buff?.id === id ? (buff?.nm ?? 0) : 0;
}

/** The sum of all castles' bonuses of a type; `id` names the property or the kind of adventure. */
export const castleBonus = (castles: readonly CastleRecord[], type: CastleBuffType, id?: number) =>
  castles.reduce((sum, { cid, lv }) => {
    const castle = castleBy(cid);
    return castle?.type === type ? sum + worth(castle.buffs[lv - 1], id) : sum;
  }, 0);

/** The points that a castle gives for having come to its level. */
export function pointsOf({ cid, lv }: CastleRecord): ItemAmount[] {
  const castle = castleBy(cid);
  const buff = castle?.buffs[lv - 1];
  if (castle?.type !== CastleBuffType.Points || typeof buff !== 'object') return [];
  return [{ id: POINTS[buff.id - 1]!, nm: buff.nm - worth(castle.buffs[lv - 2], buff.id) }];
}
