import type { LeafBadge } from '../guide/Badge';
import { UserSystem } from '../net/UserSystem';

/** What has come into the bag since the player has last seen it there. */
export const newItems: LeafBadge = {
  count: () => Object.keys(UserSystem.share().hostUser()?.newItems() ?? {}).length,
  at: ['HomeView/back/menu/float/group/backpack'],
};
