import type { ItemAmount } from '../core/tables/ItemAmount';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Badge } from '../guide/Badge';

/** Takes what a claim has brought. */
export type Paid = (rewards: readonly ItemAmount[]) => void;

/** Open lists and red dots follow what has changed. */
export function tasksChanged() {
  Badge.share().notifyBadgeChanged();
  ViewMan.share().responseEvent({ type: game.evts.TASKS_DIRTY });
}
