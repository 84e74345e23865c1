/** Chance that is the same again for the same seed, by the mulberry32 method. */
export class SeededDice {
  /** `state` is the seed at first, and then all that the next numbers depend on. */
  constructor(public state: number) {}

  /** Uniform in [0, 1). */
  next() {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }
}
