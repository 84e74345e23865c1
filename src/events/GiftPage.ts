import type { Gift, GiftRow } from '../core/widgets/GiftRow';
import { Network } from '../net/Network';
import { giftsOf } from './gifts';
import { RowsPage } from './RowsPage';

/** Gifts for what the player has reached, or for coming at a certain hour. */
export class GiftPage extends RowsPage<Gift> {
  plain!: GiftRow;
  /** With a bar that tells how far the player is. */
  counting!: GiftRow;

  protected thingsNow() {
    return giftsOf(this.record, Network.time(), (slot) => this.isOpen(slot));
  }
  protected rowFor(gifts: readonly Gift[]) {
    return gifts.some(({ target }) => target) ? this.counting : this.plain;
  }
}
