import type { Vec } from '../../src/engine';

/** A browser that is driven from outside, with one page as large as a phone. */
export interface Engine {
  open(address: string): Promise<unknown>;
  /** What comes of an expression in the page; of a promise, how it ends. */
  evaluate<T>(expression: string): Promise<T>;
  tap(place: Vec): Promise<unknown>;
  picture(): Promise<Buffer>;
  close(): unknown;
}

export const PHONE = { width: 540, height: 960 };

export const pause = (milliseconds: number) => new Promise((end) => setTimeout(end, milliseconds));

/** Asks again until there is an answer. */
export async function insist<T>(ask: () => Promise<T> | T, what: string, seconds = 30): Promise<NonNullable<T>> {
  for (let left = seconds * 10; left > 0; left--) {
    const answer = await Promise.resolve()
      .then(ask)
      .catch(() => null);
    if (answer) return answer;
    await pause(100);
  }
  throw new Error(`${what} does not come`);
}
