import { Item } from '../core/tables/Item';
import { A_WHILE, type LeafBadge } from '../guide/Badge';
import { Charactar } from '../hero/Charactar';
import { UserSystem } from '../net/UserSystem';
import { canPutOn, gainOf } from './gain';

/** Something new in the bag would make the hero stronger. */
function hasBetterPiece() {
  const fresh = Object.keys(UserSystem.share().hostUser()?.newItems() ?? {}).map(Number);
  return fresh.some((id) => !!Item.rows[id]?.equip && canPutOn(id) && gainOf({ id, refined: false }) > 0);
}

const BAG = 'HomeView/back/menu/float/group/backpack';

export const badges: readonly LeafBadge[] = [
  { count: hasBetterPiece, at: [BAG] },
  // What has come into the bag since the player has last seen it there: on the road something always does.
  { count: () => Object.keys(UserSystem.share().hostUser()?.newItems() ?? {}).length, at: [BAG], rests: 'day' },
  // A slot that can be strengthened.
  {
    count: () => Charactar.main?.componentByName('EquComponent')?.upgradeable() ?? false,
    at: ['page2/npc/ActionNode/EquView'],
    rests: A_WHILE,
  },
];
