import { CharacterType, SkillType } from '../core/tables/Enum';
import { type GameEvent, game } from '../core/views/game';
import type { AnimationListener, Charactar, FigureAnimation } from '../hero/Charactar';
import type { Fighting } from '../hero/CharactarComponent';
import { powers } from '../hero/PowersVector';
import { Actions } from './Actions';
import { BuffTaker } from './BuffTaker';
import { Calculator } from './Calculator';
import { Cooldowns } from './Cooldowns';
import { Defence, Locker, levelBetween } from './Defence';
import type { Fight } from './Fight';
import { type Attack, FunctionByItem, skillEntry } from './FunctionByItem';
import { Skill } from './Skill';
import { stat } from './stat';
import { TalentType, talentOf } from './talents';

declare module '../hero/CharactarComponent' {
  interface CharactarComponents {
    Wrestle: Wrestle;
  }
}

/** A fighter that chooses its skills by itself heals when its health is below this share. */
const WOUNDED = 0.7;

const isPlain = (skill: number) => Skill[skill - 1]?.attackType !== 1;

/** The actions of a figure in a fight. It chooses attacks, which its animations drive, and holds the turn meanwhile. */
export class Wrestle extends Defence implements Fighting, AnimationListener {
  /** Called once, at the end of the present healing animation. */
  drinkComplete: (() => void) | null = null;

  private attacking: Attack | null = null;
  private mSkillHitFunction: (() => number) | null = null;
  /** The skill of the next attack. */
  private mActiveSkill: number = SkillType.Normal;
  /** Whether the chance of a shot was already drawn in this turn. */
  private mRandomizedRange = false;
  private readonly cooldowns = new Cooldowns();
  private mAutoSkills: readonly number[] = [];
  /** Whether this is the player's own hero, fighting by itself. */
  private mUserAuto = false;

  // Joining and leaving a fight

  attached(hero: Charactar) {
    this.detach();
    this.mHero = hero;
    this.mBuffTaker = new BuffTaker(hero);
    hero.setProperty('death', false);
    hero.addAnimationListeners(this);
  }

  detach() {
    this.mBuffTaker?.clear(false);
    this.mHero?.removeAnimationListener(this);
    this.mHero = null;
    this.mFight = null;
    this.mBuffTaker = null;
    this.mDeadAction = false;
    this.attacking = null;
    this.mSkillHitFunction = null;
    this.drinkComplete = null;
    this.mActiveSkill = SkillType.Normal;
    this.mRandomizedRange = false;
    this.cooldowns.clear();
    this.setAutoCastSkill(false);
  }

  responseEvent(event: GameEvent) {
    if (event.type === game.evts.FIGHT_START) this.begin(!!event.data?.enter);
  }

  private begin(enters: boolean) {
    const hero = this.mHero;
    if (!hero) return;
    this.mFight = hero.fight() as Fight;
    this.mDeadAction = false;
    this.loadProperties();
    hero.setProperty('death', false);
    if (enters && stat(hero, 'fight_index') === 2) {
      this.setPace(2);
      // The entrance begins outside, so the last pose must not blend into it.
      hero.spine()?.reset();
      hero.doAnimate(Actions.enter);
    }
    hero.doAnimateBy(Actions.idle, true);
  }

  private setPace(factor: number) {
    const spine = this.mHero?.spine();
    if (spine && this.mFight) spine.timeScale = factor * this.mFight.timeScale();
  }

  /** Resets the health and all powers to their values outside of fights. */
  loadProperties() {
    for (const { key } of powers) this.mHero?.setProperty(`cur_${key}`, stat(this.mHero, key));
  }

  // Turns

  /** Called when its turn begins. During a pause, cooldowns do not count. */
  handleRound() {
    const { mHero: hero, mFight: fight } = this;
    if (!hero || !fight || fight.mPaused || fight.mOvered) return;
    this.mRandomizedRange = false;
    const shown = stat(hero, 'fight_index') === 1;
    this.cooldowns.countDown(this.cooldownByTalent(hero, fight), (skill, rounds, total) => {
      if (shown && !isPlain(skill)) fight.notifySkillCoolTime(skill, rounds, total);
    });
  }

  /** The skill that the thinking talent makes ready at once, if any. */
  private cooldownByTalent(hero: Charactar, fight: Fight) {
    const running = this.cooldowns.running();
    const { chance } = talentOf(hero, TalentType.Thinking);
    return running.length && chance && fight.chance.hits(chance) ? fight.chance.pick(running) : undefined;
  }

  /** Attacks the enemy. `onStart` is called if both are alive. Returns false when there is no attack. */
  attack(enemy: Charactar, onStart?: () => void) {
    const { mHero: hero, mFight: fight } = this;
    if (!hero || !fight || this.mDeadAction) return false;
    if (stat(hero, 'cur_healt') <= 0 || stat(enemy, 'cur_healt') <= 0) return false;
    onStart?.();
    if (hero.propertyByName('status_stunned')) return false;
    const skill = this.nextSkill(hero, enemy);
    if (skill === SkillType.Normal) this.autoCastSkill();
    this.attackBySkill({ fight, row: Skill[skill - 1]!, attacker: hero, wrestle: this, target: enemy });
    return true;
  }

