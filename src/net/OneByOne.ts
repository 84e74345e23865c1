import { host } from '../host/host';
import type { Call } from './operation';

/** Milliseconds after a tap in which a second one is still the same: nobody has seen yet what the first has changed. */
export const DOUBLE_TAP = 400;

/** Asks for things that cost something: each only once the one before has ended, however quickly they are tapped. */
export class OneByOne {
  private free = true;

  ask(send: () => Call) {
    if (!this.free) return;
    this.free = false;
    const tapped = host.now();
    send().ended(() => {
      host.after(Math.max(0, tapped + DOUBLE_TAP - host.now()), () => {
        this.free = true;
      });
    });
  }
}
