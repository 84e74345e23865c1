import { follow } from '../core/changes';
import { Popup } from '../core/views/Screen';
import { explainGift } from '../core/widgets/GiftRow';
import type { TouchEvent } from '../engine';
import { Claims } from '../net/Claims';
import { SignIn } from './SignIn';

/** Greets the player with a reward for coming. */
export abstract class SignPopup extends Popup {
  protected readonly claims = new Claims();

  protected abstract showDays(): void;

  override start() {
    follow(this, [SignIn], () => this.showDays());
    SignIn.share().look();
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }
}
