import { accountService } from '../core/service';
import { Item } from '../core/tables/Item';
import { A_WHILE, type LeafBadge } from '../guide/Badge';
import { Charactar } from '../hero/Charactar';
import { UserSystem } from '../net/UserSystem';
import { wouldWear } from './gain';

/** Trying things on takes its time, and dots are drawn after every change. */
const tried = accountService(() => ({ what: '', isBetter: false }));

/** Something new in the bag would make the hero stronger. */
function hasBetterPiece() {
  const fresh = Object.keys(UserSystem.share().hostUser()?.newItems() ?? {}).map(Number);
  const pieces = fresh.filter((id) => Item.rows[id]?.equip);
  const what = `${Charactar.main?.propertyByName('combat_power')} ${pieces}`;
  if (tried().what !== what) {
    const isBetter = pieces.some(wouldWear);
    Object.assign(tried(), { what, isBetter });
  }
  return tried().isBetter;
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
