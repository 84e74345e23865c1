import { eachRoom, type Room } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { LockSystem } from '../locks/LockSystem';
import { Charactar } from './Charactar';

declare module '../core/room' {
  interface Room {
    /** Called at a new level, before the screens are told: asks the server for what has opened with it. */
    levelUp?(): void;
  }
}

/** Passes the server's changes on to the player's figure, and tells rooms and screens of a new level. */
export const sync: Room['sync'] = {
  su(data) {
    const hero = Charactar.main;
    if (!hero) return;
    const dirty = { type: game.evts.USER_DIRTY, data };
    const level = hero.propertyByName('castle_level') ?? 0;
    if (data.ca && data.ca > level) {
      hero.setProperty('castle_level', data.ca);
      hero.responseEvent(dirty);
      eachRoom('the new level', (room) => room.levelUp?.());
      ViewMan.share().responseEvent({ type: game.evts.LEVEL_UP, data: { pre: level, current: data.ca } });
      LockSystem.share().notifyLocks(data.ca);
    }
    if (data.ps) {
      hero.setProperty('castle_component', data.ps);
      hero.responseEvent(dirty);
    }
  },

  sh(data) {
    const hero = Charactar.main;
    if (!hero) return;
    const dirty = { type: game.evts.CHARS_PROPS_DIRTY, data };
    hero.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data });
    hero.responseEvent(dirty);
    if (!data.pids) ViewMan.share().responseEvent(dirty);
  },
};
