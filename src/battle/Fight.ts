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
/** Milliseconds for which a fight can go on after its time to finish a last blow. */
const LAST_BLOW = 5000;
/** The locker that holds the turn while an attack begins. */
const BEGINNING = -999;
/** Turns in a round, by which buffs are counted. */
const TURNS = 2;
export const HERO_SCALE = 0.72;
/** Puts the scene behind all screens. */
const BACK = -100;

/** Why a fight waits: the player has paused it or is offline, or the guide is explaining something. */
type Wait = 'player' | 'guide';

/** How a fighter joins a fight. */
interface Entrance {
  scale: number;
  /** Whether it chooses its skills by itself. */
  auto?: boolean;
  /** Whether it plays its entrance first. */
  enter?: boolean;
}

/**
 * A fight between two fighters, who take turns. Each tick counts down to the next attack. From then on the fighters'
 * animations drive the attack, and the turn ends when everything that belongs to it is over.
 */
export abstract class Fight extends FightScene implements Stage {
  mLimitTime = MINUTE;
  mTimeScale = 0.85;
  /** The fighter of the player, and that of the enemy. */
  mFighters: Charactar[] = [];
  mPaused = false;
  private readonly waits = new Set<Wait>();
  mOvered = false;
  private ended = false;
  /** Whether the scene is kept at the end, because it belongs to the home scene. */
  protected mKeepScene = false;

  /** Milliseconds left. Time only counts from the start on. */
  protected mRestTime = Number.POSITIVE_INFINITY;
  /** Ticks left for which the fight stands still or is slowed down, as after a critical blow. */
  private held = 0;
  /** Milliseconds until the next attack; null when none is due. */
  private mDelay: number | null = null;
  /** The index in `mFighters` of the fighter whose turn it is. */
  private mTurnAt = 0;
  /** Turns since the last round of the buffs. */
  private mRound = 0;
  private readonly mTurnLockers = new Set<number>();
  /** The fighters that died during a pause, in that order. */
  private deaths: Charactar[] = [];
  protected mViewListener: FightViewListener | null = null;

  constructor(readonly chance = new Chance()) {
    super();
  }

  // Each kind of fight decides these

  abstract title(): string;
  abstract displayByAttacker(index: number): AttackerDisplay;
  protected abstract handleWin(dead: Charactar): void;
  protected abstract handleLose(): void;
  protected abstract handleTimeout(): void;
  /** Called each tick before the turn. Returns false while there is no enemy. */
  protected onUpdate(_step: number) {
    return true;
  }
  protected abstract onDestroy(): void;
  /** The number of opponents, which come one after the other. */
  multiple() {
    return 1;
  }

  /** Whether the fall of this fighter ends the fight. */
  isDecidedBy(_fallen: Charactar) {
    return true;
  }

  // Start, pause and end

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

  /** Whether the player can pause the fight. */
  canPaused() {
    return false;
  }
  pause(why: Wait = 'player') {
    this.waits.add(why);
    if (this.mPaused) return;
    this.mPaused = true;
    this.sendWrestleEvent({ type: WrestleEvent.WRESTLE_PAUSE });
  }
  /** Ends one reason to wait. After the last one the fight goes on, and deaths in the meantime take effect. */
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
  /** Ends the fight, and lets the hero cheer until the result shows. */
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

  // Fighters

  mainFighter() {
    return this.mFighters[0]!;
  }
  opponent(fighter: Charactar) {
    return this.mFighters[stat(fighter, 'fight_index') === 2 ? 0 : 1]!;
  }
  attackerBy() {
    return this.mFighters[this.mTurnAt]!;
  }

  /** The id of a side's ground pet; 0 without one. */
  displayByGroundPet(index: number) {
    return this.mFighters[index]?.petBy(1)?.id() ?? 0;
  }

  /** Puts a figure in its place, and attaches it to the fight. */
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

  /** Adds a hero's pets: those of the record `told`, or else the player's own. */
  protected accompany(side: 1 | 2, told?: Partial<HeroRecord>) {
    const hero = this.mFighters[side - 1]!;
    const [ground, fly] = this.petStands(side);
    const loader = PetLoader.share();
    if (told) loader.loadFromData(hero, told.pets ?? [], true, ground, fly);
    else loader.loadHost(hero, true, ground, fly);
  }

  /** Sends an event to the pets of both sides. */
  private sendWrestleEvent(event: WrestleEventRecord) {
    for (const fighter of this.mFighters) fighter.sendWrestleEventToPets(event);
  }

  /** Slows both fighters down for some ticks. With a `pace` of 0 they stand still. */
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
    // A last blow still counts, so the fight goes on until the fighter that it has hit has fallen.
    const falls = this.mFighters.some((fighter) => stat(fighter, 'cur_healt') <= 0);
    if (this.mRestTime < (falls ? -LAST_BLOW : 0)) return this.handleTimeout();
    this.mViewListener?.notifyFightTime(this, Math.max(0, this.mRestTime));
    if (!this.onUpdate(step) || this.mDelay === null) return;
    this.mDelay -= step;
    // A fallen fighter has to get up or die before the next attack.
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

  /** Gives the turn to a side. When both sides have had a turn, a round of the buffs is over. */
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

  /** Keeps the turn from ending until the locker is removed. Only the fighter whose turn it is can do so. */
  addLocker(fighter: Charactar, locker: number) {
    if (fighter === this.attackerBy()) this.mTurnLockers.add(locker);
    else console.warn(`add locker fail, not current attacker: ${locker}`);
  }

  /** Removes a locker. The turn passes when none is left. Returns the number of lockers left. */
  removeLocker(fighter: Charactar, locker: number) {
    const { mTurnLockers } = this;
    if (fighter !== this.attackerBy()) {
      console.warn(`remove locker fail, not current attacker: ${locker}`);
      return 0;
    }
    if (mTurnLockers.delete(locker) && !mTurnLockers.size) this.passTurn();
    return mTurnLockers.size;
  }

  // Called by the fighters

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

  /** Shows the present state of the fight to a screen, and all later changes. */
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
