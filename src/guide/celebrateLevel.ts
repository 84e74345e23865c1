import { isFree, isLed } from '../core/room';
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

/** Shows the new level, if what has just been gained has brought one. */
export const celebrateLevel = (gained: number) => showLevel(risenFrom(gained));

export function showLevel(pre: number | undefined) {
  if (pre) ViewMan.share().pushView('UpgradeView', { pre, current: playerLevel() });
}
