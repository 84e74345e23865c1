import type { Node } from '../engine';
import { DuelResultView } from './DuelResultView';
import type { FightResultData } from './FightViewListener';
import type { WayButton } from './ResultView';

/** The result screen of a lost duel, with ways to grow stronger. */
export class FightFriendLoseView extends DuelResultView {
  /** The ways to grow stronger, below the reward. */
  r!: Node;
  list!: Node;
  templete!: WayButton;

  override start() {
    this.show('TID_ARREST_FAIL', 'stun', 'idle');
    if (!this.reward.node.active) this.r.y += this.reward.node.height / 2;
    this.goOnByTap();
    this.showWaysOn(this.list, this.templete);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightFriendLoseView: FightResultData;
  }
}
