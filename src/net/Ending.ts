import { SECOND } from '../core/time';
import { host } from '../host/host';
import type { Call } from './operation';

/** The end of a request, or of several that belong together, for whoever waits for it. */
export class Ending implements Call {
  private result: boolean | undefined;
  private readonly waiting: ((ok: boolean) => void)[] = [];

  ended(callback: (ok: boolean) => void) {
    if (this.result === undefined) this.waiting.push(callback);
    else host.after(0, () => callback(!!this.result));
  }

  report(ok: boolean) {
    if (this.result !== undefined) return;
    this.result = ok;
    for (const callback of this.waiting) callback(ok);
  }

  /** Nothing was sent. */
  missed() {
    host.after(0, () => this.report(false));
    return this;
  }
}

/** The player is kept waiting no longer for the next of several requests: on a bad line the rest takes another tap. */
const PATIENCE = 10 * SECOND;

/** Sends one request after the other, as long as `next` has another one and each ends well. */
export function inTurn(next: () => Call | undefined): Call {
  const all = new Ending();
  const last = host.now() + PATIENCE;
  const goOn = (ok: boolean) => {
    const request = ok && host.now() <= last ? next() : undefined;
    if (request) request.ended(goOn);
    else all.report(ok);
  };
  goOn(true);
  return all;
}
