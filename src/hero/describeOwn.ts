import { headOf } from '../core/tables/face';
import { playerId } from '../net/UserSystem';
import { Charactar } from './Charactar';

/** What the player's own hero looks like; 0 for another player, or before the hero is there. */
export function ownHead(userId: number) {
  const hero = Charactar.main;
  if (!hero || userId !== playerId()) return 0;
  const [h, e, m] = (hero.componentByName('EquComponent')?.mDisplay ?? []).slice(6).map((look) => look || 1);
  return headOf({ hid: hero.propertyByName('id'), h, e, m });
}
