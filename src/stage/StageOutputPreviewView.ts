import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { showItem } from '../core/widgets/showItem';
import { copyOf, type Node, type Sprite, type TouchEvent } from '../engine';
import { CastleSystem } from './CastleSystem';
import { ProbabilityDrop } from './ProbabilityDrop';
import { ScrollMapMan } from './ScrollMapMan';
import { type Amount, showRates } from './showRates';

interface Cell {
  node: Node;
  quality: Node;
  item: Node;
}

/** What the stage brings in, what the next one will, and what may drop there. */
export class StageOutputPreviewView extends Screen {
  vit!: Amount;
  exp!: Amount;
  gold!: Amount;
  /** The tabs; the one that is shown looks pressed. */
  cur!: Sprite;
  next!: Sprite;
  /** What may drop on either. */
  current!: ListView;
  following!: ListView;
  /** One thing that may drop. */
  template!: Cell;

  override start() {
    for (const [index, list] of [this.current, this.following].entries()) {
      for (const id of ProbabilityDrop[index]?.all ?? []) list.pushBackCustomItem(this.makeCell(id));
    }
    this.refreshInfo(false);
  }

  private makeCell(id: number) {
    const { node, quality, item: icon } = copyOf(this.template);
    node.active = true;
    node.tag = id;
    showItem({ quality, icon }, { id });
    return node;
  }

  private refreshInfo(next: boolean) {
    const { current, following, cur, next: tab } = this;
    if (current.node.active === next) [cur.frame, tab.frame] = [tab.frame, cur.frame];
    current.node.active = !next;
    following.node.active = next;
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
  override close() {
    ViewMan.share().popView(this.node);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    StageOutputPreviewView: undefined;
  }
}
