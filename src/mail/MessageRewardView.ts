import type { ItemAmount } from '../core/tables/ItemAmount';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { evenRows, type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import { REWARDS } from './mailSize';

/** What all mails together have brought. */
export class MessageRewardView extends Screen<readonly ItemAmount[]> {
  scro!: ListView;
  template!: RewardSlot;

  override start() {
    showRewards(this.template, this.data, (slot) => this.scro.pushBackCustomItem(slot));
    evenRows(this.scro.content, this.data.length, REWARDS.inLine);
  }

  onBtnQuitReward() {
    const views = ViewMan.share();
    if (!views.popView(this.node)) return;
    views.responseEvent({ type: game.evts.GAINED, data: { items: this.data, from: this.node.toWorld() } });
  }
}
