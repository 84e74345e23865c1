import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { Charactar } from '../hero/Charactar';
import { type PowerId, type PowersVector, powers } from '../hero/PowersVector';
import { NetProtocol } from '../net/NetProtocol';
import { ok, type Reply } from '../net/operation';
import type { AssistSlot, SlotChange } from '../net/operations/assist';
import { PetMan } from '../pets/PetMan';
import { PetHelp } from './PetHelp';
import { helpOf, isPolishFree, sumOf, TOP_GRADE } from './rules';

type Answer = Reply<SlotChange> | null;

/** The places from which pets help that do not stand beside the hero. */
export class AssistSystem {
  static readonly share = accountService(() => new AssistSystem());

  /** Only those that are open. */
  private mAssists: AssistSlot[] = [];
  /** Polishes of today. */
  private mAssistsTime = 0;

  // The server

  info(callback?: () => void) {
    return NetProtocol.share().petPlusPosInfo((reply) => {
      if (ok(reply)) {
        this.mAssists = reply.is ?? this.mAssists;
        this.count(reply.nm);
        Charactar.main?.resolveProperties();
      }
      callback?.();
    });
  }

  /** Polishes a place. */
  flush(slot: number, callback?: (reply: Answer) => void) {
    return NetProtocol.share().petPlusPosFlush(slot, (reply) => this.take(reply, callback));
  }

  replace(slot: number, pet: number, callback?: (reply: Answer) => void) {
    return NetProtocol.share().petPlusPosReplace(slot, pet, (reply) => this.take(reply, callback));
  }

  /** What an answer has as 0 or empty, or leaves out, stays as it is. */
  private take(reply: Answer, callback?: (reply: Answer) => void) {
    if (ok(reply)) {
      this.count(reply.nm);
      const { gd, tp, pid, per, props } = reply;
      const told = Object.entries({ gd, tp, pid, per, props: props?.length && props }).filter(([, value]) => value);
      const slot = this.getById(reply.id);
      if (slot) Object.assign(slot, Object.fromEntries(told));
    }
    callback?.(reply);
  }

  /** Notes how many polishes the server has counted today. */
  private count(used = this.mAssistsTime) {
    this.mAssistsTime = used;
    changed(AssistSystem);
  }

  /** A new level may have opened places, a new day brings polishes, and a lost answer may have changed both. */
  lvUpupdate() {
    this.info();
  }

  // What is there

  get(type: number) {
    return PetHelp.filter(({ tp }) => tp === type);
  }
  getById(slot: number) {
    return this.mAssists.find(({ id }) => id === slot);
  }
  isFree() {
    return isPolishFree(this.mAssistsTime) && this.mAssists.length > 0;
  }
  max() {
    return TOP_GRADE;
  }
  /** Whether the pet sits in one of the places. */
  assist(pet: number) {
    return this.mAssists.some(({ pid }) => pid === pet);
  }

  // What it brings

  powerBy(slots: readonly AssistSlot[] = this.mAssists): PowersVector {
    return sumOf(slots.map((slot) => helpOf(slot, PetMan.share().dataByPetId(slot.pid))));
  }

  /** The same by property, from the places of one type of pet. */
  add(type: number) {
    const sums = this.powerBy(this.mAssists.filter(({ tp }) => tp === type));
    sums[0] = Math.floor(sums[0]);
    return Object.fromEntries(powers.map(({ id }, i) => [id, sums[i]!])) as Record<PowerId, number>;
  }
}
