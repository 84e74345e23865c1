import type { Label, Node, Vec } from '../../engine';
import type { ItemAmount } from '../tables/ItemAmount';
import { get } from '../texts/LocalizeService';
import { Screen } from '../views/Screen';
import { ViewMan } from '../views/ViewMan';
import { cellsFor } from '../widgets/cells';
import { type ItemSlot, showItem, timesText } from '../widgets/showItem';

interface TipsData {
  stageItems: readonly ItemAmount[];
  /** On the screen. */
  worldPosition: Vec;
}

const CURRENCIES: Readonly<Record<number, string>> = { 1: 'TID_GOLD', 2: 'TID_GEM', 5: 'TID_VIT' };

interface Cell extends ItemSlot {
  name: Label;
}

/** Says what can be won, beside the place that was touched. */
export class RewardTipsView extends Screen<TipsData> {
  rewardIcons!: { node: Node; reward: Cell };

  override start() {
    const { stageItems, worldPosition } = this.data;
    const { node: row, reward } = this.rewardIcons;
    const { x, y } = this.node.toLocal(worldPosition);
    row.setPosition(x, y);
    for (const [index, cell] of cellsFor([reward], stageItems.length).entries())
      this.show(cell, stageItems[index] as ItemAmount);
  }

  private show(cell: Cell, { id, nm }: ItemAmount) {
    showItem(cell, { id, nm }, timesText);
    cell.name.text = get(CURRENCIES[id] ?? `TID_ITEM_${id}`);
  }

  override close() {
    ViewMan.share().popView(this.node);
  }
}

declare module '../views/ViewMan' {
  interface Views {
    RewardTipsView: TipsData;
  }
}
