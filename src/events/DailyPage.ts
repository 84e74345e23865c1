import { format } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { dayStart } from '../core/time';
import { game } from '../core/views/game';
import { showGifts } from '../core/widgets/GiftRow';
import type { ItemSlot } from '../core/widgets/showItem';
import { Button, type Label, type Node } from '../engine';
import { Network } from '../net/Network';
import { playerGems } from '../net/UserSystem';
import { openGems } from '../shop/products';
import { ActivityPage } from './ActivityPage';
import { ActivitySystem } from './ActivitySystem';
import { dailyOffer } from './rules';

/** The bundle that is sold for gems, a few times a day. */
export class DailyPage extends ActivityPage {
  gift!: ItemSlot[];
  limit!: Label;
  /** Until the next ones. */
  next!: Label;
  btnBuy!: { node: Node; price: Label };

  override draw() {
    const { buy, gem } = dailyOffer(this.record);
    const now = Network.time();
    this.limit.text = format('TID_PRE_ACTIVITY_LIMIT', String(Math.max(0, buy - (this.record.con[0] ?? 0))));
    this.next.text = format('TID_PRE_ACTIVITY_NEXT', downFormat(dayStart(now, 1) - now));
    this.btnBuy.price.text = String(gem);
    this.btnBuy.node.getComponent(Button)!.interactable = this.isOpen(0);
  }

  override show(record: ActivityPage['record']) {
    super.show(record);
    showGifts(this.gift, dailyOffer(record).rw);
  }

  buy() {
    const { gem, rw } = dailyOffer(this.record);
    ActivitySystem.share().take(this.record.id, 0, rw, () => {
      if (playerGems() >= gem) return true;
      game.toast?.show('TID_LACK_GEM');
      openGems();
      return false;
    });
  }
}
