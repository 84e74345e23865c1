import { FightReport, type Report } from '../battle/FightReport';
import { deedDone } from '../core/room';
import { accountService } from '../core/service';
import { game } from '../core/views/game';
import { Charactar } from '../hero/Charactar';
import { NetProtocol } from '../net/NetProtocol';
import { ok, type ServerReply } from '../net/operation';
import type { CastleRecord } from '../net/operations/stage';
import type { SyncBlocks } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import type { CastleBuffType } from './CastlesNew';
import { castleBonus, castleBy, oreFor, type Progress, passedStage } from './rules';
import { Stages } from './Stages';

/** The player's progress along the stages, and his castles with their bonuses. */
export class CastleSystem {
  static readonly share = accountService(() => new CastleSystem());

  private get user() {
    return UserSystem.share().hostUser();
  }

  progress(): Progress {
    return { lv: this.user?.contentBy(game.User_base.stageLevel) ?? 0, gt: this.user?.hangingTime ?? 0 };
  }
  passStageId() {
    return passedStage(this.progress());
  }
  checkStageMax() {
    return this.passStageId() >= Stages.length;
  }

  /** Reports a won boss fight. `report` is for fights that are not stages. */
  fight(stage: number, won: ((reply: ServerReply) => void) | null, failed: () => void, report?: Report) {
    if (!report && (!stage || this.passStageId() >= stage)) {
      console.log(`>>>>>CastleSystem fight() ${stage ? '这关已经打过了' : 'stageId 不能为空'}`);
      return failed();
    }
    const finish: Report<ServerReply & SyncBlocks> = (heard) => {
      // An earlier report has arrived, and its answer was lost.
      if (this.progress().lv >= stage) return heard({ rs: 0, su: { lv: stage } });
      NetProtocol.share().stageFinish(stage, (_, reply) => {
        // The bonus of a new castle counts at once.
        if (ok(reply) && castleBy(this.getCastleIdByStageId(stage))?.sid === stage) this.castlesInformation();
        heard(reply);
      });
    };
    FightReport.share().tell(report ?? finish, (reply) => (ok(reply) ? won?.(reply) : failed()));
  }

  // Castles on the map

  getCastleIdByStageId(stage: number) {
    return Stages[stage - 1]?.cid ?? 0;
  }
  getStageIdByCastleId(castle: number) {
    return castleBy(castle)?.sid ?? 0;
  }
  /** A castle that the server has not listed has level 1. */
  getCastleByStageId(stage: number): CastleRecord {
    const cid = this.getCastleIdByStageId(stage);
    return this.user?.castlesInformation?.find((castle) => castle.cid === cid) ?? { cid, lv: 1 };
  }

  /** The sum of all castles' bonuses of a type; `id` names the property or the kind of adventure. */
  getAllCastleBuffByType(type: CastleBuffType, id?: number) {
    return castleBonus(this.user?.castlesInformation ?? [], type, id);
  }

  /** The bonus now and after the next upgrade. */
  getUpgradePreviewByStageId(stage: number) {
    const { cid, lv } = this.getCastleByStageId(stage);
    const castle = castleBy(cid);
    return castle && { type: castle.type, current: castle.buffs[lv - 1], next: castle.buffs[lv] };
  }
  /** The ore for the next upgrade; 0 at the highest level. */
  getUpgradeConsumeByStageId(stage: number) {
    return oreFor(this.getCastleByStageId(stage));
  }

  castlesInformation(done?: () => void, failed?: () => void) {
    return NetProtocol.share().castleInfo((reply) => {
      if (!ok(reply)) return failed?.();
      this.take(reply.is);
      done?.();
    });
  }

  private take(castles: readonly CastleRecord[]) {
    const { user } = this;
    if (!user) return;
    const known = new Map(user.castlesInformation?.map((castle) => [castle.cid, castle]));
    for (const castle of castles) known.set(castle.cid, castle);
    user.castlesInformation = [...known.values()];
    Charactar.main?.responseEvent({ type: game.evts.CHARS_PROPS_DIRTY });
  }

  castleUpgrade(castle: number, done?: (reply: ServerReply) => void, failed?: (reply: ServerReply | null) => void) {
    return NetProtocol.share().castleUpgrade((reply) => {
      if (!ok(reply)) return failed?.(reply);
      this.take([{ cid: reply.id, lv: reply.lv }]);
      if (!done) return;
      deedDone();
      done(reply);
    }, castle);
  }
}
