import { SeededDice } from '../core/zorv/SeededDice';
import { host } from '../host/host';

const SEEDS = 2 ** 32;

/** The random numbers of one fight. Nothing else uses them, so the same seed always gives the same fight. */
export class Chance {
  private readonly dice: SeededDice;

  constructor(readonly seed = Math.floor(host.random() * SEEDS)) {
    this.dice = new SeededDice(seed);
  }

  /** A whole number from `a` up to `b`, without `b` itself. */
  randomInt(a: number, b: number) {
    return Math.floor(this.dice.next() * (b - a) + a);
  }

  /** A whole number from 0 to 100, both included. */
  random100() {
    return this.randomInt(0, 101);
  }

  /** Whether something with this chance happens. Even a chance of 0 does in 1 of 101 cases. */
  hits(percent: number) {
    return this.random100() <= percent;
  }

  pick<T>(list: readonly T[]) {
    return list[this.randomInt(0, list.length)];
  }
}
