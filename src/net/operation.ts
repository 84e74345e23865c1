/** `rs` is the result code: 0 is success, any other a refusal. An answer's own fields are only certain on success. */
export interface ServerReply {
  rs: number;
  /** How often the player's data had changed by then. Servers that do not count changes leave it out. */
  rv?: number;
}
export type Reply<Fields = unknown> = ServerReply & Partial<Fields>;

export function ok<Fields>(reply: Reply<Fields> | null | undefined): reply is ServerReply & Fields {
  return reply?.rs === 0;
}

/** The arguments of an operation as they stand on the wire. Fields that are undefined are left out. */
export type WireFields = Readonly<Record<string, unknown>>;

/** What became of a request. `status` is that of HTTP. */
export interface Outcome<Fields = unknown> {
  status: number;
  reply: Reply<Fields> | null;
  sent: WireFields | null;
}

export interface Shape<Callback, Fields = unknown> {
  /** What the answer's fields are when they are left out: see `blanks.ts`. */
  readonly blank: object;
  hand(callback: Callback, outcome: Outcome<Fields>): void;
}

/** In a message: the session that is current when it goes out. */
export const sn = Symbol('session');
/** The message that holds only that. */
export const session = () => ({ sn });
/** In place of a message: there is nothing to ask for. */
export const unsent = Symbol('unsent');

type Build<Arguments extends unknown[], Sent = WireFields | null | typeof unsent> = (...values: Arguments) => Sent;

/**
 * One row of the catalogue. `message` makes the fields of the arguments before the callback, `rest` those of the
 * arguments after it.
 */
export interface Operation<
  Before extends unknown[] = never,
  Callback = never,
  After extends unknown[] = never,
  Name = string | number,
  Sent = unknown,
  Fields = unknown,
> {
  readonly transport: 'command' | 'simple' | 'origin' | 'socket';
  /** The command, the path or the message id. */
  readonly name: Name;
  /** Has no value; it only holds the types for `contract.ts`. */
  readonly wire?: { readonly sent: Sent; readonly reply: Fields };
  /** 1 unless given. */
  readonly version?: number;
  readonly shape: Shape<Callback>;
  readonly message?: Build<Before>;
  readonly rest?: Build<After>;
  /** Whether a message only asks the server. All others are deeds, as those that draw something anew by `way` or `f`. */
  readonly isQuestion: (message: WireFields | null) => boolean;
  readonly busy?: { readonly shown: boolean; readonly hidden: 'before' | 'after' };
}

const row =
  (transport: Operation['transport'], asks = false) =>
  <
    const Name extends string | number,
    Callback,
    Fields,
    Before extends unknown[] = [],
    After extends unknown[] = [],
    First extends WireFields | null | typeof unsent = null,
    Second extends WireFields | null | typeof unsent = null,
  >(
    name: Name,
    shape: Shape<Callback, Fields>,
    message?: Build<Before, First>,
    rest?: Build<After, Second>,
  ): Operation<Before, Callback, After, Name, First | Second, Fields> => ({
    ...{ transport, name, shape, message, rest },
    isQuestion: (sent) => asks && !sent?.way && !sent?.f,
  });

// What changes something at the server
/** A signed command of the zone's game server. */
export const command = row('command');
/** An unsigned request there, its message in the query. */
export const simple = row('simple');
/** The same at the origin host, which every zone shares. */
export const origin = row('origin');
/** A message over the socket. */
export const socket = row('socket');

// What only asks, in the same ways: it can be asked again
export const question = row('command', true);
export const simpleQuestion = row('simple', true);
export const originQuestion = row('origin', true);

/** Shows the busy sign while the operation runs. */
export const busy = <T extends object>(operation: T, hidden: 'before' | 'after' = 'before') => ({
  ...operation,
  busy: { shown: true, hidden },
});
/** Hides a busy sign that the caller has shown. */
export const endsBusy = <T extends object>(operation: T) => ({
  ...operation,
  busy: { shown: false, hidden: 'before' } as const,
});

export type Method<Row> =
  Row extends Operation<infer Before, infer Callback, infer After, string | number>
    ? (...values: [...Before, callback?: Callback, ...After]) => Call
    : never;

/** `isLost`: no answer came, but the server may have acted. */
export type Ended = (ok: boolean, isLost: boolean) => void;

/** A request under way. */
export interface Call {
  /**
   * Calls back exactly once, after the operation's own callback, with an answer or without one, and never before this
   * method has returned.
   */
  ended(callback: Ended): void;
}
