import { itemName } from '../core/tables/DataCenter';
import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { INCOME, ItemId } from '../core/tables/ItemId';
import { seekNode, setText } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { Animation, Component, type Node } from '../engine';

/** What the road has just brought rises beside what the player has. */
export class IncomeFloats extends Component {
  animGold!: Node;
  animExp!: Node;
  animVit!: Node;
  /** Something that was found, with its picture. */
  onLineReward!: Node;

  show(income: readonly ItemAmount[], withStamina: boolean) {
    float(this.animGold, amountOf(income, ItemId.Gold));
    float(this.animExp, amountOf(income, ItemId.Experience));
    if (withStamina) float(this.animVit, amountOf(income, ItemId.Stamina));
    const found = income.find(({ id }) => !INCOME.includes(id));
    if (!found) return;
    Utils.share().changeTextureByImage(seekNode('goods', this.onLineReward), itemName(found.id));
    float(this.onLineReward, found.nm);
  }

  hideGoods() {
    this.onLineReward.active = false;
  }
}

function float(node: Node, amount: number) {
  if (!amount) return;
  node.active = true;
  setText(node, 'label', `+${amount}`);
  node.getComponent(Animation)?.play('StageReward');
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    IncomeFloats: IncomeFloats;
  }
}
