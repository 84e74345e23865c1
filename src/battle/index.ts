import type { Room } from '../core/room';
import { FightReport } from './FightReport';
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
  online: () => FightReport.share().again(),
};
