import { attempt } from '../core/attempt';
import { joinedRooms, type Room } from '../core/room';
import { accountService } from '../core/service';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { Allowance } from './Allowance';
import { hostUser } from './hostUser';
import { Network } from './Network';
import { ok, type ServerReply } from './operation';
import { account } from './operations/account';
import { Requests, roomsOf } from './Requests';

/** Rooms in which a request without an answer may have changed something, and who waits until that is known. */
interface Doubt {
  readonly rooms: Set<Room>;
  readonly waiting: ((isSure: boolean) => void)[];
  /** Lost answers that come later are another doubt. */
  isAsked: boolean;
}

/** Milliseconds in which lost answers are gathered, and after which the player goes on with what is known. */
const SOON = 200;
const PATIENCE = 20_000;

/** The result codes for one who has logged in elsewhere, and for all with whom the player cannot go on. */
const ELSEWHERE = 7;
const AWAY: readonly (number | undefined)[] = [6, ELSEWHERE];

const unknown = accountService(() => ({
  doubt: null as Doubt | null,
  /** Rooms that have not asked yet what they have missed. */
  behind: new Set<Room>(),
}));

/** Finds out what the server has done when an answer was lost, or what it has said while there was no line. */
export abstract class CatchingUp extends Requests {
  protected override judge(name: string, reply: ServerReply | null, isQuestion: boolean) {
    if (name === account.userInfo.name) {
      if (ok(reply)) showAll();
      if (AWAY.includes(reply?.rs)) Network.leave();
    } else if (reply?.rs === ELSEWHERE) this.askForPlayer();
    if (!reply && !isQuestion) this.lost(name);
  }

  /** The server may have acted although its answer was lost. */
  private lost(name: string) {
    const { rooms } = this.askForPlayer();
    for (const room of joinedRooms()) if (!room.commands) rooms.add(room);
    for (const room of roomsOf(name)) rooms.add(room);
  }

  /** Asks soon for the player's record, which may have changed unnoticed. `whenSure` waits for it. */
  askForPlayer() {
    const last = unknown().doubt;
    if (last && !last.isAsked) return last;
    const doubt: Doubt = { rooms: new Set(), waiting: [], isAsked: false };
    const end = (isSure: boolean) => {
      if (unknown().doubt === doubt) unknown().doubt = null;
      for (const callback of doubt.waiting.splice(0)) attempt('going on', () => callback(isSure));
    };
    host.after(SOON, () => {
      doubt.isAsked = true;
      this.read(
        () => {
          if (!hostUser()) return;
          this.ask(account.userInfo);
          for (const room of doubt.rooms) attempt('catching up', () => room.catchUp?.());
        },
        () => end(true),
        true,
      );
    });
    host.after(PATIENCE, () => end(false));
    unknown().doubt = doubt;
    return doubt;
  }

  /**
   * Calls back when all is known again that lost requests may have changed: at once, unless an answer or the line was
   * lost, and after some time in any case, then with false.
   */
  whenSure(callback: (isSure: boolean) => void) {
    const { doubt } = unknown();
    if (doubt) doubt.waiting.push(callback);
    else callback(true);
  }

  /** After missed pushes all rooms ask for what is new, one after the other. */
  catchUp() {
    const { behind } = unknown();
    for (const room of joinedRooms()) {
      if (!room.catchUp || behind.has(room)) continue;
      behind.add(room);
      Allowance.share().spare(() => {
        behind.delete(room);
        if (hostUser()) this.read(() => room.catchUp?.(), undefined, true);
      });
    }
  }
}

/** Redraws all that shows the player's hero or bag, since anything may have changed. */
function showAll() {
  const views = ViewMan.share();
  views.responseEvent({ type: game.evts.CHARS_PROPS_DIRTY, data: undefined });
  views.responseEvent({ type: game.evts.ITEMS_DIRTY, data: [] });
}
