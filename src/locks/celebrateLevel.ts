import { isFree } from '../core/room';
import { LAST_LEVEL } from '../core/tables/Level';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { playerLevel, UserSystem } from '../net/UserSystem';

/** Celebrates the present level if the experience that was just gained has brought it. */
export function celebrateLevel(gained: number) {
  const current = playerLevel();
  const within = UserSystem.share().hostUser()?.contentBy(User_base.castle_damage) ?? 0;
  if (isFree() && current < LAST_LEVEL && within < gained)
    ViewMan.share().pushView('UpgradeView', { pre: current - 1, current });
}
