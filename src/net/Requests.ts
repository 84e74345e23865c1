import { eachRoom } from '../core/room';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { changesOf, fill } from './blanks';
import { Ending } from './Ending';
import { hostUser } from './hostUser';
import { Network } from './Network';
import { type Call, type Method, type Operation, ok, type ServerReply, sn, unsent, type WireFields } from './operation';
import { account } from './operations/account';
import { REQUEST_TIMEOUT } from './settings';
import type { SocketCallback } from './shapes';

type Callback = (...results: unknown[]) => unknown;
type Row = Operation<unknown[], Callback, unknown[]>;

/** Milliseconds from a lost answer until the player's data is asked for, and from then until it is asked for again. */
const SOON = 1000;
const AGAIN = 5000;

/** The result code for a session or player that the server does not know. */
const NOBODY = 6;

/** Sends the operations of the catalogue. Every request ends, with an answer or without. */
export class Requests {
  private stopCatchingUp = () => {};
  private inDoubt = false;
  /** Set while rooms ask for what they may have missed. */
  private asksAnew = false;
  private readonly waiting: (() => void)[] = [];

  /**
   * Sends a row of the catalogue, or of a room's own commands: `ask(commands.pick, 3, (reply) => ...)`. The callback
   * stands between the arguments of the row's `message` and those of its `rest`.
   */
  ask<Asked extends Operation>(operation: Asked, ...values: Parameters<Method<Asked>>): Call {
    const row = operation as unknown as Row;
    const place = values.findIndex((value) => typeof value === 'function');
    const taken = place < 0 ? (row.message?.length ?? 0) : place;
    const callback = values[taken] as Callback | undefined;
    const before = row.message?.(...values.slice(0, taken));
    const after = row.rest?.(...values.slice(taken + 1));
    if (before === unsent || after === unsent) return new Ending().missed();
    return this.send(row, withSession(before || after ? { ...before, ...after } : null), callback);
  }

  private send(row: Row, sent: WireFields | null, callback?: Callback) {
    const { name, transport, shape, busy } = row;
    if (transport === 'socket') {
      const answered = callback as SocketCallback<object> | undefined;
      return this.sendToSocket(Number(name), sent, (n, message) => answered?.(n, fill(shape.blank, message)));
    }

    const ending = new Ending();
    const { asksAnew } = this;
    const views = ViewMan.share();
    const user = hostUser();
    const letGo = busy && (busy.shown ? holdBusy() : () => views.closeNetBusy());
    const done = (status: number, reply: ServerReply | null) => {
      if (busy?.hidden === 'before') letGo?.();
      try {
        if (callback) shape.hand(callback, { status, reply: reply && read(shape.blank, reply), sent });
      } finally {
        if (busy?.hidden === 'after') letGo?.();
        if (user && user === hostUser()) this.judge(String(name), reply, asksAnew);
        ending.report(ok(reply));
      }
    };
    if (transport === 'command') {
      Network.httpByCmd(String(name), row.version, sent, done);
      return ending;
    }
    const address = transport === 'simple' ? Network.addresses.getLobbyAddress() : Network.addresses.getOriginAddress();
    return Network.simpleHttp(address + name, sent ?? {}, done) ? ending : ending.missed();
  }

  /** After an answer that leaves open what the server has done, asks for all of the player's data until it comes. */
  private judge(name: string, reply: ServerReply | null, asksAnew: boolean) {
    const isAll = name === account.userInfo.name;
    if (isAll && reply?.rs === NOBODY) return Network.leave();
    if (isAll && ok(reply)) {
      this.showAll();
      this.settle();
    } else if (isAll) this.catchUp(AGAIN);
    // The server may have acted although its answer was lost.
    else if (!reply || reply.rs === NOBODY) this.catchUp(asksAnew ? AGAIN : SOON);
  }

  /** Redraws all that shows the player's hero or bag, since anything may have changed. */
  private showAll() {
    const views = ViewMan.share();
    views.responseEvent({ type: game.evts.CHARS_PROPS_DIRTY, data: undefined });
    views.responseEvent({ type: game.evts.ITEMS_DIRTY, data: [] });
  }

  /** Calls back when the player's data is up to date: at once, unless an answer was lost. */
  whenSure(callback: () => void) {
    if (this.inDoubt) this.waiting.push(callback);
    else callback();
  }
  private settle() {
    this.inDoubt = false;
    for (const callback of this.waiting.splice(0)) callback();
  }

  /** Asks after a pause for all that may have changed unnoticed. */
  catchUp(pause: number) {
    this.inDoubt = true;
    this.stopCatchingUp();
    this.stopCatchingUp = host.after(pause, () => {
      if (!hostUser()) return;
      // The player is just logging in again.
      if (!Network.valid()) return this.catchUp(AGAIN);
      this.ask(account.userInfo).ended((ok) => ok && this.askAnew());
    });
  }

  private askAnew() {
    this.asksAnew = true;
    eachRoom('catching up', (room) => room.catchUp?.());
    this.asksAnew = false;
  }

  private sendToSocket(id: number, sent: WireFields | null, callback: SocketCallback<WireFields>) {
    const ending = new Ending();
    const answered: SocketCallback<WireFields> = (n, message) => {
      try {
        return callback(n, message);
      } finally {
        ending.report(n === 0);
      }
    };
    if (!Network.sendCommon({ v: 1, m: id, ...sent }, answered)) return ending.missed();
    host.after(REQUEST_TIMEOUT, () => ending.report(false));
    return ending;
  }
}

/** Fills in what an answer has left out, by the blank of its row. A refusal keeps only what it says. */
function read(blank: object, reply: ServerReply): ServerReply {
  const others = Object.entries(reply).filter(([key]) => !(key in blank));
  return {
    ...(Object.fromEntries(others) as unknown as ServerReply),
    ...fill(ok(reply) ? blank : changesOf(blank), reply),
  };
}

const withSession = (message: WireFields | null) =>
  message &&
  Object.fromEntries(Object.entries(message).map(([key, value]) => [key, value === sn ? Network.session() : value]));
