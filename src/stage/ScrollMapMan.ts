import { Patience } from '../core/Patience';
import { deedDone, isFree } from '../core/room';
import { accountService } from '../core/service';
import { type ItemAmount, merged } from '../core/tables/ItemAmount';
import { Sundry } from '../core/tables/Sundry';
import { MINUTE, SECOND } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { random100, randomInt } from '../core/zorv';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import { Castles } from './Castles';
import { isStrongEnough, nodesPassed, payingStage, QUICK_BATTLE } from './rules';
import { type StageRow, Stages } from './Stages';

/** A monster that the hero meets on the road, where fights are only for show. */
interface ScrollMonster {
  id: number;
  maxBlood: number;
  /** Hits left. */
  blood: number;
}

/** The kinds of income for "stage_pro_get". */
const INCOME = { online: 0, offline: 1, quick: 2 } as const;
/** When the next income is so late, the phone has slept, and the income counts as that of an absence. */
const SLEEP = 10 * MINUTE;
/** Ticks between two checks of the clock. */
const LOOK = 60;
const BONES = ['da2', 'gua5', 'xiao3', 'xiao2', 'xiao1'];

const rowAt = (index: number) => Stages[Math.min(Math.max(0, index), Stages.length - 1)]!;

/** The stage on which the hero idles: its progress and its income. */
export class ScrollMapMan {
  static readonly share = accountService(() => new ScrollMapMan());

  /** Milliseconds to the next node. */
  timeCount = 0;
  /** The seconds of the last absence or quick battle, and what it brought. */
  offlineTime = 0;
  private mOfflineReward: readonly ItemAmount[] | undefined;
  /** The player has heard of them. Until then the next absence is added. */
  isTold = false;
  currentMonster: ScrollMonster | null = null;
  monsterIndex = -1;
  /** Bones of the castle that burn, in the order in which they were lit. */
  mUsedFireBones: string[] = [];
  private mFireBones = [...BONES];
  private readonly mUser = UserSystem.share().hostUser();
  private nextReward = -1;
  private ticks = 0;
  /** The time of the last update, by which a phone that has slept is noticed. */
  private last = Number.POSITIVE_INFINITY;
  /** The next look, after three seconds, is pause enough for a first failure. */
  private readonly income = new Patience(0);
  private readonly beginning = new OneByOne(false);

  private get passed() {
    return CastleSystem.share().passStageId();
  }
  private get hangingTime() {
    return this.mUser?.hangingTime ?? 0;
  }

  // Stages

  getStageDataByStageId(stage: number): StageRow | undefined {
    return stage < 1 ? undefined : rowAt(stage - 1);
  }
  /** The stage that the hero idles on. */
  nextStageData() {
    return rowAt(this.passed);
  }
  /** The stage whose income comes in. */
  payingStageData() {
    return payingStage(CastleSystem.share().progress());
  }

  /** The number of passed nodes. The last one counts as passed only when the boss is beaten. */
  get currentNode() {
    return nodesPassed(this.nextStageData(), this.hangingTime, Network.time());
  }
  checkChallengeBoss() {
    return this.nextStageData().num === this.currentNode + 1;
  }
  checkNextCastle() {
    return this.nextStageData().num === this.currentNode;
  }

  /** Is the player's level high enough for the stage? */
  checkStageLevelLimit() {
    const row = Stages[this.passed];
    return !!row && isStrongEnough(row, this.mUser?.contentBy(game.User_base.castle_level) ?? 0);
  }
  getStageLimitLevel() {
    return Stages[this.passed]?.castle;
  }
  /** The castle at the end of the road. */
  castleSpineName() {
    return Castles[this.nextStageData().cid - 1]!.spine;
  }

  // Income

  get offlineReward(): readonly ItemAmount[] | undefined {
    return this.mOfflineReward;
  }
  set offlineReward(reward: readonly ItemAmount[] | undefined) {
    this.mOfflineReward = reward ?? [];
  }
  /** The next income is due a little after the given time. */
  set stageNextRewardTime(time: number) {
    this.nextReward = time + Sundry.stageGetParam.value[0] * 1000;
  }

  update(now: number) {
    const row = this.payingStageData();
    if (!row) return;
    const node = row.cdTime * 1000;
    const passed = now - this.hangingTime;
    this.timeCount = passed >= node * row.num ? 0 : node - (passed - this.currentNode * node);
    const hasSlept = now - this.last >= SLEEP;
    this.last = now;
    if (this.ticks >= LOOK || hasSlept) {
      this.ticks = 0;
      const late = now - this.nextReward;
      if (late >= SLEEP) this.wakeUp();
      else if (late >= 0) this.requestOnlineReward();
    }
    this.ticks++;
  }

