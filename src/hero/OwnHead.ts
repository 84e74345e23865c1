import { headOf } from '../core/tables/face';
import { loadURLAvatar } from '../core/zorv';
import { Component } from '../engine';
import { playerId } from '../net/UserSystem';
import { Charactar } from './Charactar';

/** What the player's own hero looks like; 0 for another player, or before the hero is there. */
export function describeOwn(userId: number) {
  const hero = Charactar.main;
  if (!hero || userId !== playerId()) return 0;
  const [h, e, m] = (hero.componentByName('EquComponent')?.mDisplay ?? []).slice(6).map((look) => look || 1);
  return headOf({ hid: hero.propertyByName('id'), h, e, m });
}

/** Shows the face of the player's own hero. */
export class OwnHead extends Component {
  override onEnable() {
    const { node } = this;
    const id = playerId();
    if (id) loadURLAvatar(node, '', node.width, node.height, id);
  }
}
