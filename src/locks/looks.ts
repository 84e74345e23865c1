import { ViewMan } from '../core/views/ViewMan';
import { grown } from '../hero/looks';
import { UserSystem } from '../net/UserSystem';

const rise = (pre: number) => async () => {
  await grown();
  UserSystem.share()
    .hostUser()
    ?.sysncContent({ ca: pre + 1 });
  ViewMan.share().pushView('UpgradeView', { pre, current: pre + 1 });
};

export const looks = {
  UpgradeView: rise(2),
  'UpgradeView-next': rise(12),
  'UpgradeView-late': rise(20),
  'UpgradeView-later': rise(39),
  'UpgradeView-last': rise(98),
};
