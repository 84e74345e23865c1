import type { Room } from '../core/room';
import { host } from '../host/host';
import { FightSystem } from './FightSystem';
import { HealthBar } from './HealthBar';
import { Wrestle } from './Wrestle';

/** Fights: their rules and their screens. */
export const battle: Room = {
  components: {
    Wrestle,
    HealthBar,
    FightView: () => import('./FightView').then((room) => room.FightView),
    FightPauseView: () => import('./FightPauseView').then((room) => room.FightPauseView),
    FightWinView: () => import('./FightWinView').then((room) => room.FightWinView),
    FightLoseView: () => import('./FightLoseView').then((room) => room.FightLoseView),
    FightFriendWinView: () => import('./FightFriendWinView').then((room) => room.FightFriendWinView),
    FightFriendLoseView: () => import('./FightFriendLoseView').then((room) => room.FightFriendLoseView),
  },
  /** Nobody fights behind the player's back. */
  join() {
    host.onVisible((visible) => {
      const fight = FightSystem.share().activeFight();
      if (visible) fight?.resume('page');
      else fight?.pause('page');
    });
  },
};
