import type { ItemAmount } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';

interface GiftCode {
  /** Of one kind a player can use one code. */
  kind: string;
  rw: readonly ItemAmount[];
}

const welcome: GiftCode = {
  kind: 'welcome',
  rw: [
    { id: ItemId.Gem, nm: 50 },
    { id: ItemId.QuickBattleTicket, nm: 2 },
    { id: ItemId.CallTicket, nm: 1 },
  ],
};

/** What is printed in letters and posts, in capitals. */
export const giftCodes: Readonly<Record<string, GiftCode>> = {
  // The notice of the first day tells this one.
  CHENFENG: welcome,
  MAOXIAN: welcome,
  YINGXIONG: {
    kind: 'thanks',
    rw: [
      { id: ItemId.PetFood, nm: 50 },
      { id: ItemId.StrengtheningStone, nm: 200 },
    ],
  },
};
