import { itemName } from '../core/tables/DataCenter';
import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { INCOME, ItemId } from '../core/tables/ItemId';
import { Utils } from '../core/zorv/Utils';
import { Animation, Component, type Label, type Node } from '../engine';

interface Float {
  node: Node;
  label: Label;
}

interface Found extends Float {
  goods: Node;
}

/** Shows the latest income of the road beside the player's amounts. */
export class IncomeFloats extends Component {
  animGold!: Float;
  animExp!: Float;
  animVit!: Float;
  /** An item that was found, with its picture. */
  onLineReward!: Found;

  /** Shows income of the road. Gold and experience are always part of it, even if they are 0. */
  showIncome(income: readonly ItemAmount[]) {
    float(this.animGold, amountOf(income, ItemId.Gold));
    float(this.animExp, amountOf(income, ItemId.Experience));
    const stamina = amountOf(income, ItemId.Stamina);
    if (stamina > 0) float(this.animVit, stamina);
    const found = income.find(({ id }) => !INCOME.includes(id));
    if (!found) return;
    Utils.share().changeTextureByImage(this.onLineReward.goods, itemName(found.id));
    float(this.onLineReward, found.nm);
  }

  /** Shows gains from elsewhere. */
  showGain(gain: readonly ItemAmount[]) {
    const floats = { [ItemId.Gold]: this.animGold, [ItemId.Experience]: this.animExp, [ItemId.Stamina]: this.animVit };
    for (const { id, nm } of gain) {
      const place = floats[id as keyof typeof floats];
      if (place && nm) float(place, nm);
    }
  }

  hideGoods() {
    this.onLineReward.node.active = false;
  }
}

function float({ node, label }: Float, amount: number) {
  node.active = true;
  label.text = `+${amount}`;
  node.getComponent(Animation)?.play('StageReward');
}
