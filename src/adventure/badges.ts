import type { LeafBadge } from '../guide/Badge';
import { AdventureSystem } from './AdventureSystem';

/** An adventure has ended, and what it has brought waits. */
export const badges: readonly LeafBadge[] = [
  { count: () => AdventureSystem.share().count(), at: ['HomeView/back/menu/float/group/adventure'] },
];
