import { explainGift } from '../core/widgets/GiftRow';
import { Component, type TouchEvent } from '../engine';
import { host } from '../host/host';
import { DOUBLE_TAP } from '../net/OneByOne';
import type { ActivityRecord } from '../net/operations/events';
import type { Product } from '../shop/GemStore';
import { buyProduct } from '../shop/products';
import { ActivitySystem } from './ActivitySystem';

/** Shows one activity at a time; its screen has one page for each way in which they look. */
export abstract class ActivityPage extends Component {
  protected record!: ActivityRecord;
  /** When the player was last led to pay. */
  private asked = 0;

  show(record: ActivityRecord) {
    this.record = record;
    this.draw();
  }

  /** Also each second, as long as the page is open: times run out. */
  abstract draw(): void;

  protected isOpen(slot: number) {
    return ActivitySystem.share().isOpen(this.record, slot);
  }
  protected takeSlot(slot: number) {
    ActivitySystem.share().take(this.record.id, slot, this.record.items[slot] ?? []);
  }

  /** Asks for the money once, however quickly it is tapped. */
  protected pay(product: Product | undefined, paid: () => void) {
    if (!product || host.now() < this.asked + DOUBLE_TAP) return;
    this.asked = host.now();
    buyProduct(product, paid);
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }
}
