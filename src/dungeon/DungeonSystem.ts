import { enterFight, leaveFight } from '../battle/enterFight';
import { FightSystem, type OnKilled } from '../battle/FightSystem';
import type { StageFightData } from '../battle/StageFight';
import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { Charactar } from '../hero/Charactar';
import { enter } from '../home/enter';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import type { DungeonProgress } from '../net/records';
import { reasonFor } from '../net/refusal';
import { DAILY_NAMES, DAILY_TYPES, type DailyStage, type DailyType, type DungeonStage } from './DungeonDaily';
import { DungeonKind } from './DungeonList';
import { type Challenger, calls, canClimb, floorAfter, passedOf, stagesOf, sweeps } from './rules';

/** How far the player has come in the daily dungeons and in the tower, and the ways into their fights and back. */
export class DungeonSystem {
  static readonly share = accountService(() => new DungeonSystem());

  private readonly progress: DungeonProgress = { dd: {}, dt: 0 };
  /** How often each type was swept today; null until the server has told. */
  private curNum: readonly number[] | null = null;
  private readonly oneByOne = new OneByOne();
  /** What the latest fight is fought for. */
  curFightData: DungeonStage | null = null;

  // How far the player has come

  /** Types that are not told stay as they are. */
  setDailyDungeon(passed?: Readonly<Record<string, number>>) {
    for (const type of DAILY_TYPES) if (passed?.[type]) this.progress.dd[type] = passed[type];
  }
  setTrialDungeon(passed?: number) {
    this.progress.dt = passed || this.progress.dt;
  }

  getDailyPassStageId(type: DailyType) {
    return passedOf(this.progress.dd, type);
  }
  getCurTrialPassStageId() {
    return this.progress.dt;
  }
  /** The next floor; undefined on the roof. */
  getCurTrialData() {
    return floorAfter(this.progress.dt);
  }

  challenger(): Challenger {
    const hero = Charactar.main;
    return { level: hero?.propertyByName('castle_level') ?? 0, power: hero?.propertyByName('combat_power') ?? 0 };
  }

  // Sweeps

  getDailyFromServer() {
    return NetProtocol.share().dailyModUp((_, reply) => {
      if (ok(reply) && Array.isArray(reply.nm)) this.count(reply.nm);
    });
  }

  private count(used: readonly number[]) {
    this.curNum = used;
    changed(DungeonSystem);
  }

  /** What is left today; undefined before the server has told. */
  getDailyModUp(type: DailyType) {
    return this.curNum ? sweeps(type, this.curNum[type - 1] ?? 0) : undefined;
  }

  /** One sweep at a time, so that the player sees the new price before the next. */
  startDailyModUp({ id, tp, items }: DailyStage) {
    this.oneByOne.ask(() =>
      NetProtocol.share().dailyStageFinish(id, tp, 1, (_, reply) => {
        if (reply?.rs) game.toast?.show(`扫荡失败: ${reply.cn ?? get(reasonFor(reply.rs))}`);
        if (!ok(reply)) return;
        const { nm } = reply;
        if (nm && this.curNum) {
          const used = this.curNum.map((before, index) => (index === tp - 1 ? nm : before));
          this.count(used);
        } else this.getDailyFromServer();
        ViewMan.share().pushView('RewardItemView', { items });
      }),
    );
  }

  // For red dots

  /** A stage to fight, or one to sweep for nothing. */
  checkDailyCanChallenge(type: DailyType, stages: readonly DailyStage[] = stagesOf(type)) {
    const [passed, challenger] = [this.getDailyPassStageId(type), this.challenger()];
    const free = this.getDailyModUp(type)?.free ?? 0;
    return stages.some((stage) => calls(stage, passed, challenger, free));
  }
  checkDungeonTrialChallenge() {
    return canClimb(this.progress.dt, this.challenger().level);
  }

  // Fights

  startDailyFight(stage: DailyStage) {
    const { id, tp } = stage;
    const data = this.fightFor(stage, {
      title: get(DAILY_NAMES[tp]),
      winView: 'DungeonDailyFightWinView',
      winCallback: (answered) => {
        if (this.getDailyPassStageId(tp) >= id) return answered({ rs: 0 });
        NetProtocol.share().dailyStageFinish(id, tp, 0, (_, reply) => {
          if (ok(reply)) ViewMan.share().responseEvent({ type: game.evts.DUNGEON_DAILY_FIGHT_WIN });
          answered(reply);
        });
      },
    });
    enterFight(FightSystem.share().createFightByStage(id, this.back(DungeonKind.Daily, tp - 1), data));
  }

  startTrailFight() {
    const floor = this.getCurTrialData();
    if (!floor) return;
    const data = this.fightFor(floor, {
      winView: 'DungeonTrialFightWinView',
      winCallback: (answered) => {
        if (this.progress.dt >= floor.id) return answered({ rs: 0 });
        NetProtocol.share().trialStageFinish(floor.id, (_, reply) => answered(reply));
      },
    });
    enterFight(FightSystem.share().createFightByTrialDungeon(floor.id, this.back(DungeonKind.Trial, floor.id), data));
  }

  private fightFor(stage: DungeonStage, own: Omit<StageFightData, 'easy' | 'images'>) {
    this.curFightData = stage;
    return { easy: stage.easy, images: stage.images, ...own };
  }

  /** Every way out of a fight leads to the page where it began, or to where the player wants to grow stronger. */
  private back(kind: DungeonKind, from: number): OnKilled {
    return (_, wanted) => {
      // Of the pets' screens this is the one that makes them stronger.
      if (wanted === 'PetsView') leaveFight(undefined, () => enter('PetsCultureView'));
      else leaveFight(wanted, () => this.jumpDungeonView(kind, from));
    };
  }

  /** `from`: the tab, or the floor, that the player comes from. */
  jumpDungeonView(kind: DungeonKind, from?: number) {
    const view = kind === DungeonKind.Daily ? 'DungeonDailyView' : 'DungeonTrialView';
    ViewMan.share().open({ view, data: from, layer: ZIndex.Top, alone: true });
  }
}
