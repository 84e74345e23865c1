import type { Vec } from '../../src/engine';

/** A browser that is controlled from outside, with one page as large as a phone. */
export interface Engine {
  open(address: string): Promise<unknown>;
  /** The value of an expression in the page; of a promise, its result. */
  evaluate<T>(expression: string): Promise<T>;
  tap(place: Vec): Promise<unknown>;
  /** Types into the text box that has the keyboard. */
  type(text: string): Promise<unknown>;
  /** On Android the keyboard can make the page smaller; on iPhones it lies over the page. */
  resize?(size: typeof PHONE): Promise<unknown>;
  picture(): Promise<Buffer>;
  close(): unknown;
}

export const PHONE = { width: 540, height: 960 };

export const pause = (milliseconds: number) => new Promise((end) => setTimeout(end, milliseconds));

/** Calls `ask` again and again until it has a result. */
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
