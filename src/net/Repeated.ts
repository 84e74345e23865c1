import { Patience } from '../core/Patience';
import { host } from '../host/host';
import type { Call } from './operation';

/** For what a tick asks until the server agrees: one request at a time, after each failure a longer pause. */
export class Repeated {
  private isFree = true;

  constructor(private readonly patience = new Patience()) {}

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
