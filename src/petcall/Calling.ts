import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { holdBusy } from '../core/views/Overlays';
import type { LeafBadge } from '../locks/Badge';
import { LockSystem } from '../locks/LockSystem';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { OneByOne, outcome } from '../net/OneByOne';
import { ok, type Reply } from '../net/operation';
import type { CallReply } from '../net/operations/petcall';
import { PetMan } from '../pets/PetMan';
import { LUCKY, Way } from './rules';

/** The next call costs nothing. */
export const freeCall: LeafBadge = {
  count: () => Calling.share().isFree(),
  at: ['PetsCallView/back/root/0'],
  shows: () => LockSystem.share().isOpenAt('PetsView/bg/call'),
};

/** Calls pets, and knows when that is free. */
export class Calling {
  static readonly share = accountService(() => new Calling());

  /** From this time on one call is free; 0 is at once. */
  mCallTime = 0;
  /** Single calls left up to the next lucky one. */
  mCallNum = LUCKY;
  /** The first ten calls at once are free. */
  mCallTen = false;
  /** Whether the server has told all this. */
  known = false;
  /** The busy sign shows until it is known whether the pets have come. */
  private readonly oneByOne = new OneByOne(false);

  /** Asks the server once, or again when `anew`; false while it has not said anything. */
  petCallInfo(done?: (known: boolean) => void, anew = false) {
    if (this.known && !anew) return done?.(true);
    const ask = NetProtocol.share().petCallInfo(({ lft, nm, tn }) => {
      this.known = true;
      this.mCallTen = !tn;
      this.count(nm, lft);
    });
    ask.ended(() => done?.(this.known));
  }

  isFree() {
    return this.known && this.mCallTime <= Network.time();
  }

  /** One call at a time, however often it is asked for. `answered` hears of refusals too. */
  petCall(way: Way, answered: (reply: Reply<CallReply>) => void) {
    this.oneByOne.ask(() => {
      const newcomers = PetMan.share().watchForNewcomers();
      let isAnswered = false;
      const call = NetProtocol.share().petCall(way, (reply) => {
        isAnswered = true;
        if (ok(reply) && way === Way.Ten) this.mCallTen = false;
        if (ok(reply) && way === Way.One) this.count(reply.nm, reply.lft);
        answered(reply);
      });
      const letGo = holdBusy();
      const haveCome = () => newcomers().length > 0;
      outcome(call, haveCome, (isDone, isSure) => {
        letGo();
        if (isAnswered) return;
        if (isDone || isSure) answered({ rs: isDone ? 0 : 1, way, gs: newcomers() });
        else Network.displayError(Network.error.connect);
      });
      return call;
    });
  }

  private count(calls: number, free = 0) {
    this.mCallNum = LUCKY - (calls % LUCKY);
    this.mCallTime = free || this.mCallTime;
    changed(Calling);
  }
}
