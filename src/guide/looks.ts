import { ViewMan } from '../core/views/ViewMan';

export const looks = {
  UpgradeView: () => ViewMan.share().pushView('UpgradeView', { pre: 2, current: 3 }),
  'UpgradeView-next': () => ViewMan.share().pushView('UpgradeView', { pre: 12, current: 13 }),
};
