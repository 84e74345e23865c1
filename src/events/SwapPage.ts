import type { ItemAmount } from '../core/tables/ItemAmount';
import { format, get } from '../core/texts/LocalizeService';
import { ClaimRow } from '../core/widgets/ClaimRow';
import { explainGift, showGifts } from '../core/widgets/GiftRow';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { setText } from '../core/zorv';
import type { Label, TouchEvent } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { RowsPage } from './RowsPage';
import { EXCHANGES, priceOf } from './rules';

/** Something that is given for something else. */
interface Swap {
  id: number;
  price: ItemAmount;
  has: number;
  items: readonly ItemAmount[];
  canDo: boolean;
  /** How often it can still be done; left out when there is no limit. */
  left?: number;
}

export class SwapRow extends ClaimRow {
  title!: Label;
  has!: ItemSlot;
  /** How many there are, and how many it takes. */
  info!: Label;
  can!: Label;
  gift!: ItemSlot[];

  override onLoad() {
    setText(this.go.claim, 'words', get('ACT_COL_EXCHANE'));
  }

  show({ id, price, has, items, canDo, left }: Swap) {
    this.title.text = format('ACT_COL_EXCHANE_TITLE', get(`TID_ITEM_${price.id}`));
    this.has.node.tag = price.id;
    showItem(this.has, price);
    this.info.text = `${has}/${price.nm}`;
    this.can.text = left === undefined ? '' : format('ACT_COL_FESDAT_EXC', left);
    this.go.words.text = get(left === 0 ? 'ACT_COL_EXCHANE_DONE' : 'TID_NOT_FINISHED');
    showGifts(this.gift, items);
    this.showState(id, canDo ? 'reached' : 'shut');
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }
}

/** Takes things that the player has and gives better ones. */
export class SwapPage extends RowsPage<Swap> {
  row!: SwapRow;

  protected thingsNow() {
    const { id, con, cond, items } = this.record;
    const isLimited = EXCHANGES.includes(id);
    return items.flatMap((given, slot): Swap[] => {
      const price = priceOf(this.record, slot);
      const canDo = this.isOpen(slot);
      // Things that the player cannot hand in are left out.
      if (!price || !(canDo || isLimited)) return [];
      const left = Math.max(0, cond[slot]! - con[slot]!);
      const has = UserSystem.share().hostUser()?.numByItem(price.id) ?? 0;
      return [{ id: slot + 1, price, has, items: given, canDo, ...(isLimited && { left }) }];
    });
  }
  protected rowFor() {
    return this.row;
  }
}
