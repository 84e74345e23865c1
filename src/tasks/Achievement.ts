import { changed } from '../core/changes';
import { accountService } from '../core/service';
import type { Paid } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { AchievementRecord, GameStatistic } from '../net/operations/tasks';
import type { TaskProgress } from '../net/records';
import { tellRefusal } from '../net/refusal';
import { Achieve } from './Achieve';
import { isClaimable } from './rules';

/** The player's achievements, and the numbers about the player's life in the game. */
export class Achievement {
  static readonly share = accountService(() => new Achievement());

  records: readonly AchievementRecord[] = [];
  statistics: readonly GameStatistic[] = [];

  /** Loads the achievements. `done` is called even if that fails. */
  sysncAchievement(done?: () => void) {
    const request = NetProtocol.share().userAchievement((_, reply) => {
      if (!ok(reply)) return;
      const { ias, igs } = reply;
      this.records = Achieve.map(({ id }) => ias.find(({ tid }) => tid === id) ?? { tid: id, cl: 0, sc: 0 });
      this.statistics = igs;
      changed(Achievement);
    });
    request.ended(() => done?.());
  }

  /** Stores new progress of an achievement. */
  addNews({ id, sc }: Pick<TaskProgress, 'id' | 'sc'>) {
    for (const record of this.records) if (record.tid === id) record.sc = sc;
    changed(Achievement);
  }

  /** Claims the reward of an achievement. A refusal is shown, and changes nothing. */
  receiveReward(tid: number, paid: Paid) {
    return NetProtocol.share().receiveAchievement(tid, (_, reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      const record = this.records.find((each) => each.tid === tid);
      if (record) record.cl = reply.cl;
      changed(Achievement);
      paid(reply.gs);
    });
  }

  /** The number of achievements with a reward to claim. */
  countByBadge() {
    return this.records.filter(isClaimable).length;
  }
}
