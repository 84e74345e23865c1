import type { Room } from '../core/room';
import { Badge } from './Badge';
import { LockSystem } from './LockSystem';

export const guide: Room = {
  components: {
    UpgradeView: () => import('./UpgradeView').then((module) => module.UpgradeView),
  },
  enter: () => Badge.share().notifyBadgeChanged(),
  opened(screen) {
    Badge.share().notifyOpenedView(screen);
    LockSystem.share().notifyOpenedView(screen);
  },
};
