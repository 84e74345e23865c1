import { SeededDice } from '../core/zorv/SeededDice';
import { host } from '../host/host';

const SEEDS = 2 ** 32;

/** The chance of one fight. Nothing else draws from it, so that the same seed gives the same fight wherever it runs. */
export class Chance {
  private readonly dice: SeededDice;

  constructor(readonly seed = Math.floor(host.random() * SEEDS)) {
    this.dice = new SeededDice(seed);
  }

  /** A whole number from `a` up to, but without, `b`. */
  randomInt(a: number, b: number) {
    return Math.floor(this.dice.next() * (b - a) + a);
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
