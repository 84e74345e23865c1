import { amounts, type ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

const { Gem: GEM, StoneChip: STONE_CHIP } = ItemId;

/** What so many shares in all bring. */
export const ShareGiftAcc = [
  { num: 3, items: amounts([GEM, 20], [STONE_CHIP, 1]) },
  { num: 10, items: amounts([GEM, 40], [STONE_CHIP, 1]) },
  { num: 20, items: amounts([GEM, 60], [STONE_CHIP, 2]) },
  { num: 30, items: amounts([GEM, 80], [STONE_CHIP, 2]) },
  { num: 50, items: amounts([GEM, 100], [STONE_CHIP, 3]) },
] as const;

export interface InviteGift {
  /** The level that the invited friend has to reach. */
  lv: number;
  items: readonly ItemAmount[];
}

/** Each price holds for five friends. */
const friends = (lv: number, ...gems: readonly number[]): InviteGift[] =>
  gems.flatMap((nm) => Array.from({ length: 5 }, () => ({ lv, items: amounts([GEM, nm]) })));

/** The gems for each friend who has come, and for each who has reached the level. */
export const ShareGiftBase = friends(1, 20, 25, 35, 50);
export const ShareGiftUp = friends(3, 30, 40, 50, 80);
