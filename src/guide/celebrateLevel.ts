import { isFree } from '../core/room';
import { accountService } from '../core/service';
import { LAST_LEVEL } from '../core/tables/Level';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { playerLevel, UserSystem } from '../net/UserSystem';

/** Not all of the experience that has just come in lies within the player's level. */
function hasRisen(gained: number) {
  const within = UserSystem.share().hostUser()?.contentBy(User_base.castle_damage) ?? 0;
  return isFree() && playerLevel() < LAST_LEVEL && within < gained;
}

/** The player has risen since the last feast. */
const unseen = accountService(() => ({ level: false }));

/** The feast of a level that this experience may have brought comes later. */
export function rememberLevel(gained: number) {
  unseen().level ||= hasRisen(gained);
}

/** One feast for all that has been reached since the last one. */
export function showNewLevel() {
  const { level } = unseen();
  unseen().level = false;
  const current = playerLevel();
  if (level) ViewMan.share().pushView('UpgradeView', { pre: current - 1, current });
}

/** Shows the new level, if what has just been gained has brought one. */
export function celebrateLevel(gained: number) {
  rememberLevel(gained);
  showNewLevel();
}
