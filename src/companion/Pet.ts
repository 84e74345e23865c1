import { Calculator } from '../battle/Calculator';
import type { FightPet, FightViewListener } from '../battle/FightViewListener';
import { stat } from '../battle/stat';
import { WrestleEvent } from '../battle/WrestleEvent';
import { CharacterType, PropertyID } from '../core/tables/Enum';
import type { Node } from '../engine';
import type { Charactar } from '../hero/Charactar';
import type { PetGift, StatusSkillVisitor, WrestleEventRecord } from '../hero/FigurePet';
import type { PowerId } from '../hero/PowersVector';
import type { Level, PetRecord } from '../net/records';
import { dataBy, type PetProperties, valuesByProperty } from '../pets/PetBase';
import { PetType } from '../pets/Pets';
import { showMedals } from './medals';
import { PetActions } from './PetActions';
import { PetFigure } from './PetFigure';
import { PetLoader } from './PetLoader';
import { PetSkill } from './PetSkill';
import { COMMON, loadSkill } from './PetSkillPrefabs';

/** Whether a pet's shot hits its target. */
interface Aim {
  dodged: boolean;
  dodgeChance: number;
  /** The random number behind it, which also decides over a critical hit: those lie just above the dodges. */
  dodgeRandom: number;
}

/** A pet beside a hero: it adds to what the hero is, and fights with him by its skills. */
export class Pet extends PetFigure implements FightPet {
  private mId = 0;
  private mType: PetType = PetType.GROUND;
  private mPercentPropertyToOwner = 0;
  private mProperties: Partial<PetProperties> = {};
  /** What its skills add to its own properties, and to its hero: in percent, or to one of the hero's stats. */
  private mAppendProperties: Partial<PetProperties> = {};
  private mAppendToHeroProperties: Partial<Record<PetGift | PowerId, number>> = {};
  private mSkills: readonly PetSkill[] = [];
  /** The plain shot, for when no other skill acts. */
  private mCommonSkill: PetSkill | null = null;
  /** The ids of the skills that were raised. */
  private learnt: readonly number[] = [];
  private mListener: FightViewListener | null = null;

  /** False for an unknown kind of pet. In a fight the pet stands where `parent` is, otherwise beside its hero. */
  load({ id = 0, lv, star, gd }: Partial<PetRecord>, owner: Charactar, parent: Node | null, fights: boolean) {
    const row = dataBy(id);
    if (!row) return false;
    this.mOwner = owner;
    this.mId = id;
    this.mType = row.tp;
    this.mPercentPropertyToOwner = row.props_hero;
    this.mProperties = valuesByProperty(id, lv || 1, star || 1, gd || 1);
    this.mHealth = this.maxHealth();
    this.embody(row.spine, parent, { flies: row.tp === PetType.FLY, fights });
    return true;
  }

  id() {
    return this.mId;
  }
  typeBy() {
    return this.mType;
  }

  // What it is worth

  /** The pet's own value, or with `toOwner` what it adds to its hero. */
  property(id: PowerId, toOwner = false) {
    const own = (this.mProperties[id] ?? 0) + (this.mAppendProperties[id] ?? 0);
    return toOwner ? own * this.mPercentPropertyToOwner + this.propertyToHero(id) : own;
  }
  /** Without what its skills have added. */
  propertyByNature(id: PowerId) {
    return this.mProperties[id] ?? 0;
  }
  appendProperty(id: PowerId, value: number) {
    this.mAppendProperties[id] = value;
  }
  propertyToHero(key: PetGift | PowerId) {
    return this.mAppendToHeroProperties[key] ?? 0;
  }
  appendPropertyToHero(key: PetGift | PowerId, value: number) {
    this.mAppendToHeroProperties[key] = value;
  }

  health() {
    return this.mHealth;
  }
  maxHealth() {
    return Math.floor(this.property(PropertyID.Health));
  }

  // Its skills

