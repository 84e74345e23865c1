import { attempt } from '../core/attempt';
import { joinedRooms } from '../core/room';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { Allowance } from './Allowance';
import { changesOf, fill } from './blanks';
import { Ending } from './Ending';
import type { Told } from './HttpNetwork';
import { hostUser } from './hostUser';
import { Network } from './Network';
import { type Call, type Method, type Operation, ok, type ServerReply, sn, unsent, type WireFields } from './operation';
import { currentReading, type Reading, within } from './reading';
import { REQUEST_TIMEOUT } from './settings';
import type { SocketCallback } from './shapes';

declare module '../core/room' {
  interface Room {
    /** What it asks the server, and what else there changes what it knows; left out by a room that all concerns. */
    commands?: Readonly<Record<string, Pick<Operation, 'name'>>>;
  }
}

/** The rooms that a request belongs to. */
export const roomsOf = (name: string | number) =>
  joinedRooms().filter(({ commands }) => Object.values(commands ?? {}).some((command) => command.name === name));

type Callback = (...results: unknown[]) => unknown;
type Row = Operation<unknown[], Callback, unknown[]>;

/** "未知异常", the code for an answer without one. */
const UNCLEAR = 4;

/** Milliseconds until a question that has failed is asked again; after the last one it is given up. */
const PAUSES = [2000, 5000, 15_000, 60_000];

/** Sends the operations of the catalogue. Every request ends, with an answer or without. */
export abstract class Requests {
  /**
   * Sends a row of the catalogue. The callback stands between the arguments of the row's `message` and those of its `rest`.
   */
  ask<Asked extends Operation>(operation: Asked, ...values: Parameters<Method<Asked>>): Call {
    const row = operation as unknown as Row;
    const place = values.findIndex((value) => typeof value === 'function');
    const taken = place < 0 ? (row.message?.length ?? 0) : place;
    const callback = values[taken] as Callback | undefined;
    const before = row.message?.(...values.slice(0, taken));
    const after = row.rest?.(...values.slice(taken + 1));
    if (before === unsent || after === unsent) return new Ending().missed();
    const message = before || after ? { ...before, ...after } : null;
    return row.transport === 'socket' ? this.tell(row, message, callback) : this.send(row, message, callback);
  }

  /**
   * For questions, which change nothing at the server: all that is asked in here, or because of its answers. One that
   * fails ends like any other request. Then it is asked again by itself, and its callback hears of a late success.
   * `over` is called when all are answered or given up. With `isSpread` they wait for the allowance.
   */
  read(questions: () => unknown, over = () => {}, isSpread = false) {
    const reading = { open: 1, isSpread, over };
    within(reading, () => attempt('asking', questions));
    this.close(reading);
  }
  private close(reading: Reading) {
    // What follows from the answers is no question of this reading.
    if (--reading.open === 0) within(null, reading.over);
  }

  /** Looks at what has come of the request of a player who is still here; `isQuestion` when it belongs to a reading. */
  protected abstract judge(name: string, reply: ServerReply | null, isQuestion: boolean): void;

  private send(
    row: Row,
    message: WireFields | null,
    callback?: Callback,
    reading = row.isQuestion?.(message ?? {}) ? currentReading() : null,
    failures = 0,
  ) {
    const { name, shape, busy } = row;
    const isQuestion = !!row.isQuestion?.(message ?? {});
    const rooms = roomsOf(name);
    const ending = new Ending();
    const views = ViewMan.share();
    const user = hostUser();
    const letGo = busy && (busy.shown ? holdBusy() : () => views.closeNetBusy());
    if (reading && !failures) reading.open++;

    const again = () => {
      if (user === hostUser()) this.send(row, message, callback, reading, failures + 1);
      else if (reading) this.close(reading);
    };
    const end = (reply: ServerReply | null) => {
      if (user && user === hostUser()) this.judge(String(name), reply, !!reading);
      ending.report(ok(reply), !reply && !reading);
      const pause = PAUSES[failures];
      if (reading && (ok(reply) || !pause)) this.close(reading);
      else if (reading) host.after(pause!, again);
    };
    /** What is known of its rooms when it goes out. */
    let known = 0;
    const hear = (status: number, told: Told | null) => {
      const { news } = Network;
      if (isQuestion && told && news.hasOvertaken(rooms, told, known, !!reading?.isSpread) && go(hear)) return;
      if (told?.rs === 0) {
        if (isQuestion) news.answered(String(name), told);
        else news.tell(rooms, told);
      }
      const reply = told && { ...told, rs: fill('rs' in shape.blank ? 0 : UNCLEAR, told.rs) };
      if (busy?.hidden === 'before') letGo?.();
      within(reading, () => {
        try {
          const isHeard = callback && (!failures || ok(reply));
          const sent = withSession(message);
          if (isHeard) shape.hand(callback, { status, reply: reply && read(shape.blank, reply), sent });
        } finally {
          if (busy?.hidden === 'after') letGo?.();
          end(reply);
        }
      });
    };
    const go = (answered: typeof hear) => {
      known = Network.news.newest(rooms);
      return transmit(row, withSession(message), answered);
    };
    if (reading?.isSpread || failures) {
      const goLater = (hearAll: typeof hear) => void (go(hearAll) || host.after(0, () => hearAll(0, null)));
      Allowance.share().ask(`${name} ${JSON.stringify(message)}`, hear, goLater);
    } else if (!go(hear)) {
      if (reading) host.after(0, () => end(null));
      else ending.missed();
    }
    return ending;
  }

  private tell({ name, shape }: Row, message: WireFields | null, callback?: Callback) {
    const ending = new Ending();
    const answered: SocketCallback<WireFields> = (n, reply) => {
      try {
        return callback?.(n, fill(shape.blank, reply));
      } finally {
        ending.report(n === 0);
      }
    };
    if (!Network.sendCommon({ v: 1, m: Number(name), ...withSession(message) }, answered)) return ending.missed();
    host.after(REQUEST_TIMEOUT, () => ending.report(false));
    return ending;
  }
}

/** Returns false when nothing was sent. */
function transmit(
  { name, transport, version }: Row,
  sent: WireFields | null,
  done: Parameters<typeof Network.simpleHttp>[2],
) {
  if (transport === 'command') {
    Network.httpByCmd(String(name), version, sent, done);
    return true;
  }
  const address = transport === 'simple' ? Network.addresses.getLobbyAddress() : Network.addresses.getOriginAddress();
  return Network.simpleHttp(address + name, sent ?? {}, done);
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
