import type { Room } from '../core/room';
import { LockSystem } from './LockSystem';

export const guide: Room = {
  components: {
    UpgradeView: () => import('./UpgradeView').then((module) => module.UpgradeView),
  },
  opened: (screen) => LockSystem.share().notifyOpenedView(screen),
};
