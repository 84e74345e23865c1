import { MINUTE } from '../core/time';
import type { LeafBadge } from '../guide/Badge';
import { AdventureSystem } from './AdventureSystem';

/** An adventure has ended, and what it has brought waits. The short ones are back as soon as the player has turned away. */
export const badges: readonly LeafBadge[] = [
  {
    count: () => AdventureSystem.share().count(),
    at: ['HomeView/back/menu/float/group/adventure'],
    rests: 10 * MINUTE,
  },
];
