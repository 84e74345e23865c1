import { amounts, type Pair } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

const { Gem, QuickBattleTicket, CallTicket, PetFood, EvolutionStone, LifeDust, StrengtheningStone } = ItemId;
const [SPOTTED_EGG, FOREST_EGG, GOLDEN_PIG_EGG, KING_EGG, BLUE_EGG, VIOLET_EGG] = [3201, 3202, 3205, 3206, 3208, 3209];
const [DRIED_MEAT, FISH, DRUMSTICK] = [3302, 3303, 3304];

const gift = (level: number, ...things: readonly Pair[]) => ({ level, items: amounts(...things) });

/** The gifts for the player's levels: each is useful for the stages that follow. */
export const LevelGifts = [
  gift(3, [Gem, 20], [PetFood, 20]),
  gift(6, [Gem, 20], [CallTicket, 1]),
  gift(10, [Gem, 30], [SPOTTED_EGG, 1], [PetFood, 50]),
  gift(15, [Gem, 30], [StrengtheningStone, 2000], [QuickBattleTicket, 2]),
  gift(20, [Gem, 40], [CallTicket, 2], [LifeDust, 100]),
  gift(25, [Gem, 40], [FOREST_EGG, 1], [DRIED_MEAT, 30]),
  gift(30, [Gem, 50], [StrengtheningStone, 5000], [EvolutionStone, 30]),
  gift(35, [Gem, 50], [CallTicket, 3], [LifeDust, 200]),
  gift(40, [Gem, 60], [BLUE_EGG, 1], [DRIED_MEAT, 60]),
  gift(50, [Gem, 80], [StrengtheningStone, 10_000], [EvolutionStone, 60]),
  gift(60, [Gem, 100], [VIOLET_EGG, 1], [FISH, 60]),
  gift(70, [Gem, 120], [CallTicket, 10], [LifeDust, 600]),
  gift(80, [Gem, 150], [GOLDEN_PIG_EGG, 1], [DRUMSTICK, 40]),
  gift(90, [Gem, 200], [StrengtheningStone, 30_000], [EvolutionStone, 150]),
  gift(100, [Gem, 500], [KING_EGG, 1], [CallTicket, 20]),
] as const;
