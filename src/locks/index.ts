import type { Room } from '../core/room';
import { Signs } from './Signs';

export const locks: Room = {
  components: {
    Signs,
    UpgradeView: () => import('./UpgradeView').then((module) => module.UpgradeView),
  },
  opened(screen) {
    if (!screen.getComponent(Signs)) screen.addComponent(Signs);
  },
};