  /** The skill of the next attack. A turn can begin with a shot, which the chosen skill follows. */
  private nextSkill(hero: Charactar, enemy: Charactar) {
    if (hero.propertyByName('character_type') === CharacterType.Monster) return SkillType.Normal;
    this.mRandomizedRange = !this.mRandomizedRange;
    if (this.mRandomizedRange && this.randomRange(hero, enemy)) return SkillType.Ranged;
    const skill = this.mActiveSkill;
    this.mActiveSkill = SkillType.Normal;
    return skill;
  }

  private randomRange(hero: Charactar, enemy: Charactar) {
    const [own, other] = [stat(hero, 'ranged_chance'), stat(enemy, 'ranged_chance')];
    return this.mFight!.chance.hits(Calculator.share().chanceByRanged(own, other, levelBetween(hero, enemy)));
  }

  private attackBySkill(attack: Attack) {
    const { fight, row, attacker } = attack;
    const rounds = skillEntry(attacker, row, 'cooltime');
    this.cooldowns.begin(row.id, rounds);
    this.attacking = attack;
    this.mSkillHitFunction = FunctionByItem[row.id]!.init(attack);
    this.hold(Locker.Attack);
    if (isPlain(row.id)) return;
    fight.showSkill(attacker, row.id);
    if (stat(attacker, 'fight_index') === 1) fight.notifyUseSkill(row.id, rounds);
  }

  handleSkillHit() {
    return this.mSkillHitFunction?.() ?? 0;
  }

  /** Lets the turn end although the attack was not finished. */
  interrupt() {
    this.release(Locker.Attack);
  }

  // Skills

  /** Chooses the skill of the next attack, unless one is chosen already. Returns false while it cools down. */
  useSkill(skill: number, notify = false) {
    if (this.cooldowns.has(skill)) return false;
    if (isPlain(this.mActiveSkill) && this.mActiveSkill !== skill) {
      this.mActiveSkill = skill;
      if (notify) this.mFight?.notifyPrepareUseSkill(skill);
    }
    return true;
  }

  coolTimeBySkillId(skill: number) {
    return this.cooldowns.left(skill);
  }

  clearSkillCoolTimes() {
    const skills = this.cooldowns.clear();
    const { mHero: hero, mFight: fight } = this;
    if (!hero || !fight || stat(hero, 'fight_index') !== 1) return;
    for (const skill of skills) fight.notifySkillCoolTime(skill);
    fight.notifyClearSkillCoolTimes();
  }

  /** Sets whether it chooses its skills by itself. `userAuto`: it is the player's hero, whose choice is shown. */
  setAutoCastSkill(on: boolean, userAuto = false) {
    const skills = on && this.mHero?.componentByName('SkillComponent');
    this.mUserAuto = userAuto;
    this.mAutoSkills = skills
      ? Skill.filter(({ id }) => skills.pointById(id) > 0 && !(userAuto && isPlain(id))).map(({ id }) => id)
      : [];
  }

  private autoCastSkill() {
    const { mHero: hero, mFight: fight } = this;
    const ready = this.mAutoSkills.filter((skill) => this.coolTimeBySkillId(skill) <= 0);
    if (!hero || !fight || !ready.length) return;
    const heals = ready.includes(SkillType.Health) && stat(hero, 'cur_healt') < WOUNDED * stat(hero, 'healt');
    const skill = heals ? SkillType.Health : fight.chance.pick(ready.filter((id) => id !== SkillType.Health));
    if (skill) this.useSkill(skill, this.mUserAuto);
  }

  // Animations drive the attack

  onCharactarAnimation(event: FigureAnimation) {
    if (event.type === 'event') return this.onAnimationEvent(event.animation, event.eventData);
    const { animation } = event;
    if (animation === this.attacking?.animation) this.endAttack(this.attacking);
    else if (animation === Actions.die) this.onFallen();
    else if (animation === Actions.relive) this.onRevived();
    else if (animation === Actions.hit) this.mHero?.clearTrack(1);
    else if (animation === Actions.enter) this.setPace(1);
    if (animation !== Actions.drink && animation !== Actions.skillHeal) return;
    const complete = this.drinkComplete;
    this.drinkComplete = null;
    complete?.();
  }

  private onAnimationEvent(animation: string, event: string) {
    const { attacking, mFight: fight } = this;
    if (!attacking || !fight) return;
    if (event === 'start' && animation.startsWith('skill')) FunctionByItem[attacking.row.id]?.start?.(attacking);
    if (event === 'critical1') fight.play('crit');
    if (event === 'hit') fight.handleHit(attacking.attacker, attacking.target);
  }

  /** After a shot the chosen skill follows. Any other attack ends the turn. */
  private endAttack({ row, target }: Attack) {
    if (row.id !== SkillType.Ranged || !this.attack(target)) this.release(Locker.Attack);
  }
}
