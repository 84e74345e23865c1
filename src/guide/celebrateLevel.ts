import { isFree } from '../core/features';
import { LAST_LEVEL } from '../core/tables/Level';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { UserSystem } from '../net/UserSystem';

/** Shows the new level, if the experience that has just come in has gone over the end of the one before. */
export function celebrateLevel(gained: number) {
  const user = UserSystem.share().hostUser();
  if (!user || !isFree()) return;
  const current = user.contentBy(User_base.castle_level);
  const hasRisen = current < LAST_LEVEL && user.contentBy(User_base.castle_damage) < gained;
  if (hasRisen) ViewMan.share().pushView('UpgradeView', { pre: current - 1, current });
}
