import { isFree, isLed } from '../core/room';
import { accountService } from '../core/service';
import { LAST_LEVEL, levelRow } from '../core/tables/Level';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { playerLevel, UserSystem } from '../net/UserSystem';

/** The level from which the experience that has just come in has lifted the player, if it has. */
export function risenFrom(gained: number) {
  const now = playerLevel();
  const isAsked = !isFree() && !isLed();
  if (isAsked || now >= LAST_LEVEL) return undefined;
  let level = now;
  let left = UserSystem.share().hostUser()?.contentBy(User_base.castle_damage) ?? 0;
  while (left < gained && level > 1) left += levelRow(--level).exp;
  return level < now ? level : undefined;
}

/** The level from which the player has risen since the last feast, if he has. */
const unseen = accountService(() => ({ from: undefined as number | undefined }));

/** The feast of a level that this experience may have brought comes later. */
export function rememberLevel(gained: number) {
  unseen().from ??= risenFrom(gained);
}

/** One feast for all that has been reached since the last one. */
export function showNewLevel() {
  const { from } = unseen();
  unseen().from = undefined;
  if (from) ViewMan.share().pushView('UpgradeView', { pre: from, current: playerLevel() });
}

/** Shows the new level, if what has just been gained has brought one. */
export function celebrateLevel(gained: number) {
  rememberLevel(gained);
  showNewLevel();
}
