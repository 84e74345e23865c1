import { host } from '../host/host';
import type { Call } from './operation';

/** The end of a request, for whoever waits for it. */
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
