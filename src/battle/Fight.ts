import { PetLoader } from '../companion/PetLoader';
import { endEffects } from '../companion/PetSkillEffect';
import type { Stage } from '../core/app/LogicScene';
import { SceneSession } from '../core/app/SceneSession';
import { MINUTE } from '../core/time';
import { game } from '../core/views/game';
import type { Charactar } from '../hero/Charactar';
import type { WrestleEventRecord } from '../hero/FigurePet';
import type { HeroRecord } from '../net/records';
import { Actions } from './Actions';
import type { AttackerDisplay } from './AttackerDisplay';
import { Chance } from './Chance';
import { FightScene, WHITE } from './FightScene';
import type { FightPet, FightViewListener } from './FightViewListener';
import { FIRST_ATTACK } from './rules';
import { stat } from './stat';
import { WrestleEvent } from './WrestleEvent';

/** Milliseconds from the end of a turn to the next attack. */
const NEXT_ATTACK = 220;
/** How long a last blow may take to show its end. */
const LAST_BLOW = 5000;
/** Holds the turn while an attack begins. */
const BEGINNING = -999;
/** Buffs count a round after a turn of each. */
const TURNS = 2;
/** How large a hero stands in a fight. */
export const HERO_SCALE = 0.72;
/** Behind all screens. */
const BACK = -100;

/** Why a fight waits: for the player and his line, or for the guide. */
export type Wait = 'player' | 'guide';

/** A new fighter in the ring. */
interface Entrance {
  scale: number;
  /** It chooses its skills by itself. */
  auto?: boolean;
  /** It shows itself first. */
  enter?: boolean;
}

/**
 * Two fighters, turn by turn. The tick of the world counts down to the next attack; from there on the fighters'
 * animations carry the fight on, and hold the turn open until all that belongs to it has happened.
 */
export abstract class Fight extends FightScene implements Stage {
  mLimitTime = MINUTE;
  mTimeScale = 0.85;
  /** The player's side and the enemy's. */
  mFighters: Charactar[] = [];
  mPaused = false;
  private readonly waits = new Set<Wait>();
  mOvered = false;
  private ended = false;
  /** The scene is someone else's and stays. */
  protected mKeepScene = false;

  /** No clock runs before the start. */
  protected mRestTime = Number.POSITIVE_INFINITY;
  /** Ticks for which time all but stands still, because something great has happened. */
  private held = 0;
  /** Milliseconds until the attack; null when none is due. */
  private mDelay: number | null = null;
  /** Whose turn it is, as a place in `mFighters`. */
  private mTurnAt = 0;
  /** Turns since the buffs last counted. */
  private mRound = 0;
  private readonly mTurnLockers = new Set<number>();
  /** Who died during the pause, in that order. */
  private deaths: Charactar[] = [];
  protected mViewListener: FightViewListener | null = null;

  constructor(readonly chance = new Chance()) {
    super();
  }

  // What the kinds of fights decide

  /** What stands over the fight. */
  abstract title(): string;
  abstract displayByAttacker(index: number): AttackerDisplay;
  protected abstract handleWin(dead: Charactar): void;
  protected abstract handleLose(): void;
  protected abstract handleTimeout(): void;
  /** Each tick before the turn; false when there is nobody to fight yet. */
  protected onUpdate(_step: number) {
    return true;
  }
  protected abstract onDestroy(): void;
  /** How many opponents come one after the other. */
  multiple() {
    return 1;
  }

  /** Whether the fight is over when this fighter has fallen. */
  isDecidedBy(_fallen: Charactar) {
    return true;
  }

  // Its life

  active() {
    if (this.mScene) SceneSession.share().sceneNode()?.addChild(this.mScene, BACK);
  }
  disactive() {
    this.mScene?.removeFromParent(false);
  }

  start() {
    this.resetTime();
    this.mOvered = false;
    this.sendWrestleEvent({ type: WrestleEvent.READY_START });
    this.handleTurn(0, FIRST_ATTACK);
  }

  destroy() {
    if (this.ended) return;
    this.ended = true;
    this.over();
    this.deaths = [];
    this.mViewListener = null;
    this.clearScene();
    for (const { node } of this.mFighters) node.color = WHITE;
    this.onDestroy();
    endEffects();
    this.mFighters = [];
    if (!this.mKeepScene) this.mScene?.destroy();
    this.mScene = null;
  }

