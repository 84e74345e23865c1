import { ItemId } from '../core/tables/ItemId';
import { format } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { Label } from '../engine';
import { Claims } from '../net/Claims';
import { RebateForRechargeSystem } from './RebateForRechargeSystem';

/** Gives back gems for what the player has paid in a test of the game. */
export class RebateForRechargeView extends Screen {
  text!: Label;

  private readonly claims = new Claims();

  override onLoad() {
    const { money = 0, gem = 0 } = RebateForRechargeSystem.share().data() ?? {};
    this.text.text = format('TID_REBATE_RECHARGE_INFO', Math.floor(money / 100), gem);
  }

  claim() {
    this.claims.ask([], () =>
      RebateForRechargeSystem.share().getRebageReward((nm) => {
        if (nm) ViewMan.share().pushView('RewardItemView', { items: [{ id: ItemId.Gem, nm }] });
        if (this.valid) this.close();
      }),
    );
  }
}
