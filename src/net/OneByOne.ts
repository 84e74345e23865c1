import { host } from '../host/host';
import { NetProtocol } from './NetProtocol';
import type { Call } from './operation';

/** Milliseconds after a tap in which a second one is still the same: nobody has seen yet what the first has changed. */
export const DOUBLE_TAP = 400;

/**
 * Asks for things that cost something: each only once the one before has ended, however quickly they are tapped, and the
 * player can see what it has changed, even if its answer was lost: `untilSure` is not for what is free, or asks by itself.
 */
export class OneByOne {
  private free = true;

  constructor(private readonly untilSure = true) {}

  /** `send` gives nothing when it has told the player why not: a second tap does not get to hear that. */
  ask(send: () => Call | undefined) {
    if (!this.free) return;
    this.free = false;
    const tapped = host.now();
    const call = send();
    if (!call) this.free = true;
    call?.ended(() => {
      host.after(Math.max(0, tapped + DOUBLE_TAP - host.now()), () => {
        const release = () => {
          this.free = true;
        };
        if (this.untilSure) NetProtocol.share().whenSure(release);
        else release();
      });
    });
  }
}
