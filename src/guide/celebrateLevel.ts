import { isFree } from '../core/room';
import { LAST_LEVEL } from '../core/tables/Level';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { playerLevel, UserSystem } from '../net/UserSystem';

/** Has the experience that has just come in gone over the end of the level before? */
export function hasRisen(gained: number) {
  const left = UserSystem.share().hostUser()?.contentBy(User_base.castle_damage) ?? 0;
  return isFree() && playerLevel() < LAST_LEVEL && left < gained;
}

/** Shows the new level, if what has just been gained has brought one. */
export function celebrateLevel(gained: number) {
  if (hasRisen(gained)) showLevel();
}

export function showLevel() {
  const current = playerLevel();
  ViewMan.share().pushView('UpgradeView', { pre: current - 1, current });
}
