import { accountService } from '../core/service';
import { Network } from './Network';
import { pushed } from './pushes';

const NEW_DAY = 17;

/** The day that all rooms show. The server pushes a message at midnight, but a sleeping phone misses that. */
export class Today {
  static readonly share = accountService(() => new Today());
  private date = this.now();

  private now() {
    return new Date(Network.time()).toDateString();
  }

  begin() {
    this.date = this.now();
  }
  /** Tells the rooms of a new day if one has begun while news was lost. */
  catchUp() {
    if (this.now() !== this.date) pushed(NEW_DAY, {}, 0);
  }
}
