import { attempt } from '../core/attempt';
import { joinedRooms, type Room } from '../core/room';
import { accountService } from '../core/service';
import { MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { hostUser } from './hostUser';
import { Network } from './Network';
import { ok, type ServerReply } from './operation';
import { account } from './operations/account';
import { Questions } from './Questions';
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
const PATIENCE = 15_000;
/** So many times within such a span the client asks at once what has become of the same command. */
const [AT_ONCE, SPAN] = [4, MINUTE];
/** Milliseconds for which an answer can still be on its way when the line has come back. */
const GRACE = 800;
/** All rooms ask for what they have missed at most once in so many milliseconds, however often the line breaks. */
const OFTEN = 12_000;
const NEW_DAY = '17';
const isSpokenTo = ({ pushes = {} }: Room) => Object.keys(pushes).some((id) => id !== NEW_DAY);

/** The result codes for one who has logged in elsewhere, and for all with whom the player cannot go on. */
const ELSEWHERE = 7;
const AWAY: readonly (number | undefined)[] = [6, ELSEWHERE];

const unknown = accountService(() => ({
  doubt: null as Doubt | null,
  /** When the client has last asked, or will ask, because of each command. */
  asked: new Map<string, number[]>(),
  /** When all rooms ask, or have asked, for what they have missed. */
  nextCatchUp: 0,
}));

/** Milliseconds until the client asks what has become of a command: longer when that is in doubt again and again. */
function pauseBefore(name: string) {
  const { asked } = unknown();
  const times = asked.get(name) ?? [];
  const due = Math.max(host.now() + SOON, (times[AT_ONCE - 1] ?? 0) + SPAN);
  asked.set(name, [due, ...times].slice(0, AT_ONCE));
  return due - host.now();
}

function newDoubt() {
  const doubt: Doubt = { rooms: new Set(), waiting: [], isAsked: false };
  host.after(PATIENCE, () => end(doubt, false));
  return doubt;
}
function end(doubt: Doubt, isSure: boolean) {
  if (unknown().doubt === doubt) unknown().doubt = null;
  for (const callback of doubt.waiting.splice(0)) attempt('going on', () => callback(isSure));
}

/** Finds out what the server has done when an answer was lost, or what it has said while there was no line. */
export abstract class CatchingUp extends Requests {
  protected override judge(name: string, reply: ServerReply) {
    if (name === account.userInfo.name) {
      if (ok(reply)) showAll();
      if (AWAY.includes(reply.rs)) Network.leave();
    } else if (reply.rs === ELSEWHERE) this.askForPlayer(pauseBefore(name));
  }

  /** The server may have acted although its answer was lost. */
  protected override lost(name: string) {
    this.doubt(name, pauseBefore(name));
  }
  private doubt(name: string, pause = SOON) {
    const { rooms } = this.askForPlayer(pause);
    for (const room of joinedRooms()) if (!room.commands) rooms.add(room);
    for (const room of roomsOf(name)) rooms.add(room);
  }

  /** Asks soon for the player's record, which may have changed unnoticed. `whenSure` waits for it. */
  askForPlayer(pause = SOON) {
    const state = unknown();
    if (!state.doubt || state.doubt.isAsked) state.doubt = newDoubt();
    const { doubt } = state;
    host.after(pause, () => {
      if (doubt.isAsked || !hostUser()) return;
      doubt.isAsked = true;
      const questions = () => {
        this.ask(account.userInfo);
        for (const room of doubt.rooms) attempt('catching up', () => room.catchUp?.());
      };
      this.read(questions, () => end(doubt, true), true);
    });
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

  /** The line is there again: what has become of deeds without an answer, and what has the server said meanwhile? */
  catchUp() {
    Questions.share().askAll();
    const deeds = [...this.deeds];
    for (const [, name] of deeds) this.doubt(name);
    const giveUp = () => {
      for (const [hear] of deeds) if (this.deeds.delete(hear)) hear(0, null);
    };
    host.after(GRACE, () => this.whenSure(giveUp));

    const state = unknown();
    if (state.nextCatchUp > host.now()) return;
    state.nextCatchUp = Math.max(host.now() + SOON, state.nextCatchUp + OFTEN);
    host.after(state.nextCatchUp - host.now(), () => {
      if (!Network.connectedBySocket()) return;
      const rooms = [...joinedRooms()].sort((a, b) => Number(isSpokenTo(b)) - Number(isSpokenTo(a)));
      for (const room of rooms) this.read(() => room.catchUp?.(), undefined, true);
    });
  }
}

/** Redraws all that shows the player's hero or bag, since anything may have changed. */
function showAll() {
  const views = ViewMan.share();
  views.responseEvent({ type: game.evts.CHARS_PROPS_DIRTY, data: undefined });
  views.responseEvent({ type: game.evts.ITEMS_DIRTY, data: [] });
}
