import { explainGift } from '../core/widgets/GiftRow';
import { Component, type TouchEvent } from '../engine';
import type { ActivityRecord } from '../net/operations/events';
import { ActivitySystem } from './ActivitySystem';

/** Shows the chosen activity. The screen has one page for each look that activities can have. */
export abstract class ActivityPage extends Component {
  protected record!: ActivityRecord;

  show(record: ActivityRecord) {
    this.record = record;
    this.draw();
  }

  /** Also called each second while the page is open, since times run out. */
  abstract draw(): void;

  protected isOpen(slot: number) {
    return ActivitySystem.share().isOpen(this.record, slot);
  }
  protected takeSlot(slot: number) {
    ActivitySystem.share().take(this.record.id, slot, this.record.items[slot] ?? []);
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }
}
