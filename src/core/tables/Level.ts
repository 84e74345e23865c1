import { curve } from './curve';
import type { ItemAmount } from './ItemAmount';
import { ItemId } from './ItemId';

export interface LevelRow {
  lv: number;
  /** Experience to the next level. */
  exp: number;
  /** The stamina cap. */
  maxVit: number;
  /** Points to spend, given on reaching the level. */
  gifts: readonly ItemAmount[];
}

const exp = curve([
  ...([
    [1, 3000],
    [2, 3300],
    [3, 7600],
    [4, 13900],
    [5, 15000],
    [6, 30700],
    [10, 86700],
    [20, 450000],
  ] as const),
  ...([
    [30, 1050000],
    [40, 2400000],
    [50, 5835500],
    [60, 17593400],
    [70, 44696300],
    [80, 169959100],
  ] as const),
  ...([
    [90, 671050400],
    [99, 1781252800],
    [100, 2091407900],
  ] as const),
]);

export const LAST_LEVEL = 100;

const GIFTS: readonly ItemAmount[] = [
  { id: ItemId.AttributePoint, nm: 5 },
  { id: ItemId.SkillPoint, nm: 1 },
];

const rows = Array.from({ length: LAST_LEVEL }, (_, i): LevelRow => {
  const lv = i + 1;
  return { lv, exp: Math.round(exp(lv) / 100) * 100, maxVit: 60000 + 3000 * i, gifts: lv > 1 ? GIFTS : [] };
});

/** What the player's level brings, by level from 1 on. */
export const Level: Readonly<Record<number, LevelRow>> = Object.fromEntries(rows.map((row) => [row.lv, row]));

/** The row of the nearest level that there is. */
export const levelRow = (level: number) =>
  rows[Math.min(LAST_LEVEL, Math.max(1, Math.floor(level) || 1)) - 1] as LevelRow;
