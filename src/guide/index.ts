import type { Room } from '../core/room';
import { Badge } from './Badge';
import { Signs } from './Signs';

export const guide: Room = {
  components: {
    Signs,
    UpgradeView: () => import('./UpgradeView').then((module) => module.UpgradeView),
  },
  opened(screen) {
    Badge.share().visit(screen.name);
    if (!screen.getComponent(Signs)) screen.addComponent(Signs);
  },
};
