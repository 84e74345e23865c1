import { host } from '../host/host';

const SEEDS = 2 ** 32;

/** The chance of one fight. Nothing else draws from it, so that the same seed gives the same fight wherever it runs. */
export class Chance {
  private state: number;

  constructor(readonly seed = Math.floor(host.random() * SEEDS)) {
    this.state = seed;
  }

  /** A whole number from `a` up to, but without, `b`. */
  randomInt(a: number, b: number) {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return Math.floor((((mixed ^ (mixed >>> 14)) >>> 0) / SEEDS) * (b - a) + a);
  }

  /** A whole number from 0 to 100, both included. */
  random100() {
    return this.randomInt(0, 101);
  }

  /** Of a hundred; a chance of 0 comes true now and then. */
  hits(percent: number) {
    return this.random100() <= percent;
  }

  pick<T>(list: readonly T[]) {
    return list[this.randomInt(0, list.length)];
  }
}
