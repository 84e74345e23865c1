import type { Label, ProgressBar, TouchEvent } from '../../engine';
import type { ItemAmount } from '../tables/ItemAmount';
import { ViewMan } from '../views/ViewMan';
import { ClaimRow, type ClaimState } from './ClaimRow';
import { cellsFor } from './cells';
import { type ItemSlot, showItem } from './showItem';

export interface Gift {
  /** What the button's tag says. */
  id: number;
  title: string;
  items: readonly ItemAmount[];
  state: ClaimState;
  /** On the button until it can be claimed. */
  words?: string;
  reached?: number;
  /** Without one there is nothing to count. */
  target?: number;
}

/** The things of a gift, side by side. */
export function showGifts(slots: ItemSlot[], items: readonly ItemAmount[], write?: (nm: number) => string) {
  const cells = cellsFor(slots, items.length);
  for (const [index, item] of items.entries()) {
    const slot = cells[index]!;
    slot.node.tag = item.id;
    showItem(slot, item, write);
  }
}

/** At a tap on one of them. */
export const explainGift = ({ currentTarget }: TouchEvent) =>
  ViewMan.share().showTipsView(currentTarget.tag, currentTarget);

/** A gift of several things, what it is for, and the way to it. */
export class GiftRow extends ClaimRow {
  title!: Label;
  p!: ProgressBar | null;
  p_text!: Label | null;
  gift!: ItemSlot[];

  show({ id, title, items, state, words = '', reached = 0, target = 0 }: Gift) {
    this.title.text = title;
    this.go.words.text = words;
    if (this.p && this.p_text) {
      this.p.node.active = this.p_text.node.active = target > 0;
      this.p.progress = reached / (target || 1);
      this.p_text.text = `${Math.min(reached, target)}/${target}`;
    }
    showGifts(this.gift, items);
    this.showState(id, state);
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }
}
