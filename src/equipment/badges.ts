import { Charactar } from '../hero/Charactar';
import type { LeafBadge } from '../locks/Badge';
import { UserSystem } from '../net/UserSystem';

export const badges: readonly LeafBadge[] = [
  // New things in the bag.
  {
    count: () => Object.keys(UserSystem.share().hostUser()?.newItems() ?? {}).length,
    at: ['HomeView/back/menu/float/group/backpack'],
  },
  // A slot that can be strengthened.
  {
    count: () => Charactar.main?.componentByName('EquComponent')?.upgradeable() ?? false,
    at: ['page2/npc/ActionNode/EquView'],
  },
];
