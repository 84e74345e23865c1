import { attempt } from '../core/attempt';
import { accountService } from '../core/service';
import { host } from '../host/host';

/** So many requests go out at once, and then one after each pause of so many milliseconds. */
const AT_ONCE = 10;
const PAUSE = 5000;
/** What is kept for urgent requests. */
const RESERVE = 4;

/** Spreads the requests out that no tap has asked for, whatever the server answers. */
export class Allowance {
  static readonly share = accountService(() => new Allowance());

  private left = AT_ONCE;
  private readonly requests: (() => void)[] = [];
  private readonly works: (() => void)[] = [];
  private isWaiting = false;
  /** Who waits for the answer to each question that has not gone out yet. */
  private readonly askers = new Map<string, unknown[]>();

  /** Sends a question as soon as it may go out: once, however many have asked it by then. */
  ask<Hear extends (...answer: never[]) => void>(question: string, hear: Hear, send: (hear: Hear) => void) {
    const others = this.askers.get(question) as Hear[] | undefined;
    if (others) return void others.push(hear);
    const all = [hear];
    this.askers.set(question, all);
    const tellAll = ((...answer) => {
      for (const each of all) attempt('an answer', () => each(...answer));
    }) as Hear;
    this.send(() => {
      this.askers.delete(question);
      send(tellAll);
    });
  }

  private send(request: () => void) {
    if (this.left) {
      this.left--;
      request();
    } else this.requests.push(request);
    this.refill();
  }

  /** Begins something that sends more of them once there are enough to spare. */
  spare(work: () => void) {
    this.works.push(work);
    this.refill();
  }

  private refill() {
    if (this.isWaiting || (this.left === AT_ONCE && !this.works.length)) return;
    this.isWaiting = true;
    host.after(PAUSE, () => {
      this.isWaiting = false;
      const next = this.requests.shift();
      if (next) next();
      else this.left = Math.min(AT_ONCE, this.left + 1);
      if (this.left > RESERVE) this.works.shift()?.();
      this.refill();
    });
  }
}
