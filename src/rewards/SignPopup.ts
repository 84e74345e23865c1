import { follow } from '../core/changes';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { explainGift } from '../core/widgets/GiftRow';
import type { TouchEvent } from '../engine';
import { Claims } from '../net/Claims';
import { SignIn } from './SignIn';

/** Greets the player with a reward for coming. */
export abstract class SignPopup extends Popup {
  protected readonly claims = new Claims();
  private handsOut = false;

  /** What else greets him waits until this one has closed, but not what it gives him. */
  get isMoment() {
    return !this.handsOut;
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
    if (!items.length) return;
    this.handsOut = true;
    ViewMan.share().pushView('RewardItemView', { items }, () => {
      this.handsOut = false;
    });
  }
}
