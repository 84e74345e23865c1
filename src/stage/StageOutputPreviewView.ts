import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { showItem } from '../core/widgets/showItem';
import { Component, type Label, type Node, type Sprite, type TouchEvent } from '../engine';
import { CastleSystem } from './CastleSystem';
import { ProbabilityDrop } from './ProbabilityDrop';
import { ScrollMapMan } from './ScrollMapMan';
import { showRates } from './showRates';

/** What the stage brings in, what the next one will, and what may drop there. */
export class StageOutputPreviewView extends Component {
  /** One thing that may drop. */
  template: Node | null = null;
  vit: Label | null = null;
  exp: Label | null = null;
  gold: Label | null = null;
  /** The tabs; the one that is shown looks pressed. */
  curBtn: Sprite | null = null;
  nextBtn: Sprite | null = null;
  listView: ListView | null = null;
  nextListView: ListView | null = null;

  override start() {
    for (const [index, list] of [this.listView, this.nextListView].entries()) {
      if (!list || !this.template) continue;
      list.setItemModel(this.template);
      for (const id of ProbabilityDrop[index]?.all ?? []) this.pushItem(list, id);
    }
    this.refreshInfo(false);
  }

  private pushItem(list: ListView, id: number) {
    const cell = list.pushBackDefaultItem();
    if (!cell) return;
    cell.active = true;
    cell.tag = id;
    showItem(cell, { id }, 'mask.item');
  }

  private refreshInfo(next: boolean) {
    const { listView, nextListView, curBtn, nextBtn } = this;
    if (!listView || !nextListView || !curBtn || !nextBtn) return;
    if (listView.node.active === next) [curBtn.frame, nextBtn.frame] = [nextBtn.frame, curBtn.frame];
    listView.node.active = !next;
    nextListView.node.active = next;
    const stage = CastleSystem.share().passStageId() + (next ? 2 : 1);
    showRates(this, ScrollMapMan.share().getStageDataByStageId(stage));
  }

  onCurClick() {
    this.refreshInfo(false);
  }
  onNextClick() {
    this.refreshInfo(true);
  }
  onItemClick({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(currentTarget.tag, currentTarget);
  }
  onQuitClick() {
    ViewMan.share().popView(this.node);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    StageOutputPreviewView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    StageOutputPreviewView: StageOutputPreviewView;
  }
}
