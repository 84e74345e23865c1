import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import type { Sprite } from '../engine';
import { CastleSystem } from './CastleSystem';
import { ProbabilityDrop } from './ProbabilityDrop';
import { ScrollMapMan } from './ScrollMapMan';
import { type Amount, showRates } from './showRates';

/** The income and the possible drops of this stage and of the next one. */
export class StageOutputPreviewView extends Screen {
  vit!: Amount;
  exp!: Amount;
  gold!: Amount;
  /** The tabs; the one that is shown looks pressed. */
  cur!: Sprite;
  next!: Sprite;
  /** The possible drops of both. */
  current!: ListView;
  following!: ListView;
  /** A possible drop. */
  template!: RewardSlot;

  override start() {
    for (const [index, list] of [this.current, this.following].entries()) {
      const drops = (ProbabilityDrop[index]?.all ?? []).map((id) => ({ id }));
      showRewards(this.template, drops, (node) => list.pushBackCustomItem(node));
    }
    this.refreshInfo(false);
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
  override close() {
    ViewMan.share().popView(this.node);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    StageOutputPreviewView: undefined;
  }
}
