import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

interface GiftCode {
  /** A player can use one code of each kind. */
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

/** The gift codes, in capitals. */
export const giftCodes: Readonly<Record<string, GiftCode>> = {
  // The welcome notice names this one.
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
