import { follow } from '../core/changes';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { Popup } from '../core/views/Screen';
import { explainGift } from '../core/widgets/GiftRow';
import type { TouchEvent } from '../engine';
import { Claims, showReceived } from '../net/Claims';
import { SignIn } from './SignIn';

/** Greets the player with a reward for coming. */
export abstract class SignPopup extends Popup {
  protected readonly claims = new Claims();
  private isTaken = false;

  /** What else greets him waits until he has seen to this one. */
  get isMoment() {
    return !this.isTaken;
  }

  protected abstract showDays(): void;

  override start() {
    follow(this, [SignIn], () => this.showDays());
    SignIn.share().load();
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }

  protected handOut(items: readonly ItemAmount[]) {
    this.isTaken = true;
    showReceived(items);
  }
}