  /** Whether the player can make it wait. */
  canPaused() {
    return false;
  }
  pause(why: Wait = 'player') {
    this.waits.add(why);
    if (this.mPaused) return;
    this.mPaused = true;
    this.sendWrestleEvent({ type: WrestleEvent.WRESTLE_PAUSE });
  }
  /** It goes on when nothing else keeps it waiting. Who has died meanwhile is dead now. */
  resume(why: Wait = 'player') {
    this.waits.delete(why);
    if (!this.mPaused || this.waits.size) return;
    this.mPaused = false;
    this.sendWrestleEvent({ type: WrestleEvent.WRESTLE_RESUME });
    const { deaths } = this;
    this.deaths = [];
    for (const fighter of deaths) this.handleDeath(fighter);
  }
  over() {
    this.mOvered = true;
  }
  /** The hero rejoices while the server hears of it. */
  protected celebrate() {
    this.over();
    this.mainFighter().doAnimate(Actions.win, true);
  }

  timeScale() {
    return this.mTimeScale;
  }
  resetTime(limit = this.mLimitTime) {
    this.mLimitTime = limit;
    this.mRestTime = limit;
  }

  // Its fighters

  mainFighter() {
    return this.mFighters[0]!;
  }
  opponent(fighter: Charactar) {
    return this.mFighters[stat(fighter, 'fight_index') === 2 ? 0 : 1]!;
  }
  attackerBy() {
    return this.mFighters[this.mTurnAt]!;
  }

  /** The ground pet of a side; 0 without one. */
  displayByGroundPet(index: number) {
    return this.mFighters[index]?.petBy(1)?.id() ?? 0;
  }

  /** Puts a figure in its place, where it hears that the fight begins. */
  protected join(figure: Charactar, side: 1 | 2, { scale, auto = false, enter = false }: Entrance) {
    const { node } = figure;
    Object.assign(node, { scale, z: 0, color: WHITE });
    node.setPosition(0, 0);
    figure.setProperty('fight_index', side);
    figure.spine()!.timeScale = this.mTimeScale;
    figure.startFight(this, auto);
    figure.responseEvent({ type: game.evts.FIGHT_START, data: enter ? { enter } : undefined });
    this.mFighters[side - 1] = figure;
  }

  /** A hero's pets come too: those of his record, or the player's own. */
  protected accompany(side: 1 | 2, told?: Partial<HeroRecord>) {
    const hero = this.mFighters[side - 1]!;
    const [ground, fly] = this.petStands(side);
    const loader = PetLoader.share();
    if (told) loader.loadFromData(hero, told.pets ?? [], true, ground, fly);
    else loader.loadHost(hero, true, ground, fly);
  }

  /** To the pets of both sides. */
  private sendWrestleEvent(event: WrestleEventRecord) {
    for (const fighter of this.mFighters) fighter.sendWrestleEventToPets(event);
  }

  /** Slows both fighters down for some ticks; nothing else happens meanwhile. */
  hold(ticks: number, pace = 0) {
    this.held = Math.max(this.held, ticks);
    this.setPace(pace);
  }
  private setPace(pace: number) {
    for (const fighter of this.mFighters) fighter.spine()!.timeScale = pace * this.mTimeScale;
  }

  // Turns

  update(_now: number, step: number) {
    if (this.mPaused || this.mOvered) return;
    if (this.held && !--this.held) this.setPace(1);
    this.mRestTime -= step;
    // The last blow counts: whoever has fallen by then may still win or lose by it.
    const falls = this.mFighters.some((fighter) => stat(fighter, 'cur_healt') <= 0);
    if (this.mRestTime < (falls ? -LAST_BLOW : 0)) return this.handleTimeout();
    this.mViewListener?.notifyFightTime(this, Math.max(0, this.mRestTime));
    if (!this.onUpdate(step) || this.mDelay === null) return;
    this.mDelay -= step;
    // Who lies on the ground has to get up first, or to die.
    if (this.mDelay <= 0 && !this.attackerBy().componentByName('Wrestle')?.deadAction()) this.attack();
  }

