import type { LeafBadge } from '../locks/Badge';
import { Achievement } from './Achievement';
import { DailyTaskSystem } from './DailyTaskSystem';

const POPUP = 'HomeView/back/right/float/popup/grid';

/** Red dots for rewards that can be claimed. */
export const badges: readonly LeafBadge[] = [
  { count: () => DailyTaskSystem.share().countGoals(), at: [`${POPUP}/goal`] },
  { count: () => DailyTaskSystem.share().countTasks(), at: [`${POPUP}/task`] },
  { count: () => Achievement.share().countByBadge(), at: [`${POPUP}/achieve`] },
];
