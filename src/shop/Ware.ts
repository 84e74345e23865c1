import { get } from '../core/texts/LocalizeService';
import { ViewMan } from '../core/views/ViewMan';
import { priceColor } from '../core/widgets/priceColor';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { Utils } from '../core/zorv/Utils';
import { Component, type Label, type Node } from '../engine';

/** What a ware shows; what is left out stays empty. */
export interface Shown {
  name: string;
  /** An item, or a picture of what is no item. */
  icon: number | string;
  amount?: string;
  hints: readonly string[];
  badge?: string;
  /** A price in gems, and whether the player can pay it. */
  gems?: { price: number; isEnough: boolean };
  money?: string;
  /** What a tap explains, when it is not the icon's item. */
  tip?: number | string;
}

/** Something to buy, with its price on the button. */
export class Ware extends Component {
  name!: Label;
  slot!: ItemSlot;
  hint_!: Label[];
  badge!: { node: Node; badgeText: Label };
  buy!: { gems: { node: Node; price: Label }; money: Label };

  /** Its place in the list. */
  index = 0;
  private tip: number | string = 0;

  show({ name, icon, amount = '', hints, badge = '', gems, money = '', tip }: Shown) {
    this.name.text = get(name);
    this.tip = tip ?? icon;
    if (typeof icon === 'number') showItem(this.slot, { id: icon });
    else Utils.share().changeTextureByImage(this.slot.icon, icon);
    this.slot.number.text = amount;
    for (const [line, label] of this.hint_.entries()) label.text = hints[line] ?? '';
    this.badge.node.active = !!badge;
    this.badge.badgeText.text = badge;
    this.buy.gems.node.active = !!gems;
    this.buy.gems.price.text = String(gems?.price ?? '');
    this.buy.gems.price.node.color = priceColor(gems?.isEnough !== false);
    this.buy.money.text = money;
  }

  explain() {
    ViewMan.share().showTipsView(this.tip, this.slot.node);
  }
}
