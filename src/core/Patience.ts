import { MINUTE } from './time';

const FIRST = 5000;
const LONGEST = 2 * MINUTE;

/** How long to wait until something is tried again: twice as long after each failure, until it works. */
export class Patience {
  private pause: number;

  constructor(
    private readonly first = FIRST,
    private readonly longest = LONGEST,
  ) {
    this.pause = first;
  }

  /** The milliseconds to wait after a try. */
  after(works: boolean) {
    const { pause } = this;
    this.pause = works ? this.first : Math.min(this.longest, 2 * pause || FIRST);
    return works ? 0 : pause;
  }
}
