import { type Outcome, ok, type Reply } from './operation';

// The ways in which operations hand over their outcome. An answer that did not come, or cannot be read, is null.

type Answer<F> = Reply<F> | null;

/** An answer of which only the result code is read. */
export type Plain = object;

export const statusAndReply = <F>(callback: (status: number, reply: Answer<F>) => void, { status, reply }: Outcome) =>
  callback(status, reply as Answer<F>);

export const statusAndReplyIfOk = <F>(callback: (status: number, reply: Reply<F> & F) => void, outcome: Outcome) => {
  if (ok(outcome.reply)) callback(outcome.status, outcome.reply as Reply<F> & F);
};

export const reply = <F>(callback: (reply: Answer<F>) => void, outcome: Outcome) =>
  callback(outcome.reply as Answer<F>);

export const replyIfAny = <F>(callback: (reply: Reply<F>) => void, outcome: Outcome) => {
  if (outcome.reply) callback(outcome.reply as Reply<F>);
};

export const replyIfOk = <F>(callback: (reply: Reply<F> & F) => void, outcome: Outcome) => {
  if (ok(outcome.reply)) callback(outcome.reply as Reply<F> & F);
};

export const flag = (callback: (ok: boolean) => void, outcome: Outcome) => callback(ok(outcome.reply));

export const flagIfOk = (callback: (ok: true) => void, outcome: Outcome) => {
  if (ok(outcome.reply)) callback(true);
};

export const okAndReply = <F>(callback: (ok: boolean, reply: Answer<F>) => void, outcome: Outcome) =>
  callback(ok(outcome.reply), outcome.reply as Answer<F>);

/** The result code. */
export const code = (callback: (rs: number) => void, outcome: Outcome) => {
  if (outcome.reply) callback(outcome.reply.rs);
};

export const done = (callback: () => void, _: Outcome) => callback();

/** The operation takes no callback. */
export const none = (_callback: never, _: Outcome) => {};

/**
 * Runs for every later message of the same id too, until the next one is sent. `n` above 0 is an error code; a true
 * result keeps the message from the push table.
 */
export type SocketCallback<F> = (n: number, message: Partial<F>) => unknown;
export const socketReply = <F>(_callback: SocketCallback<F>, _: Outcome) => {};
