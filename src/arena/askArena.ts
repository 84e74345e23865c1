import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { ArenaState } from '../net/operations/arena';

/** Whether the arena is only read, or draws other opponents. */
export const Way = { read: 0, free: 1, paid: 2 } as const;

/** Asks the arena anew, and tells its open screens. A draw without an answer may have been paid for: none is a failure. */
export const askArena = (way: (typeof Way)[keyof typeof Way]) =>
  NetProtocol.share().requestSportsInfomation((data) => {
    if (ok(data)) ViewMan.share().responseEvent({ type: game.evts.SPORTS_CHALLENGE_REFRESH, data });
    else if (data || way === Way.read) game.toast?.show('TID_NET_ERROR_DESC');
  }, way);

declare module '../core/views/game' {
  interface GameEvents {
    /** The arena has been asked anew. */
    SPORTS_CHALLENGE_REFRESH: ArenaState;
  }
}