  /** Before the player has entered, all income belongs to the absence, and is asked for elsewhere. */
  private get canAsk() {
    return Network.connectedBySocket() && !!this.mUser?.isEntered();
  }

  /** After a long sleep of the phone, asks for the income as for that of an absence. */
  private wakeUp() {
    if (this.canAsk) this.income.repeat(() => this.requestOfflineReward(() => this.showOfflineIncome()));
  }

  requestOnlineReward() {
    if (!this.canAsk) return;
    this.income.repeat(() =>
      NetProtocol.share().quickStart((reply) => {
        if (!ok(reply)) return;
        this.stageNextRewardTime = reply.pt;
        ViewMan.share().responseEvent({ type: game.evts.STAGE_ONLINE_REWARD, data: reply.gs });
      }, INCOME.online),
    );
  }

  /** Asks for the income of an absence. */
  requestOfflineReward(done: () => void) {
    const call = NetProtocol.share().quickStart((reply) => {
      if (!ok(reply)) return;
      this.stageNextRewardTime = reply.pt;
      const isMore = this.isUntold();
      this.offlineTime = reply.olt + (isMore ? this.offlineTime : 0);
      this.offlineReward = isMore ? merged([this.offlineReward ?? [], reply.gs]) : reply.gs;
      this.isTold = false;
    }, INCOME.offline);
    call.ended(done);
    return call;
  }

  /** The player has not heard of an absence yet that is worth it: from a minute on. */
  private isUntold() {
    return !this.isTold && this.offlineTime * SECOND >= MINUTE;
  }
  /** Whether to show the income of an absence: after the first stage, and not while the player is led. */
  wasAway() {
    return isFree() && this.passed > 0 && this.isUntold();
  }
  /** Opens the income, unless it is open or waits already: it shows what has come until then, and the rest afterwards. */
  showOfflineIncome() {
    const views = ViewMan.share();
    if (this.wasAway() && !views.getView('OfflineCombatIncomeView')) views.pushView('OfflineCombatIncomeView');
  }

  /** Asks for the income of two hours at once. Calls back with whether it came. */
  requestQuickBattle(done: (ok: boolean) => void) {
    const request = NetProtocol.share().quickStart((reply) => {
      if (!ok(reply)) return;
      this.offlineTime = QUICK_BATTLE / 1000;
      this.offlineReward = reply.gs;
      this.isTold = true;
    }, INCOME.quick);
    request.ended(done);
    return request;
  }

  // On to the next stage

  /** Begins the next stage, once for any number of taps. The answer also has the rest of the last stage's income. */
  requestNextStage() {
    const begun = () => {
      this.stageNextRewardTime = Network.time();
      deedDone();
    };
    this.beginning.ask(() => NetProtocol.share().hangingBeginTime(begun, this.passed + 1));
  }

  requestCastlesInfomation() {
    const tell = (success: 0 | 1) => () =>
      ViewMan.share().responseEvent({ type: game.evts.CASTLE_INFO, data: { success } });
    return CastleSystem.share().castlesInformation(tell(1), tell(0));
  }

  // The fights for show

  nextEnemy() {
    const { easy } = this.nextStageData();
    this.monsterIndex = (this.monsterIndex + 1) % easy.length;
    const blood = randomInt(...Sundry.monsterBlood.value);
    this.currentMonster = { id: easy[this.monsterIndex]!, maxBlood: blood, blood };
    return this.currentMonster;
  }

  /** Counts a hit. Returns true when it was the last. */
  monsterAttacked() {
    const monster = this.currentMonster;
    if (!monster) return true;
    monster.blood = Math.max(0, monster.blood - 1);
    return monster.blood === 0;
  }

  heroRandomSkill(): number {
    let left = random100();
    for (const { id, nm } of Sundry.skillOdds.value) {
      left -= nm;
      if (left <= 0) return id;
    }
    return game.SkillType.Normal;
  }

  /** Sets another bone of the castle on fire. */
  randomBone() {
    const [bone = BONES[0]!] = this.mFireBones.splice(randomInt(0, this.mFireBones.length), 1);
    this.mUsedFireBones.push(bone);
    return bone;
  }
  resetEmptyFireBones() {
    this.mFireBones = [...BONES];
    this.mUsedFireBones = [];
  }
}
