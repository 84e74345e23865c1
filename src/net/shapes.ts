import { type Outcome, ok, type Reply } from './operation';

// The ways in which operations hand over their outcome. An answer that did not come, or cannot be read, is null.

type Answer<F> = Reply<F> | null;

/** An answer of which only the result code is read. */
export type Plain = object;

export const statusAndReply = <F>(
  callback: (status: number, reply: Answer<F>) => void,
  { status, reply }: Outcome<F>,
) => callback(status, reply);

export const statusAndReplyIfOk = <F>(
  callback: (status: number, reply: Reply<F> & F) => void,
  { status, reply }: Outcome<F>,
) => {
  if (ok(reply)) callback(status, reply);
};

export const reply = <F>(callback: (reply: Answer<F>) => void, { reply }: Outcome<F>) => callback(reply);

export const replyIfAny = <F>(callback: (reply: Reply<F>) => void, { reply }: Outcome<F>) => {
  if (reply) callback(reply);
};

export const replyIfOk = <F>(callback: (reply: Reply<F> & F) => void, { reply }: Outcome<F>) => {
  if (ok(reply)) callback(reply);
};

export const flag = (callback: (ok: boolean) => void, { reply }: Outcome<Plain>) => callback(ok(reply));

export const flagIfOk = (callback: (ok: true) => void, { reply }: Outcome<Plain>) => {
  if (ok(reply)) callback(true);
};

export const okAndReply = <F>(callback: (ok: boolean, reply: Answer<F>) => void, { reply }: Outcome<F>) =>
  callback(ok(reply), reply);

/** The result code. */
export const code = (callback: (rs: number) => void, { reply }: Outcome<Plain>) => {
  if (reply) callback(reply.rs);
};

export const done = (callback: () => void, _: Outcome<Plain>) => callback();

/** The operation takes no callback. */
export const none = (_callback: never, _: Outcome<Plain>) => {};

/**
 * Runs for every later message of the same id too, until the next one is sent. `n` above 0 is an error code; a true
 * result keeps the message from the push table.
 */
export type SocketCallback<F> = (n: number, message: Partial<F>) => unknown;
export const socketReply = <F>(_callback: SocketCallback<F>, _: Outcome<F>) => {};
