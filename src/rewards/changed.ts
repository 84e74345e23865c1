import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Badge } from '../guide/Badge';

/** What can be claimed has changed: for the red dots, and for the screens of this room. */
export function rewardsChanged() {
  Badge.share().notifyBadgeChanged();
  ViewMan.share().responseEvent({ type: game.evts.REWARDS_DIRTY });
}
