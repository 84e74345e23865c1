import { host } from '../host/host';
import type { Call } from './operation';

/** Milliseconds to wait after the first failure, and at most; each time it is twice as long. */
const [FIRST, LONGEST] = [5000, 120_000];

/** For what a tick asks until the server agrees: one request at a time, after each failure a longer pause. */
export class Repeated {
  private isFree = true;
  private pause = FIRST;

  ask(send: () => Call) {
    if (!this.isFree) return;
    this.isFree = false;
    send().ended((ok) => {
      host.after(ok ? 0 : this.pause, () => {
        this.isFree = true;
      });
      this.pause = ok ? FIRST : Math.min(LONGEST, 2 * this.pause);
    });
  }
}
