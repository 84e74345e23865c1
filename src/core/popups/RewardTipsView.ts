import { Component, type Node, type Vec } from '../../engine';
import type { ItemAmount } from '../tables/ItemAmount';
import { get } from '../texts/LocalizeService';
import { type ViewComponent, ViewMan } from '../views/ViewMan';
import { cellsFor } from '../widgets/cells';
import { showItem } from '../widgets/showItem';
import { seekNode, setText } from '../zorv';

interface TipsData {
  stageItems: readonly ItemAmount[];
  /** On the screen. */
  worldPosition: Vec;
}

const CURRENCIES: Readonly<Record<number, string>> = { 1: 'TID_GOLD', 2: 'TID_GEM', 5: 'TID_VIT' };

/** Says what can be won, beside the place that was touched. */
export class RewardTipsView extends Component implements ViewComponent<TipsData> {
  private data: TipsData = { stageItems: [], worldPosition: { x: 0, y: 0 } };

  setViewPreData(data: TipsData) {
    this.data = data;
  }

  override start() {
    const row = seekNode('rewardIcons', this.node);
    if (!row) return;
    const { stageItems, worldPosition } = this.data;
    const { x, y } = this.node.toLocal(worldPosition);
    row.setPosition(x, y);
    for (const [index, cell] of cellsFor(row, stageItems.length).entries())
      this.show(cell, stageItems[index] as ItemAmount);
  }

  private show(cell: Node, { id, nm }: ItemAmount) {
    showItem(cell, { id }, 'icon');
    setText(cell, 'number', `x${nm}`);
    setText(cell, 'name', get(CURRENCIES[id] ?? `TID_ITEM_${id}`));
  }

  close() {
    ViewMan.share().popView(this.node);
  }
}

declare module '../views/ViewMan' {
  interface Views {
    RewardTipsView: TipsData;
  }
}
declare module '../../engine/prefab' {
  interface ComponentTypes {
    RewardTipsView: RewardTipsView;
  }
}
