import type { Fight } from '../battle/Fight';
import type { Node } from '../engine';
import type { Charactar } from '../hero/Charactar';
import type { WrestleEventRecord } from '../hero/FigurePet';
import { showMedal } from './medals';
import type { Pet } from './Pet';
import { effectsOf } from './PetSkillEffect';

/** What a pet's skill does at its level. */
export interface PetSkillInst {
  /** The event that it answers. */
  evt: number;
  /** Chance in percent. */
  odds: number;
  /** It is shown among what acts on the hero. */
  buffer: boolean;
  /** A percentage, and an amount that is added to it. */
  mult: number;
  add: number;
  /** Rounds that its effect lasts. */
  value?: number;
  /** Returns whether it has had an effect. */
  castTo(cast: PetCast): boolean;
  /** The skeleton that it is shown by, loaded before it is needed. */
  effects?: string | undefined;
  /** Makes what is seen of it during the whole fight. */
  aura?: ((pet: Pet, fight: Fight) => Node | null) | undefined;
}

/** One use of a skill, by a pet that is alive. */
export interface PetCast {
  skill: PetSkill;
  inst: PetSkillInst;
  pet: Pet;
  owner: Charactar;
  fight: Fight;
  event: WrestleEventRecord;
}

interface Delayed {
  /** Seconds. */
  time: number;
  func: () => void;
}

/** A skill that one pet has in a fight. */
export class PetSkill {
  private aura: Node | null = null;
  private mCallbacks: readonly Delayed[] = [];

  constructor(
    private readonly mPet: Pet,
    private readonly mInst: PetSkillInst,
    private readonly mId: number,
  ) {
    const fight = mPet.ownerBy()?.fight();
    if (!fight?.sceneBy()) return;
    if (mInst.effects) effectsOf(mInst.effects);
    this.aura = mInst.aura?.(mPet, fight) ?? null;
  }

  id() {
    return this.mId;
  }
  /** Differs from that of every other pet's skill. */
  uid() {
    return 100_000 * this.mPet.id() + this.mId;
  }
  isBuff() {
    return this.mInst.buffer;
  }

  /** Acts if the event calls for it, and returns whether it did. */
  cast(event: WrestleEventRecord) {
    const { mPet: pet, mInst: inst } = this;
    const owner = pet.ownerBy();
    const fight = owner?.fight();
    if (event.type !== inst.evt || !owner || !fight || pet.health() <= 0) return false;
    if (inst.odds < 100 && !fight.chance.hits(inst.odds)) return false;
    const acted = inst.castTo({ skill: this, inst, pet, owner, fight, event });
    // Skills that act every time show no medal.
    if (acted && inst.odds < 100) showMedal(fight, pet, this.mId);
    return acted;
  }

  addCallback(callback: Delayed) {
    this.mCallbacks = [...this.mCallbacks, callback];
  }

  update(dt: number) {
    if (!this.mCallbacks.length) return;
    for (const callback of this.mCallbacks) callback.time -= dt;
    const due = this.mCallbacks.filter(({ time }) => time <= 0);
    if (!due.length) return;
    this.mCallbacks = this.mCallbacks.filter(({ time }) => time > 0);
    for (const { func } of due) func();
  }

  /** The pet has fallen, or its hero. */
  endAura() {
    this.aura?.destroy();
    this.aura = null;
  }

  destroy() {
    this.endAura();
    this.mCallbacks = [];
  }
}
