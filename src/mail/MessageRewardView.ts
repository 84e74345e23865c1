import type { ItemAmount } from '../core/tables/ItemAmount';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import { REWARDS } from './mailSize';

/** What all mails together have brought. */
export class MessageRewardView extends Popup<readonly ItemAmount[]> {
  scro!: ListView;
  template!: RewardSlot;

  override start() {
    showRewards(this.template, this.data, (slot) => this.scro.pushBackCustomItem(slot));
    this.center();
  }

  /** Few things lie in the middle of the card. */
  private center() {
    const { node } = this.scro;
    const { width, height } = this.template.node;
    const { inLine, gap } = REWARDS;
    const count = this.data.length;
    node.x += (Math.max(0, inLine - count) * (width + gap)) / 2;
    node.y -= Math.max(0, node.height - Math.ceil(count / inLine) * (height + gap)) / 2;
  }

  onBtnQuitReward() {
    const from = this.node.toWorld();
    ViewMan.share().responseEvent({ type: game.evts.GAINED, data: { items: this.data, from } });
    this.close();
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    MessageRewardView: MessageRewardView;
  }
}
