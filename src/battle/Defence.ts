import { CharacterType } from '../core/tables/Enum';
import { Component } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { Actions } from './Actions';
import type { BuffTaker } from './BuffTaker';
import { Calculator } from './Calculator';
import type { Fight } from './Fight';
import { stat } from './stat';
import { TalentType, talentOf } from './talents';
import { keptAwayByPets, WrestleEvent } from './WrestleEvent';

/** What keeps a turn from ending: the attack, a fighter that is falling, and one that is getting up again. */
export const Locker = { Attack: 0, Dying: 998, Reviving: 999 } as const;

/** Ticks for which time stops after a critical blow, or runs slowly after a fall and after the last fall of a fight. */
const CRITICAL = 3;
const FALL = 2;
const LAST_FALL = 8;

const isHero = (fighter: Charactar) => fighter.propertyByName('character_type') === CharacterType.Hero;
const isBlind = (fighter: Charactar) => !!fighter.propertyByName('status_blind');

const levelOf = (fighter: Charactar) => (isHero(fighter) ? stat(fighter, 'castle_level') : 0);

/** The level that scales the chances between two fighters: the higher one of theirs. */
export const levelBetween = (one: Charactar, other: Charactar) => Math.max(levelOf(one), levelOf(other));

interface Hurt {
  crit?: boolean;
  poison?: boolean;
  /** Called with the damage that was dealt in the end. */
  dealt?: (amount: number) => void;
}

/** The defence of a fighter: dodge, block, shield, health, death and revival. */
export abstract class Defence extends Component {
  /** Whether this fighter dodges the present blow against it. */
  mDodged = false;
  /** Whether this fighter's own blow is critical. */
  mCrited = false;

  protected mHero: Charactar | null = null;
  protected mFight: Fight | null = null;
  protected mBuffTaker: BuffTaker | null = null;
  /** True from the fatal blow until the fighter lies still or stands again. */
  protected mDeadAction = false;
  /** The number drawn for the dodge, which also decides whether the blow is critical: that range follows the dodge's. */
  private mDodgedRandom = -1;
  private mDodgedChance = -1;

  /** Returns the raw damage of this fighter's present blow. */
  abstract handleSkillHit(): number;

  buffTaker() {
    return this.mBuffTaker;
  }
  deadAction() {
    return this.mDeadAction;
  }

  // Chance

  randomDodge(attacker: Charactar) {
    const { mHero: hero, mFight: fight } = this;
    if (!hero || !fight) return false;
    const chance = Calculator.share().chanceByDodge(
      stat(hero, 'cur_dodge'),
      stat(attacker, 'cur_dodge'),
      levelBetween(hero, attacker),
    );
    this.mDodgedChance = isBlind(attacker) ? 100 : hero.propertyByName('status_stunned') ? -1 : chance;
    this.mDodgedRandom = fight.chance.random100();
    this.mDodged = this.mDodgedRandom <= this.mDodgedChance;
    return this.mDodged;
  }

  /** Decides whether the blow is critical. The target's `randomDodge` has to be called first. */
  randomCrit(target: Charactar): boolean {
    const hero = this.mHero;
    const drawn: Defence | undefined = target.componentByName('Wrestle');
    if (!hero || !drawn) return false;
    const { mDodgedRandom, mDodgedChance }: Defence = drawn;
    const chance = Calculator.share().chanceByCrit(
      stat(hero, 'cur_crit'),
      stat(target, 'cur_crit'),
      levelBetween(hero, target),
    );
    this.mCrited = !isBlind(hero) && mDodgedRandom > mDodgedChance && mDodgedRandom <= mDodgedChance + chance;
    return this.mCrited;
  }

  /** The share of the damage that a block takes away; 0 when the blow is not blocked. */
  private randomBlock(attacker: Charactar) {
    const { mHero: hero, mFight: fight } = this;
    if (!hero || !fight || !isHero(hero) || hero.propertyByName('status_stunned') || isBlind(attacker)) return 0;
    const level = levelBetween(hero, attacker);
    const rules = Calculator.share();
    const chance = rules.chanceByBlock(stat(hero, 'cur_block_chance'), stat(attacker, 'cur_block_chance'), level);
    if (!fight.chance.hits(chance)) return 0;
    return rules.reduceByBlock(stat(hero, 'cur_block'), stat(attacker, 'cur_block'), level);
  }

  // Blows

  /** Takes the attacker's blow: dodges it, or suffers its damage. */
  takeHit(attacker: Charactar) {
    const { mHero: hero, mFight: fight } = this;
    const striker = attacker.componentByName('Wrestle');
    if (!hero || !fight || !striker || stat(hero, 'cur_healt') <= 0) return;
    let damage = striker.handleSkillHit();
    if (this.mDodged) {
      hero.doAnimate(Actions.dodge);
      this.recover();
      fight.play('dodge');
      return fight.notifyDodged(hero);
    }
    const crit = striker.mCrited;
    if (crit) damage = Calculator.share().hurtByCrit(damage);
    const blocked = this.randomBlock(attacker);
    damage *= 1 - blocked;
    damage += (damage * fight.chance.randomInt(-5, 6)) / 100;
    fight.showHit(hero, { crit, blocked: blocked > 0 });
    if (crit) fight.hold(CRITICAL);
    if (stat(hero, 'cur_healt') > damage) {
      if (blocked) hero.doAnimate(Actions.block);
      else hero.doAnimate(Actions.hit, false, 1);
    }
    fight.play(blocked ? 'block' : 'attack');
    if (damage <= 0) return;
    const dealt = (amount: number) => {
      damage = amount;
    };
    if (this.hurtBy(attacker, damage, { crit, dealt })) {
      hero.sendWrestleEventToPets({ type: WrestleEvent.OWNER_TOOK_HIT, value: damage, crit, attacker, fight });
      this.recover();
    }
    striker.feed(damage);
  }

