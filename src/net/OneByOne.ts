import { host } from '../host/host';
import { NetProtocol } from './NetProtocol';
import type { Call } from './operation';

/** Milliseconds after a tap in which another one counts as the same, since its effect has hardly been seen. */
export const DOUBLE_TAP = 400;

/**
 * Sends requests that cost something one at a time, so that a double tap pays once. After a lost answer the next
 * request waits until the client knows what the server has done. `untilSure` is false for requests that are free, or
 * that the game sends by itself: those do not wait for that.
 */
export class OneByOne {
  private free = true;

  constructor(private readonly untilSure = true) {}

  /** `send` returns undefined when it has told the player why nothing was sent. During a request it is not called. */
  ask(send: () => Call | undefined) {
    if (!this.free) return;
    this.free = false;
    const tapped = host.now();
    const call = send();
    if (!call) this.free = true;
    const release = () =>
      host.after(Math.max(0, tapped + DOUBLE_TAP - host.now()), () => {
        this.free = true;
      });
    call?.ended((_, isLost) => {
      if (isLost && this.untilSure) NetProtocol.share().whenSure(release);
      else release();
    });
  }
}
