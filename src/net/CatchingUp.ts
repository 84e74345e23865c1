import { attempt } from '../core/attempt';
import { joinedRooms, type Room } from '../core/room';
import { accountService } from '../core/service';
import { MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { Ending } from './Ending';
import { Network } from './Network';
import { ok, type ServerReply } from './operation';
import { account } from './operations/account';
import { Questions } from './Questions';
import { Requests, roomsOf } from './Requests';
import { hostUser } from './User';

/** Milliseconds in which lost answers are gathered, and after which the player goes on with what is known. */
const SOON = 200;
const PATIENCE = 15_000;
/** So many times a minute it asks at once what has become of a deed, however many are lost. */
const AT_ONCE = 4;
/** All rooms ask for what they have missed at most once in so many milliseconds, however often the line breaks. */
const OFTEN = 12_000;

/** The result codes for one who has logged in elsewhere, and for all with whom the player cannot go on. */
const ELSEWHERE = 7;
const AWAY = [6, ELSEWHERE];

/** Ends when the player's data is certain again. */
class Doubt extends Ending {
  readonly rooms = new Set<Room>();
  /** Answers that are lost later are another doubt. */
  isAsked = false;
}

const state = accountService(() => ({
  doubt: null as Doubt | null,
  /** When the client has asked, or will ask, because of the latest lost deeds. */
  asked: [] as readonly number[],
  /** When all rooms ask, or have asked, for what they have missed. */
  caughtUp: 0,
}));

/** Finds out what the server has done when an answer was lost, or what it has said while there was no line. */
export abstract class CatchingUp extends Requests {
  protected override judge(name: string, reply: ServerReply) {
    Questions.share().hearAnything();
    if (name === account.userInfo.name) {
      if (ok(reply)) showAll();
      if (AWAY.includes(reply.rs)) Network.leave();
    } else if (reply.rs === ELSEWHERE) this.lost();
  }

  protected override lost(...names: string[]) {
    const { asked } = state();
    const [latest = 0] = asked;
    const due = latest > host.now() ? latest : Math.max(host.now() + SOON, (asked[AT_ONCE - 1] ?? 0) + MINUTE);
    if (due !== latest) state().asked = [due, ...asked].slice(0, AT_ONCE);
    this.askForPlayer(names, due - host.now());
    host.after(due - host.now(), () => this.catchUpIn(joinedRooms().filter(({ commands }) => !commands)));
  }

  /** Asks soon for the player's record, and for what these deeds may have changed. `whenSure` waits for it. */
  askForPlayer(deeds: readonly string[] = [], pause = SOON) {
    const { doubt: last } = state();
    const doubt = last && !last.isAsked ? last : new Doubt();
    state().doubt = doubt;
    for (const room of deeds.flatMap(roomsOf)) doubt.rooms.add(room);
    const questions = () => {
      this.ask(account.userInfo);
      for (const room of doubt.rooms) attempt('catching up', () => room.catchUp?.());
    };
    host.after(pause, () => {
      if (doubt.isAsked || !hostUser()) return;
      doubt.isAsked = true;
      this.read(questions, () => doubt.report(true));
    });
    host.after(PATIENCE, () => doubt.report(false));
  }

  /**
   * Calls back when all is known again that lost requests may have changed: at once, unless an answer or the line was
   * lost, and after some time in any case, then with false.
   */
  whenSure(callback: (isSure: boolean) => void) {
    const { doubt } = state();
    if (doubt && !doubt.isOver) doubt.ended(callback);
    else callback(true);
  }

  /** The line is there again: what has become of deeds without an answer, and what has the server said meanwhile? */
  catchUp() {
    Questions.share().askAll();
    const open = [...this.deeds.keys()];
    this.askForPlayer([...this.deeds.values()], 0);
    this.whenSure(() => {
      for (const hear of open) if (this.deeds.delete(hear)) hear(0, null);
    });

    const { caughtUp } = state();
    if (caughtUp > host.now()) return;
    state().caughtUp = Math.max(host.now(), caughtUp + OFTEN);
    host.after(state().caughtUp - host.now(), () => {
      // Friends, mails and tasks are the last among the rooms, and the first that the player misses.
      this.catchUpIn([...joinedRooms()].reverse());
    });
  }
  private catchUpIn(rooms: readonly Room[]) {
    if (hostUser()) for (const room of rooms) this.read(() => room.catchUp?.());
  }
}

/** Redraws all that shows the player's hero or bag, since anything may have changed. */
function showAll() {
  const views = ViewMan.share();
  views.responseEvent({ type: game.evts.CHARS_PROPS_DIRTY, data: undefined });
  views.responseEvent({ type: game.evts.ITEMS_DIRTY, data: [] });
}
