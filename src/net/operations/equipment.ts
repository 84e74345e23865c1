import type { ItemAmount } from '../../core/tables/ItemAmount';
import { kept } from '../blanks';
import { command, question } from '../operation';
import { itemAmount, refinedItem } from '../records';
import { codeless, flag, statusAndReply } from '../shapes';

export const equipment = {
  /** The whole bag, the travel items and the refined equipment. */
  itemsInfo: question(
    'goods_info',
    statusAndReply({ is: kept([itemAmount]), ts: kept([itemAmount]), ss: kept([refinedItem]) }),
    (i?: number) => ({ i: i ?? 0 }),
  ),
  /** Refines `gid` with plain materials and refined pieces; 72: the bag is full. */
  refiningEquipment: command(
    'equip_strengthen',
    statusAndReply(),
    (gs: readonly ItemAmount[], ss: readonly number[], gid: number) => ({ gs, ss, gid }),
  ),
  /** Forges from a recipe; 72: the bag is full. */
  forgeItem: command('make_item', statusAndReply({ gid: 0 }), (did: number) => ({ did })),
  /** Raises an equipment slot. */
  upgradeEqu: command('hero_upgrade_item', flag, (it: number) => ({ it })),
  costItem: command(
    'use_item',
    statusAndReply(codeless),
    (id: number, nm?: number) => ({ id, nm }),
    (refined?: boolean) => ({ d: refined ? 1 : undefined }),
  ),
  /** Buys a forge drawing for gold. */
  buyTravelItem: command('buy_travel_item', statusAndReply(), (gid: number) => ({ gid })),
};
