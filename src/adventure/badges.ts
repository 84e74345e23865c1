import type { LeafBadge } from '../locks/Badge';
import { AdventureSystem } from './AdventureSystem';

/** An adventure has ended, and its reward can be claimed. */
export const badges: readonly LeafBadge[] = [
  { count: () => AdventureSystem.share().count(), at: ['HomeView/back/menu/float/group/adventure'] },
];
