import { accountService } from '../core/service';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Badge } from '../guide/Badge';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { AchievementRecord, GameStatistic } from '../net/operations/tasks';
import { listed, type TaskProgress } from '../net/records';
import { Achieve } from './Achieve';
import { isClaimable } from './rules';

/** The player's achievements, and his life in the game in numbers. */
export class Achievement {
  static readonly share = accountService(() => new Achievement());

  records: readonly AchievementRecord[] = [];
  statistics: readonly GameStatistic[] = [];

  /** Calls back in any case: nobody is kept waiting for it. */
  sysncAchievement(done?: () => void) {
    const request = NetProtocol.share().userAchievement((_, reply) => {
      if (!ok(reply) || !Network.isNews('achievements', reply)) return;
      const told = reply.ias ?? [];
      this.records = Achieve.map(({ id }) => told.find(({ tid }) => tid === id) ?? { tid: id, cl: 0, sc: 0 });
      this.statistics = reply.igs ?? [];
      this.changed();
    });
    request.ended(() => done?.());
  }

  /** One has come forward. */
  addNews({ id, sc }: Pick<TaskProgress, 'id' | 'sc'>) {
    for (const record of this.records) if (record.tid === id) record.sc = sc;
    this.changed();
  }

  receiveReward(tid: number, paid: (rewards: readonly ItemAmount[]) => void) {
    return NetProtocol.share().receiveAchievement(tid, (_, reply) => {
      if (!ok(reply)) return;
      for (const record of this.records) if (record.tid === tid) record.cl = reply.cl;
      this.changed();
      paid(listed(reply.gs));
    });
  }

  /** How many have a reward to claim. */
  countByBadge() {
    return this.records.filter(isClaimable).length;
  }

  private changed() {
    Badge.share().notifyBadgeChanged();
    ViewMan.share().responseEvent({ type: game.evts.TASKS_DIRTY });
  }
}
