import { ActColId } from '../core/tables/Enum';
import { get } from '../core/texts/LocalizeService';
import { ActivitiesView } from './ActivitiesView';
import { ActivitySystem } from './ActivitySystem';
import type { CodePage } from './CodePage';
import type { GiftPage } from './GiftPage';
import { EXCHANGES } from './rules';
import type { SwapPage } from './SwapPage';

/** Welfare: gifts for visits, and for what the player has or spends. */
export class ActCollView extends ActivitiesView {
  gifts!: GiftPage;
  swaps!: SwapPage;
  code!: CodePage;

  protected records() {
    return ActivitySystem.share().welfare();
  }
  protected titleOf(id: number) {
    return get(`ACT_COL_TITLE_${id}`);
  }
  protected pageOf(id: number) {
    if (id === ActColId.ExchangeCode) return this.code;
    return id === ActColId.Recycling || EXCHANGES.includes(id) ? this.swaps : this.gifts;
  }
}
