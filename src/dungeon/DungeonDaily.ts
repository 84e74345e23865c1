import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

/** Experience, gold, strengthening stones, food for pets. */
export const DAILY_TYPES = [1, 2, 3, 4] as const;
export type DailyType = (typeof DAILY_TYPES)[number];
export const DAILY_NAMES: Readonly<Record<DailyType, string>> = {
  1: 'TID_FU_EXP',
  2: 'TID_FU_GOLD',
  3: 'TID_FU_EQU',
  4: 'TID_FU_ITEM',
};

/** A stage of a daily dungeon, or a floor of the tower. */
export interface DungeonStage {
  id: number;
  /** The monsters, one after the other. */
  easy: readonly number[];
  items: readonly ItemAmount[];
  /** The first is the picture of its place. */
  images: readonly string[];
}

export interface DailyStage extends DungeonStage {
  tp: DailyType;
  /** What the limit counts: 1 the player's level, 2 the hero's combat power. */
  limitTp: 1 | 2;
  limit: number;
}

const [SNACK, MEAT, FISH] = [ItemId.PetFood, 3302, 3303] as const;

/** What each stage of a type gives. */
const REWARDS: Readonly<Record<DailyType, readonly ItemAmount[]>> = {
  1: [13_800, 24_500, 45_500, 94_500, 250_000, 570_000, 2_000_000, 7_200_000].map((nm) => ({
    id: ItemId.Experience,
    nm,
  })),
  2: [10_000, 30_000, 50_000, 80_000, 120_000, 160_000, 200_000, 250_000].map((nm) => ({ id: ItemId.Gold, nm })),
  3: [30, 45, 60, 75, 90, 120, 150, 180].map((nm) => ({ id: ItemId.StrengtheningStone, nm })),
  4: [
    ...[10, 15, 25].map((nm) => ({ id: SNACK, nm })),
    ...[15, 20, 25].map((nm) => ({ id: MEAT, nm })),
    ...[15, 25].map((nm) => ({ id: FISH, nm })),
  ],
};

/** The monsters of each place come from the road: the further in, the further up the road. */
const ORIGINS = [200, 300, 400, 600, 800, 1200, 1800, 2800];

function monsters(tp: DailyType, place: number) {
  const first = ORIGINS[place - 1]! + 20 * tp;
  const second = place === 3 ? ORIGINS[1]! + 20 * tp : first;
  return [first + 1, second + 2, first + 3];
}

const stage = (tp: DailyType, place: number): DailyStage => ({
  id: 100 * tp + place,
  tp,
  limitTp: 1,
  limit: 10 * (place + 1) + 2 * (tp - 1),
  easy: monsters(tp, place),
  items: [REWARDS[tp][place - 1]!],
  images: [`dungeon_${tp}.png`],
});

/** The daily dungeons: eight stages of each type. */
export const DungeonDaily: readonly DailyStage[] = DAILY_TYPES.flatMap((tp) =>
  ORIGINS.map((_, index) => stage(tp, index + 1)),
);
