import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

/** What the ranks from `min` to `max` bring each day. The last tier has no end: its `max` says nothing. */
export interface ArenaTier {
  id: number;
  min: number;
  max: number;
  danItems: readonly ItemAmount[];
}

/** First and last rank; then arena points, life dust and evolution stones. */
const rows = [
  [1, 1, 5000, 300, 50],
  [2, 3, 4000, 180, 30],
  [4, 10, 2400, 150, 20],
  [11, 20, 1600, 120, 20],
  [21, 50, 1400, 108, 10],
  [51, 100, 1200, 90, 30],
  [101, 200, 1000, 72, 30],
  [201, 500, 600, 60, 30],
  [501, 1000, 250, 24, 30],
  [1001, 3000, 200, 15, 30],
  [3001, 3000, 150],
] as const;

const ITEMS = [ItemId.ArenaPoint, ItemId.LifeDust, ItemId.EvolutionStone];

export const Arena: readonly ArenaTier[] = rows.map(([min, max, ...amounts], index) => ({
  id: index + 1,
  min,
  max,
  danItems: amounts.map((nm, column) => ({ id: ITEMS[column]!, nm })),
}));
