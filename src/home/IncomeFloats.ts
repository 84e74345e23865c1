import { isLed } from '../core/room';
import { itemName } from '../core/tables/DataCenter';
import { Item } from '../core/tables/Item';
import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { INCOME, ItemId } from '../core/tables/ItemId';
import { popUp, type RewardSlot } from '../core/widgets/RewardSlot';
import { Utils } from '../core/zorv/Utils';
import { Animation, Component, type Label, type Node } from '../engine';
import { wouldWear } from '../equipment/gain';

/** Seconds. */
const STAY = 12;

interface Float {
  node: Node;
  label: Label;
}

interface Found extends Float {
  goods: Node;
}

/** What the road has just brought rises beside what the player has. */
export class IncomeFloats extends Component {
  animGold!: Float;
  animExp!: Float;
  animVit!: Float;
  /** Something that was found, with its picture. */
  onLineReward!: Found;
  /** The same, when it is better than what the hero wears: it stays for a while, and can be put on. */
  better!: RewardSlot;

  /** The road always brings gold and experience, however little. */
  showIncome(income: readonly ItemAmount[], canStay: boolean) {
    float(this.animGold, amountOf(income, ItemId.Gold));
    float(this.animExp, amountOf(income, ItemId.Experience));
    const stamina = amountOf(income, ItemId.Stamina);
    if (stamina > 0) float(this.animVit, stamina);
    const found = income.find(({ id }) => !INCOME.includes(id));
    if (!found || (canStay && !isLed() && this.keepBetter(income))) return;
    Utils.share().changeTextureByImage(this.onLineReward.goods, itemName(found.id));
    float(this.onLineReward, found.nm);
  }

  private keepBetter(income: readonly ItemAmount[]) {
    const better = income.find(({ id }) => Item.rows[id]?.equip && wouldWear(id));
    if (!better) return false;
    this.better.receive(better);
    // Over the land its name could not be read.
    this.better.words.text = '';
    this.better.node.active = true;
    popUp(this.better.node, 0);
    this.unschedule(this.hideBetter);
    this.scheduleOnce(this.hideBetter, STAY);
    return true;
  }
  private readonly hideBetter = () => {
    this.better.node.active = false;
  };

  /** What came from elsewhere. */
  showGain(gain: readonly ItemAmount[]) {
    const floats = { [ItemId.Gold]: this.animGold, [ItemId.Experience]: this.animExp, [ItemId.Stamina]: this.animVit };
    for (const { id, nm } of gain) {
      const place = floats[id as keyof typeof floats];
      if (place && nm) float(place, nm);
    }
  }

  hideGoods() {
    this.onLineReward.node.active = false;
    this.hideBetter();
  }
}

function float({ node, label }: Float, amount: number) {
  node.active = true;
  label.text = `+${amount}`;
  node.getComponent(Animation)?.play('StageReward');
}