  /** Only for fights. */
  loadSkills(skills: readonly Level[]) {
    const make = (id: number, level = 1) => {
      const behavior = loadSkill(this, id, level || 1);
      return behavior ? [new PetSkill(this, behavior, id)] : [];
    };
    this.learnt = skills.filter(({ va }) => va > 1).map(({ id }) => id);
    this.mSkills = skills.flatMap(({ id, va }) => make(id, va));
    this.mCommonSkill = (dataBy(this.mId)?.commonSkill && make(COMMON)[0]) || null;
    this.mHealth = this.maxHealth();
  }

  clearSkills() {
    for (const skill of this.allSkills()) skill.destroy();
    this.mSkills = [];
    this.mCommonSkill = null;
  }

  private allSkills() {
    return this.mCommonSkill ? [...this.mSkills, this.mCommonSkill] : this.mSkills;
  }

  responseWrestleEvent(event: WrestleEventRecord) {
    const fight = this.mOwner?.fight();
    if (fight && event.type === WrestleEvent.READY_START) showMedals(fight, this, this.learnt);
    const acting = this.mSkills.filter((skill) => skill.cast(event));
    if (!acting.length && event.type === WrestleEvent.TURN_SELF) this.mCommonSkill?.cast(event);
  }

  visitStatusSkill(visitor: StatusSkillVisitor) {
    for (const skill of this.mSkills) if (skill.isBuff()) visitor(skill.id(), skill.uid());
  }

  notifyHeroDead() {
    for (const skill of this.mSkills) skill.endAura();
  }

  override update(dt: number) {
    super.update(dt);
    for (const skill of this.mSkills) skill.update(dt);
    this.mCommonSkill?.update(dt);
  }

  // Its shots

  randomDodge(target: Charactar): Aim {
    const chance = Calculator.share().chanceByDodge(
      this.property(PropertyID.DodgeChance),
      stat(target, 'cur_dodge'),
      levelOf(target),
    );
    const dodgeRandom = this.mOwner?.fight()?.chance.random100() ?? 0;
    return { dodged: chance > 0 && dodgeRandom <= chance, dodgeChance: chance, dodgeRandom };
  }

  randomCrit(target: Charactar, { dodgeChance, dodgeRandom }: Aim) {
    const chance = Calculator.share().chanceByCrit(
      this.property(PropertyID.CritChance),
      stat(target, 'cur_crit'),
      levelOf(target),
    );
    return dodgeRandom > dodgeChance && dodgeRandom <= dodgeChance + chance;
  }

  // Blows that it takes for its hero

  setListener(listener: FightViewListener | null) {
    this.mListener = listener;
  }

  /** With `stands` it does not fall when it dies: the caller shows its end. */
  takeHit(value: number, crit: boolean, stands = false) {
    const { mOwner: owner, mListener: listener } = this;
    if (!owner) return;
    owner.fight()?.textByHurt(value, owner, crit, this.mType);
    this.mHealth = Math.max(0, this.mHealth - value);
    if (value && this.mHealth) this.doAnimate(PetActions.hit, false, 1);
    if (!this.mHealth) {
      if (!stands) this.doAnimate(PetActions.die);
      for (const skill of this.mSkills) skill.endAura();
      const uids: number[] = [];
      this.visitStatusSkill((_, uid) => uids.push(uid));
      listener?.removePetBuffs(uids, stat(owner, 'fight_index'));
    }
    listener?.notifyPetHealth(this);
  }

  // Its end

  free() {
    PetLoader.share().free(this);
  }

  /** Clears everything, so that the object can be used for another pet. */
  destroy() {
    this.mListener = null;
    this.clearSkills();
    this.vanish();
    this.mOwner = null;
    this.mProperties = {};
    this.mAppendProperties = {};
    this.mAppendToHeroProperties = {};
    this.mPercentPropertyToOwner = 0;
    this.mHealth = 0;
  }
}

const levelOf = (target: Charactar) =>
  target.propertyByName('character_type') === CharacterType.Hero ? stat(target, 'castle_level') : 1;
