import { features } from '../core/features';
import type { Room } from '../core/room';
import { LockSystem } from './LockSystem';

export const guide: Room = {
  components: {
    UpgradeView: () => import('./UpgradeView').then((module) => module.UpgradeView),
  },
  join() {
    features.LockSystem = () => LockSystem.share();
  },
  reset() {
    LockSystem.share().close();
  },
};
