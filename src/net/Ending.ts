import { attempt } from '../core/attempt';
import { holdTap } from '../engine';
import { host } from '../host/host';
import type { Call, Ended } from './operation';

/** Calls back at the end of a request. */
export class Ending implements Call {
  private result: Parameters<Ended> | undefined;
  private readonly waiting: Ended[] = [];
  private readonly letTapGo = holdTap();

  get isOver() {
    return !!this.result;
  }

  ended(callback: Ended) {
    const { result } = this;
    if (result) host.after(0, () => callback(...result));
    else this.waiting.push(callback);
  }

  report(ok: boolean, isLost = false) {
    if (this.result) return;
    this.result = [ok, isLost];
    for (const callback of this.waiting) attempt('the end of a request', () => callback(ok, isLost));
    this.letTapGo();
  }

  /** Ends a request that could not be sent. */
  missed() {
    host.after(0, () => this.report(false));
    return this;
  }
}
