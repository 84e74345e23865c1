import { accountService } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';

/** Before the first stage of each kind. */
const FIRST_STAGES = { 1: 100, 2: 200, 3: 300, 4: 400 } as const;
type DailyType = keyof typeof FIRST_STAGES;

/** How far the player has come in the daily dungeons and in the trial. */
export class DungeonSystem {
  static readonly share = accountService(() => new DungeonSystem());

  private readonly passStages: Record<DailyType, number> = { ...FIRST_STAGES };
  private passStageId = 0;
  /** How often each kind was swept today. */
  private curNum: Readonly<Record<string, number>> = {};

  /** The highest passed stage of each kind; what is not told stays as it is. */
  setDailyDungeon(passed?: Readonly<Record<string, number>>) {
    for (const type of [1, 2, 3, 4] as const) this.passStages[type] = passed?.[type] || this.passStages[type];
  }
  setTrialDungeon(passed?: number) {
    this.passStageId = passed || this.passStageId;
  }

  getDailyFromServer() {
    NetProtocol.share().dailyModUp((_, reply) => {
      if (ok(reply)) this.curNum = reply.nm;
    });
  }

  getDailyPassStageId(type: DailyType) {
    return this.passStages[type];
  }
  getCurTrialPassStageId() {
    return this.passStageId;
  }
  getDailyCurModUpCount(index: number) {
    return this.curNum[index] ?? 0;
  }
}
