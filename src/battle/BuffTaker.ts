import { SkillType } from '../core/tables/Enum';
import type { Charactar } from '../hero/Charactar';
import { Actions } from './Actions';
import { Buff, type BuffStatus, OverlayBuff } from './Buff';
import { Calculator } from './Calculator';
import type { FightViewListener } from './FightViewListener';
import { skillEntry, skillValue } from './FunctionByItem';
import { Skill } from './Skill';
import { stat } from './stat';
import { keptAwayByPets, WrestleEvent } from './WrestleEvent';

/** Creates and keeps the buffs of one fighter. */
export class BuffTaker {
  private mBuffs: readonly Buff[] = [];
  private mListen: FightViewListener | null = null;

  constructor(private readonly mHero: Charactar) {}

  setListen(listener: FightViewListener | null) {
    this.mListen = listener;
  }

  buffByName(status: BuffStatus) {
    return this.mBuffs.find((buff) => buff.name() === status) ?? null;
  }

  addBuff(buff: Buff) {
    this.mBuffs = [...this.mBuffs, buff];
    this.mListen?.notifyBuffStart(buff);
  }

  /** Counts one round for all buffs. One buff can end another that has not been counted yet. */
  update() {
    for (const buff of this.mBuffs) {
      if (!this.mBuffs.includes(buff)) continue;
      const [time, count] = [buff.time(), buff.count()];
      if (buff.update()) this.end(buff);
      else {
        if (buff.time() !== time) this.mListen?.notifyBuffTime(buff);
        if (buff.count() !== count) this.mListen?.notifyBuffCount(buff);
      }
    }
  }

  private end(buff: Buff, side?: number) {
    if (!this.mBuffs.includes(buff)) return;
    this.mBuffs = this.mBuffs.filter((other) => other !== buff);
    buff.stop();
    this.mListen?.notifyBuffStop(buff, side);
  }

  /** Ends all buffs that are shown on a side of the screen. */
  clearByIndex(side: number) {
    for (const buff of this.mBuffs) if (side && buff.indexByDisplay() === side) this.end(buff, side);
  }

  /** Ends all buffs. With `keepPetBuffs`, as after a revival, those of pets go on. */
  clear(keepPetBuffs: boolean) {
    const side = stat(this.mHero, 'fight_index');
    if (keepPetBuffs) {
      for (const buff of this.mBuffs) if (!buff.mPetBuff) this.end(buff, side);
      return;
    }
    const buffs = this.mBuffs;
    this.mBuffs = [];
    for (const buff of buffs) buff.stop();
    this.mListen?.notifyBuffStop(null, side);
  }

  /** The rounds that a fighter's skill lasts; 0 for a fighter that cannot learn skills. */
  private timeBySkill(fighter: Charactar, skill: number) {
    return fighter.componentByName('SkillComponent') ? skillEntry(fighter, Skill[skill - 1]!, 'times') : 0;
  }

  /** Creates a buff. If there is one already, its rounds are set anew, or the new ones are added. */
  createByUpdateTime(
    owner: Charactar,
    target: Charactar,
    status: BuffStatus,
    time: number,
    side: number,
    additive: boolean,
  ) {
    const running = this.buffByName(status);
    if (running) {
      running.updateTime(additive ? running.time() + time : time);
      this.mListen?.notifyBuffTime(running);
      return running;
    }
    const buff = new Buff({ status, time }, owner, target, side);
    this.addBuff(buff);
    return buff;
  }

  /** The same, for as many rounds as the caster's skill lasts. */
  createBySkillUpdateTime(
    caster: Charactar,
    target: Charactar,
    status: BuffStatus,
    skill: number,
    side: number,
    additive: boolean,
  ) {
    const time = this.timeBySkill(caster, skill);
    return time ? this.createByUpdateTime(caster, target, status, time, side, additive) : null;
  }

  createStrong(owner: Charactar, target: Charactar | null = owner, time?: number) {
    return this.createByUpdateTime(
      owner,
      target ?? owner,
      'status_strong',
      time || 20000,
      stat(owner, 'fight_index'),
      false,
    );
  }

  createBlind(caster: Charactar, target: Charactar, time?: number) {
    return this.createByUpdateTime(caster, target, 'status_blind', time || 7000, stat(target, 'fight_index'), false);
  }

  /** Stuns the target. Returns null when a shield or a pet prevents it. */
  createStun(caster: Charactar, target: Charactar, time?: number) {
    if (target.propertyByName('status_shielded') || keptAwayByPets(target, WrestleEvent.OWNER_WILL_STUN)) return null;
    const side = stat(target, 'fight_index');
    const buff = time
      ? this.createByUpdateTime(caster, target, 'status_stunned', time, side, true)
      : this.createBySkillUpdateTime(caster, target, 'status_stunned', SkillType.Stun, side, true);
    if (!buff) return null;
    target.doAnimate(Actions.stun, true);
    target.componentByName('Wrestle')?.interrupt();
    buff.setStopCallback(() => {
      if (stat(target, 'cur_healt') > 0) target.doAnimate(Actions.idle, true);
    });
    target.sendWrestleEventToPets({ type: WrestleEvent.OWNER_TOOK_STUN });
    return buff;
  }

  createShield(caster: Charactar, target = caster) {
    return this.createBySkillUpdateTime(
      caster,
      target,
      'status_shielded',
      SkillType.Shield,
      stat(caster, 'fight_index'),
      false,
    );
  }

  destroyShield() {
    const shield = this.buffByName('status_shielded');
    if (shield) this.end(shield);
  }

  /** Poisons the target, which hurts it each round. Several poisons can act at once. */
  createPoison(caster: Charactar, target: Charactar) {
    const time = this.timeBySkill(caster, SkillType.Poison);
    if (!time) return null;
    const side = stat(target, 'fight_index');
    const status = 'status_poison';
    const statusValue = skillValue(caster, Skill[SkillType.Poison - 1]!, 'buff');
    const poison = new Buff({ status, time, period: 1, statusValue, update: hurtByPoison }, caster, target, side);
    const running = this.buffByName(status);
    if (running instanceof OverlayBuff) {
      running.addBuff(poison);
      this.mListen?.notifyBuffTime(running);
      this.mListen?.notifyBuffCount(running);
    } else {
      const stack = new OverlayBuff({ status, time: 0 }, caster, target, side);
      stack.addBuff(poison);
      this.addBuff(stack);
    }
    return poison;
  }
}

/** Deals the damage of one round of poison. It can be dodged, and it can be critical. */
function hurtByPoison(caster: Charactar, target: Charactar, value: number) {
  const [from, to] = [caster.componentByName('Wrestle'), target.componentByName('Wrestle')];
  if (!from || !to) return true;
  const dodged = to.randomDodge(caster);
  const damage = dodged ? 0 : from.randomCrit(target) ? Calculator.share().hurtByCrit(value) : value;
  return to.hurtBy(caster, damage, { poison: true });
}
