import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { Rebate } from '../net/operations/rewards';
import { tellRefusal } from '../net/refusal';

/** Gems for players who have paid in a test of the game, once. */
export class RebateForRechargeSystem {
  static readonly share = accountService(() => new RebateForRechargeSystem());

  private mData: Rebate | null = null;

  /** Calls back in any case. */
  getRebateInfo(done?: () => void) {
    const request = NetProtocol.share().getRebateInfo((reply) => {
      this.mData = reply.money ? reply : null;
      changed(RebateForRechargeSystem);
    });
    request.ended(() => done?.());
  }

  /** The rebate, while it can be claimed. */
  data() {
    return this.timeLeft() > 0 ? this.mData : null;
  }
  timeLeft() {
    return (this.mData?.ed ?? 0) - Network.time();
  }

  /** The callback hears of the gems, 0 where nothing was left. A refusal is told, and changes nothing. */
  getRebageReward(paid: (gems: number) => void) {
    return NetProtocol.share().getRebateReward((reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      this.mData = null;
      changed(RebateForRechargeSystem);
      paid(reply.money && reply.gem);
    });
  }
}
