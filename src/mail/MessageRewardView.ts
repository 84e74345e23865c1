import type { ItemAmount } from '../core/tables/ItemAmount';
import { game } from '../core/views/game';
import { Passing } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import { REWARDS } from './mailSize';

/** What all mails together have brought. */
export class MessageRewardView extends Passing<readonly ItemAmount[]> {
  scro!: ListView;
  template!: RewardSlot;

  override start() {
    super.start();
    this.scro.node.on('touchend', this.tap, this);
    showRewards(this.template, this.data, (slot) => this.scro.pushBackCustomItem(slot), { received: true });
    this.center();
  }

  /** The line of a few is as short as they are, and so they stand in its middle. */
  private center() {
    const { inLine, gap } = REWARDS;
    const count = Math.min(this.data.length, inLine);
    this.scro.content.width = count * (this.template.node.width + gap) - gap;
  }

  onBtnQuitReward() {
    this.close();
  }
  override close() {
    const views = ViewMan.share();
    if (!views.popView(this.node)) return;
    views.responseEvent({ type: game.evts.GAINED, data: { items: this.data, from: this.node.toWorld() } });
  }
}
