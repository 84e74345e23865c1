/*
 * Each look waits for grown(), then pushes UpgradeView for one level step, as 12 to 13.
 */
import { ViewMan } from '../core/views/ViewMan';
import { grown } from '../hero/looks';

const rise = (pre: number) => async () => {
  await grown();
  ViewMan.share().pushView('UpgradeView', { pre, current: pre + 1 });
};

export const looks = { UpgradeView: rise(2), 'UpgradeView-next': rise(12), 'UpgradeView-late': rise(20) };
