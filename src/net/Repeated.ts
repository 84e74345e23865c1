import { MINUTE } from '../core/time';
import { host } from '../host/host';
import type { Call } from './operation';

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

/** For what a tick asks until the server agrees: one request at a time, after each failure a longer pause. */
export class Repeated {
  private isFree = true;
  private readonly patience: Patience;

  /** The tick itself can be pause enough after the `first` failure. */
  constructor(first?: number) {
    this.patience = new Patience(first);
  }

  /** `isDone` tells when an answer alone does not mean that the server has agreed. */
  ask(send: () => Call, isDone = () => true) {
    if (!this.isFree) return;
    this.isFree = false;
    send().ended((ok) => {
      host.after(this.patience.after(ok && isDone()), () => {
        this.isFree = true;
      });
    });
  }
}
