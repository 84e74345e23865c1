import { host } from '../../host/host';

/** A whole number from `a` up to, but without, `b`. */
export const randomInt = (a: number, b: number) => Math.floor(host.random() * (b - a) + a);

/** A whole number from `a` to `b`, both included. */
export const randomInt2 = (a: number, b: number) => randomInt(a, b + 1);

/** A whole number from 0 to 100, both included. */
export const random100 = () => randomInt2(0, 100);

/** The same things in a random order. */
export function shuffled<T>(things: readonly T[]): T[] {
  const left = [...things];
  return things.map(() => left.splice(randomInt(0, left.length), 1)[0] as T);
}
