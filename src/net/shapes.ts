import type { Filled } from './blanks';
import { type Outcome, ok, type Reply, type Shape } from './operation';

// The ways in which operations call back, each with the blank of the answer's fields. An answer that did not come, or
// cannot be read, is null.

type Answer<Blank> = Reply<Filled<Blank>> | null;
type Success<Blank> = Reply<Filled<Blank>> & Filled<Blank>;

/** In the blank of an answer that is a success unless it has another code. */
export const codeless = { rs: 0 };

/** An answer of which only the result code is read. */
export type Plain = object;

export const shaped = <Callback, Blank extends object>(
  blank: Blank,
  hand: (callback: Callback, outcome: Outcome<Filled<Blank>>) => void,
): Shape<Callback, Filled<Blank>> => ({ blank, hand });

const plain = <Callback>(hand: (callback: Callback, outcome: Outcome<Plain>) => void) => shaped({} as Plain, hand);

export const statusAndReply = <Blank extends object>(blank = {} as Blank) =>
  shaped(blank, (callback: (status: number, reply: Answer<Blank>) => void, { status, reply }) =>
    callback(status, reply),
  );

export const statusAndReplyIfOk = <Blank extends object>(blank: Blank) =>
  shaped(blank, (callback: (status: number, reply: Success<Blank>) => void, { status, reply }) => {
    if (ok(reply)) callback(status, reply);
  });

export const reply = <Blank extends object>(blank = {} as Blank) =>
  shaped(blank, (callback: (reply: Answer<Blank>) => void, { reply }) => callback(reply));

export const replyIfAny = <Blank extends object>(blank = {} as Blank) =>
  shaped(blank, (callback: (reply: Reply<Filled<Blank>>) => void, { reply }) => {
    if (reply) callback(reply);
  });

export const replyIfOk = <Blank extends object>(blank = {} as Blank) =>
  shaped(blank, (callback: (reply: Success<Blank>) => void, { reply }) => {
    if (ok(reply)) callback(reply);
  });

export const okAndReply = <Blank extends object>(blank: Blank) =>
  shaped(blank, (callback: (ok: boolean, reply: Answer<Blank>) => void, { reply }) => callback(ok(reply), reply));

export const flag = plain((callback: (ok: boolean) => void, { reply }) => callback(ok(reply)));

export const flagIfOk = plain((callback: (ok: true) => void, { reply }) => {
  if (ok(reply)) callback(true);
});

/** The result code. */
export const code = plain((callback: (rs: number) => void, { reply }) => {
  if (reply) callback(reply.rs);
});

export const done = plain((callback: () => void) => callback());

/** The operation takes no callback. */
export const none = plain((_callback: never) => {});

/**
 * Also called for every later message of the same id, until the next one is sent. `n` above 0 is an error code. When it
 * returns true, the message does not go to the rooms' `pushes`.
 */
export type SocketCallback<Fields> = (n: number, message: Fields) => unknown;
export const socketReply = <Blank extends object>(blank = {} as Blank) =>
  shaped(blank, (_callback: SocketCallback<Filled<Blank>>) => {});
