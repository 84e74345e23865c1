import { accountService } from '../core/service';
import { Network } from '../net/Network';
import { OwnMemory } from '../net/OwnMemory';

/** When the player has last been on a screen. */
export class Visits {
  static readonly share = accountService(() => new Visits());

  private readonly times = new OwnMemory<Record<string, number>>('visits');

  note(view: string) {
    this.times.add({ [view]: Network.time() });
  }
  /** 0 for never. */
  last(view: string) {
    return this.times.get()[view] ?? 0;
  }
}
