import { host } from '../host/host';
import type { Call } from './operation';

/** Calls back at the end of a request. */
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

  /** Ends a request that could not be sent. */
  missed() {
    host.after(0, () => this.report(false));
    return this;
  }
}
