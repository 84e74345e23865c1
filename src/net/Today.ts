import { accountService } from '../core/service';
import { Network } from './Network';
import { pushed } from './pushes';

const NEW_DAY = 17;

/** The day that all rooms know of. The server says when a new one begins, but a phone that sleeps hears nothing. */
export class Today {
  static readonly share = accountService(() => new Today());
  private date = this.now();

  private now() {
    return new Date(Network.time()).toDateString();
  }

  begin() {
    this.date = this.now();
  }
  /** News was lost on the way: a day that has begun meanwhile begins now. */
  catchUp() {
    if (this.now() !== this.date) pushed(NEW_DAY, {}, 0);
  }
}
