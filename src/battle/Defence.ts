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

/** What holds a turn open beside the attack itself: a fighter that falls, and one that rises again. */
export const Locker = { Attack: 0, Dying: 998, Reviving: 999 } as const;

/** Ticks for which a critical blow stops the time, and for which it goes slowly when someone falls, or decides all by it. */
const CRITICAL = 3;
const FALL = 2;
const LAST_FALL = 8;

const isHero = (fighter: Charactar) => fighter.propertyByName('character_type') === CharacterType.Hero;
const isBlind = (fighter: Charactar) => !!fighter.propertyByName('status_blind');

const levelOf = (fighter: Charactar) => (isHero(fighter) ? stat(fighter, 'castle_level') : 0);

/** The level that scales the chances between two fighters: that of the stronger player. */
export const levelBetween = (one: Charactar, other: Charactar) => Math.max(levelOf(one), levelOf(other));

interface Hurt {
  crit?: boolean;
  poison?: boolean;
  /** Hears how much it was in the end. */
  dealt?: (amount: number) => void;
}

/** How a fighter stands up to blows: the dodge, the block, the shield, its health, its death and its revival. */
export abstract class Defence extends Component {
  /** The last blow aimed at this fighter goes past it. */
  mDodged = false;
  /** This fighter's own blow is a critical one. */
  mCrited = false;

  protected mHero: Charactar | null = null;
  protected mFight: Fight | null = null;
  protected mBuffTaker: BuffTaker | null = null;
  /** From the fatal blow until it lies still, or stands again. */
  protected mDeadAction = false;
  /** The number drawn for the dodge decides over the critical hit too: just above the dodge's chance lies the other. */
  private mDodgedRandom = -1;
  private mDodgedChance = -1;

  /** The raw damage of this fighter's present blow. */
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

  /** After the target's `randomDodge`. */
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

  /** The share of the blow that a block takes away; 0 when there is none. */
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

  /** The attacker's blow lands. */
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

  /** Afterwards it stands as before. */
  private recover() {
    const hero = this.mHero;
    hero?.doAnimateBy(hero.propertyByName('status_stunned') ? Actions.stun : Actions.idle, true);
  }

  /** Takes health away, as far as pets and the shield let it; true while the fighter lives. */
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

  /** What is left of a blow behind the shield. */
  private shieldAbsorbHurt(damage: number) {
    const hero = this.mHero!;
    const shield = stat(hero, 'shield_value');
    hero.setProperty('shield_value', Math.max(0, shield - damage));
    if (shield <= damage) this.mBuffTaker?.destroyShield();
    return Math.max(0, damage - shield);
  }

  /** The vampire's share of the damage that this fighter has done. */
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

  /** It has fallen. */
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

  /** Whoever believes may rise again, as strong as the belief; by a pet's help alone in full health. */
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

  /** It stands again, and has missed its turn if it was its own. */
  protected onRevived() {
    this.mDeadAction = false;
    if (this.mHero?.propertyByName('status_stunned')) this.mHero.doAnimate(Actions.stun, true);
    this.mFight?.passTurn();
  }

  // The turn is held open by the fighter that has it

  protected hold(locker: number) {
    const { mHero: hero, mFight: fight } = this;
    if (hero && fight?.attackerBy() === hero) fight.addLocker(hero, locker);
  }
  protected release(locker: number) {
    const { mHero: hero, mFight: fight } = this;
    if (hero && fight?.attackerBy() === hero) fight.removeLocker(hero, locker);
  }
}
