import type { LeafBadge } from '../locks/Badge';
import { AssistSystem } from './AssistSystem';

/** A place can be polished for free. */
export const freePolish: LeafBadge = {
  count: () => AssistSystem.share().isFree(),
  at: ['PetsIllustratedview/back/root/tag_2'],
};