  private attack() {
    const attacker = this.attackerBy();
    const opponent = this.opponent(attacker);
    this.mDelay = null;
    this.addLocker(attacker, BEGINNING);
    const begun = attacker.componentByName('Wrestle')?.attack(opponent, () => {
      attacker.sendWrestleEventToPets({ type: WrestleEvent.TURN_SELF, target: opponent });
      opponent.sendWrestleEventToPets({ type: WrestleEvent.TURN_OPPONENT, target: attacker });
    });
    if (begun) this.drawInFront(this.mTurnAt);
    this.removeLocker(attacker, BEGINNING);
  }

  private drawInFront(index: number) {
    for (const side of [1, 2]) {
      const stand = this.attachNodeByCharactarIndex(side);
      if (stand) stand.z = side === index + 1 ? 1 : 0;
    }
  }

  /** Gives the turn to a side. Buffs count a round whenever both have had one. */
  handleTurn(side: number, delay = NEXT_ATTACK) {
    if (this.mRound >= TURNS) {
      this.mRound = 0;
      for (const fighter of this.mFighters) fighter.componentByName('Wrestle')?.buffTaker()?.update();
    }
    this.mRound++;
    this.mTurnLockers.clear();
    this.mTurnAt = side;
    this.mDelay = delay;
    this.attackerBy().componentByName('Wrestle')?.handleRound();
  }
  passTurn() {
    if (!this.mOvered) this.handleTurn(1 - this.mTurnAt);
  }

  /** Holds the turn open; only the fighter that has it can. */
  addLocker(fighter: Charactar, locker: number) {
    if (fighter === this.attackerBy()) this.mTurnLockers.add(locker);
    else console.warn(`add locker fail, not current attacker: ${locker}`);
  }

  /** The turn passes with the last one. Gives the number of those left. */
  removeLocker(fighter: Charactar, locker: number) {
    const { mTurnLockers } = this;
    if (fighter !== this.attackerBy()) {
      console.warn(`remove locker fail, not current attacker: ${locker}`);
      return 0;
    }
    if (mTurnLockers.delete(locker) && !mTurnLockers.size) this.passTurn();
    return mTurnLockers.size;
  }

  // What the fighters tell

  handleHit(attacker: Charactar, target: Charactar) {
    const fighters = [target, attacker].map((fighter) => fighter.componentByName('Wrestle'));
    fighters[0]?.takeHit(attacker);
    for (const fighter of fighters) if (fighter) Object.assign(fighter, { mDodged: false, mCrited: false });
  }

  handleDeath(fighter: Charactar) {
    if (this.mPaused) this.deaths.push(fighter);
    else if (this.mOvered) return;
    else if (stat(fighter, 'fight_index') === 2) this.handleWin(fighter);
    else {
      this.handleLose();
      this.over();
    }
  }

  // The screen

  /** Shows the fight as it stands to a screen, and from then on all that happens. */
  viewListener(listener: FightViewListener | null) {
    this.mViewListener = listener;
    if (listener) this.present(listener);
    for (const fighter of this.mFighters) {
      groundPet(fighter)?.setListener(listener);
      fighter.componentByName('Wrestle')?.buffTaker()?.setListen(listener);
    }
  }

  private present(listener: FightViewListener) {
    for (const fighter of this.mFighters) listener.notifyHealtByFight(this, fighter);
    listener.notifyFightTime(this, this.mRestTime);
    this.mFighters.forEach((fighter, index) => {
      listener.notifyPet(groundPet(fighter), index + 1);
      const skills: { id: number; uid: number }[] = [];
      fighter.visitPetBuffSkill((id, uid) => skills.push({ id, uid }));
      listener.insertPetBuffs(skills, index + 1);
    });
    listener.loadAttackerDisplay(this);
  }

  notifyHealtByFight(fighter: Charactar) {
    this.mViewListener?.notifyHealtByFight(this, fighter);
  }
  notifyPrepareUseSkill(skill: number) {
    this.mViewListener?.notifyPrepareUseSkill(skill);
  }
  notifyUseSkill(skill: number, rounds: number) {
    this.mViewListener?.notifyUseSkill(skill, rounds);
  }
  notifySkillCoolTime(skill: number, rounds?: number, total?: number) {
    this.mViewListener?.notifySkillCoolTime(skill, rounds, total);
  }
  notifyClearSkillCoolTimes() {
    this.mViewListener?.notifyClearSkillCoolTimes();
  }
}

const groundPet = (fighter: Charactar) => fighter.petBy(1) as FightPet | null;
