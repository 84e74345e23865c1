/*
 * Offers Signs and a lazily imported UpgradeView, and gives every opened screen one Signs
 * component.
 */
import type { Room } from '../core/room';
import { Signs } from './Signs';

export const guide: Room = {
  components: {
    Signs,
    UpgradeView: () => import('./UpgradeView').then((module) => module.UpgradeView),
  },
  opened(screen) {
    if (!screen.getComponent(Signs)) screen.addComponent(Signs);
  },
};
