import { WorldScene } from '../core/app/WorldScene';
import { isLed } from '../core/room';
import { accountService } from '../core/service';
import type { Id } from '../core/tables/Id';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { HomeScene } from '../home/HomeScene';
import { NetProtocol } from '../net/NetProtocol';
import type { Reply } from '../net/operation';
import type { OtherUserHero } from '../net/records';
import { CastleSystem } from '../stage/CastleSystem';
import { CastleFight, type WrestleFinish } from './CastleFight';
import type { Fight } from './Fight';
import { FightReport, type Report } from './FightReport';
import { StageFight, type StageFightData } from './StageFight';
import { TrialFight } from './TrialFight';

/** `shown`: the player has seen a result. `view`: the screen that the player has chosen to open next. */
export type OnKilled = (shown?: boolean, view?: PlainView) => void;

/** `rs` is the server's reason when there is no duel; without an answer it is missing. */
type DuelBegun = (created: boolean, rs?: number) => void;

/** The headlines of won and lost duels, by the type of the duel. */
const SLAVE_RESULTS = [
  { won: 'TID_ARREST_SUCCESS', lost: 'TID_ARREST_FAIL' },
  { won: 'TID_REBEL_SUCCESS', lost: 'TID_REBEL_FAIL' },
  { won: 'TID_SNATCH_SUCCESS', lost: 'TID_SNATCH_FAIL' },
] as const;
const ARENA_REFUSALS: Readonly<Record<number, string>> = { 63: 'TID_RANK_34', 64: 'TID_RANK_33', 65: 'TID_RANK_35' };

/** Creates and ends fights. There is only one at a time. */
export class FightSystem {
  static readonly share = accountService(
    () => new FightSystem(),
    (fights) => fights.mFight?.destroy(),
  );

  mFight: Fight | null = null;
  /** The last fight, which can still be visible until the curtain has closed. */
  private mLeft: Fight | null = null;
  private mOnKilled: OnKilled | null = null;
  /** Whether a request for a duel is on its way. */
  private mRequestCastFight = false;
  private mFightType: 0 | 1 | 2 = 0;

  activeFight() {
    return this.mFight;
  }

  /** Ends the fight. Every way out of a fight comes here. */
  killFight(shown?: boolean, view?: PlainView) {
    const onKilled = this.mOnKilled;
    this.mLeft = this.mFight;
    this.mFight = null;
    this.mOnKilled = null;
    onKilled?.(shown, view);
  }

  /** Leaves a fight against monsters without a result. */
  giveUp() {
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_COMPLETE, data: { arrived: true } });
    this.killFight();
  }

  // Against monsters

  createFightByStage(stage: number, onKilled?: OnKilled, data?: StageFightData) {
    return this.createFight(new StageFight(), stage, onKilled, data);
  }
  createFightByTrialDungeon(stage: number, onKilled: OnKilled, data: StageFightData) {
    return this.createFight(new TrialFight(), stage, onKilled, data);
  }

  private createFight(fight: StageFight, stage: number, onKilled?: OnKilled, data?: StageFightData) {
    this.mFight = fight;
    fight.init(stage, data);
    const failed = () => {
      if (fight !== this.mFight) return;
      game.toast?.show('异常数据');
      // The player leaves such a fight by the pause button, but no guide leads there.
      if (isLed()) this.giveUp();
    };
    fight.onWon = (show) => CastleSystem.share().fight(stage, show, failed, data?.winCallback);
    this.mOnKilled = (shown, view) => {
      fight.destroy();
      WorldScene.share().activeScene(HomeScene.share());
      onKilled?.(shown, view);
    };
    return fight;
  }

  // Against other players

  /** Begins a duel. Returns null when the opponent has no hero, or the home scene is missing. */
  createFightByCastle(opponent: OtherUserHero, id: Id, onKilled: OnKilled, arena: boolean) {
    // Both use the same ground, so the last one would later remove the fighters of this one.
    this.mLeft?.destroy();
    const fight = new CastleFight();
    this.mFight = fight;
    if (fight.init(id, opponent, arena)) {
      this.mOnKilled = onKilled;
      return fight;
    }
    fight.destroy();
    this.mFight = null;
    return null;
  }

  /** Sets the type of the next duels for captives, for their headlines: capture, rebellion or snatch. */
  setFightType(type: 0 | 1 | 2) {
    this.mFightType = type;
  }

  /** Begins a duel for a captive in a pit of the mine. `returnTo` is the screen that opens after it. */
  startSlaveWrestle(opponent: OtherUserHero, power: number, pit: number, returnTo: PlainView, done: DuelBegun) {
    if (this.mRequestCastFight) return;
    this.mRequestCastFight = true;
    NetProtocol.share().requestSlaveWrestle(opponent.suid ?? 0, pit, power, (reply) => {
      this.mRequestCastFight = false;
      const onKilled: OnKilled = (_, view) => {
        fight?.onKill(view && view !== 'SportsView' ? view : returnTo);
        ViewMan.share().clear();
      };
      const fight = reply?.wid ? this.createFightByCastle(opponent, reply.wid, onKilled, false) : null;
      fight?.setWrestleFinishCallback(this.finishSlaveWrestle);
      done(!!fight, reply?.rs);
    });
  }

  /** Reports the end of a duel for a captive. Only the server's answer decides about the captive. */
  private readonly finishSlaveWrestle: WrestleFinish = (fight, won, show) => {
    const texts = SLAVE_RESULTS[this.mFightType];
    const finish: Report = (heard) => NetProtocol.share().finishCastleFight(fight.id(), won, heard);
    FightReport.share().tell(finish, (reply) => {
      if (won && !reply?.rs) {
        show('FightFriendWinView', 'stageFightWin', { text: reply ? texts.won : 'TID_FIGHT_WIN' });
      } else show('FightFriendLoseView', 'stageFightLose', { text: texts.lost });
    });
  };

  /** Begins a duel for a rank in the arena. `start` runs when the server has agreed. */
  startSportsWrestle(start: () => void, done: DuelBegun, opponent: OtherUserHero) {
    const { uid = 0, ra = 0 } = opponent;
    NetProtocol.share().requestSportsWrestle(
      (reply) => {
        const refusal = ARENA_REFUSALS[reply?.rs ?? 0];
        if (refusal) game.toast?.show(refusal);
        const onKilled: OnKilled = (_, view) => {
          fight?.onKill(view);
          ViewMan.share().clear();
          HomeScene.share().active();
        };
        if (!refusal && reply?.wid) start();
        const fight = !refusal && reply?.wid ? this.createFightByCastle(opponent, reply.wid, onKilled, true) : null;
        if (fight) this.setWrestleFinishCallback();
        done(!!fight, reply?.rs);
      },
      { uid, ra },
    );
  }

  /** Makes the running duel report its end as a duel for a rank. */
  setWrestleFinishCallback() {
    if (this.mFight instanceof CastleFight) this.mFight.setWrestleFinishCallback(finishSportsWrestle);
  }
}

const finishSportsWrestle: WrestleFinish = (fight, won, show) => {
  const finish: Report<Reply<{ rw: ItemAmount[] }>> = (heard) =>
    NetProtocol.share().requestFinishSportsWrestle(fight.id(), won, heard);
  FightReport.share().tell(finish, (reply) => {
    const reward = reply?.rw?.[0];
    if (won && !reply?.rs) {
      show('FightFriendWinView', 'stageFightWin', { text: 'TID_SPORTS_WIN', ...(reward && { reward }) });
    } else show('FightFriendLoseView', 'stageFightLose', { text: 'TID_SPORTS_FAIL', ...(reward && { reward }) });
  });
};
