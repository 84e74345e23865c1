import { changed } from '../core/changes';
import { accountService } from '../core/service';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok, type Reply } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { boxesFor, SHARES } from './rules';

/** The result of a spin, with the places that are hit. */
export interface Spin {
  hits: readonly number[];
  /** It is worth sharing. */
  shares: boolean;
  /** It was the last one for a box. */
  earnsBox: boolean;
}

/** The fruit machine as the server plays it, and how the player likes to play. */
export class Turntable {
  static readonly share = accountService(() => new Turntable());

  /** Spins follow each other by themselves. */
  mAutomatic = false;
  /** 1, or 2 for twice as much. */
  stake = 1;
  /** Spins that count for a box. */
  spins = 0;
  /** Spins and boxes are asked for in here, so that one whose answer is late or lost is not asked for again. */
  readonly oneByOne = new OneByOne();

  get mBoxNumber() {
    return boxesFor(this.spins);
  }

  /** Spins at the stake; without a result when the server refuses or does not answer. */
  start(callback: (spin: Spin | null) => void) {
    let spin: Spin | null = null;
    const boxes = this.mBoxNumber;
    const call = NetProtocol.share().startTurntable(this.stake, null, (reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      this.count(reply);
      const more = { shares: reply.eid === SHARES, earnsBox: this.mBoxNumber > boxes };
      if (reply.index.length) spin = { hits: reply.index, ...more };
    });
    call.ended(() => callback(spin));
    return call;
  }

  getTurntableTimes() {
    NetProtocol.share().getTurntableTimes((reply) => this.count(reply));
  }

  openTurntaleBox(callback: (rewards: readonly ItemAmount[]) => void) {
    return NetProtocol.share().openTurntaleBox((reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return this.getTurntableTimes();
      this.count(reply);
      callback(reply.rw);
    });
  }

  private count(reply: Reply<{ tn?: number }>) {
    if (!ok(reply)) return;
    this.spins = reply.tn ?? this.spins;
    changed(Turntable);
  }
}