  /** Returns to the usual animation after a blow. */
  private recover() {
    const hero = this.mHero;
    hero?.doAnimateBy(hero.propertyByName('status_stunned') ? Actions.stun : Actions.idle, true);
  }

  /** Takes health away, less what pets and the shield absorb. Returns true while the fighter is alive. */
  hurtBy(attacker: Charactar | null | undefined, amount: number, { crit = false, poison = false, dealt }: Hurt = {}) {
    const { mHero: hero, mFight: fight } = this;
    if (!hero) return false;
    let damage = amount;
    hero.sendWrestleEventToPets({
      type: WrestleEvent.OWNER_WILL_HIT,
      ...{ value: amount, crit, attacker, fight, poison },
      callback: (answer) => {
        damage -= Number(answer);
      },
    });
    const health = stat(hero, 'cur_healt');
    if (health <= 0) return false;
    const shielded = damage > 0 && !!hero.propertyByName('status_shielded');
    damage = Math.floor(shielded ? this.shieldAbsorbHurt(damage) : damage);
    const left = Math.max(0, health - damage);
    hero.setProperty('cur_healt', left);
    if (!left) this.onDead();
    fight?.notifyHealtByFight(hero);
    if (!poison) fight?.textByHurt(damage, hero, crit);
    else if (damage || shielded) fight?.textByPoison(damage, hero);
    else fight?.notifyDodged(hero);
    dealt?.(damage);
    return left > 0;
  }

  /** Uses up the shield, and returns the damage that it does not absorb. */
  private shieldAbsorbHurt(damage: number) {
    const hero = this.mHero!;
    const shield = stat(hero, 'shield_value');
    hero.setProperty('shield_value', Math.max(0, shield - damage));
    if (shield <= damage) this.mBuffTaker?.destroyShield();
    return Math.max(0, damage - shield);
  }

  /** Heals by a share of the damage that was dealt, if the vampire talent applies. */
  feed(damage: number) {
    const { mHero: hero, mFight: fight } = this;
    if (!hero || !fight || damage <= 0 || stat(hero, 'cur_healt') <= 0) return;
    const { chance, value } = talentOf(hero, TalentType.Vampire);
    if (!chance || !fight.chance.hits(chance + hero.valueByPetsToHero('vampire_odds'))) return;
    const healed = Math.floor((damage * value) / 100);
    if (!healed) return;
    hero.setProperty('cur_healt', Math.min(stat(hero, 'healt'), stat(hero, 'cur_healt') + healed));
    fight.showFeeding(hero);
    fight.textByBenefit(healed, hero);
    fight.notifyHealtByFight(hero);
  }

  // Death

  private onDead() {
    this.mDeadAction = true;
    this.hold(Locker.Dying);
    this.release(Locker.Attack);
    const { mHero: hero, mFight: fight } = this;
    if (!hero) return;
    hero.doAnimate(Actions.die);
    fight?.hold(fight.isDecidedBy(hero) ? LAST_FALL : FALL, 0.25);
    fight?.showFall(hero, true);
    fight?.play('die1');
  }

  /** Called when the fighter has fallen: it is revived, or dies. */
  protected onFallen() {
    const { mHero: hero, mFight: fight } = this;
    if (!hero || !fight) return;
    if (this.relive()) {
      this.mBuffTaker?.clear(true);
      hero.clearTrack(1);
      hero.doAnimate(Actions.relive);
      hero.doAnimateBy(Actions.idle, true);
      fight.showFall(hero, false);
      fight.notifyHealtByFight(hero);
      this.hold(Locker.Reviving);
    } else {
      this.mDeadAction = false;
      hero.setProperty('death', true);
      this.die(hero, fight);
    }
    this.release(Locker.Dying);
  }

  private die(hero: Charactar, fight: Fight) {
    if (keptAwayByPets(hero, WrestleEvent.OWNER_DEAD)) return;
    hero.sendDeadToPets();
    const side = stat(hero, 'fight_index');
    for (const fighter of [hero, fight.opponent(hero)]) {
      fighter?.componentByName('Wrestle')?.buffTaker()?.clearByIndex(side);
    }
    fight.handleDeath(hero);
  }

  /** Revives the fighter by its faith talent, with a share of its health, or by a pet, with all of it. */
  private relive() {
    const { mHero: hero, mFight: fight } = this;
    if (!hero?.componentByName('TalentComponent') || !fight) return false;
    const { chance, value } = talentOf(hero, TalentType.Faith);
    const odds = chance + hero.valueByPetsToHero('relive_odds');
    if (odds <= 0 || !fight.chance.hits(odds)) return false;
    const health = stat(hero, 'healt');
    hero.setProperty('cur_healt', value ? Math.max(1, Math.floor((health * value) / 100)) : health);
    hero.sendWrestleEventToPets({ type: WrestleEvent.OWNER_RELIVE });
    fight.play('relive');
    return true;
  }

  /** Called when the fighter stands again. If it was its turn, the turn is over. */
  protected onRevived() {
    this.mDeadAction = false;
    if (this.mHero?.propertyByName('status_stunned')) this.mHero.doAnimate(Actions.stun, true);
    this.mFight?.passTurn();
  }

  // Only the fighter whose turn it is can keep the turn from ending

  protected hold(locker: number) {
    const { mHero: hero, mFight: fight } = this;
    if (hero && fight?.attackerBy() === hero) fight.addLocker(hero, locker);
  }
  protected release(locker: number) {
    const { mHero: hero, mFight: fight } = this;
    if (hero && fight?.attackerBy() === hero) fight.removeLocker(hero, locker);
  }
}
