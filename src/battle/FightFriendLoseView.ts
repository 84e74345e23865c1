import type { Label, Node } from '../engine';
import { DuelResultView } from './DuelResultView';
import type { FightResultData } from './FightViewListener';
import type { WayButton } from './ResultView';

/** The player has lost a duel: what could help. */
export class FightFriendLoseView extends DuelResultView {
  list!: Node;
  templete!: WayButton;
  clicktext!: Label;

  override start() {
    this.show('TID_ARREST_FAIL', 'stun', 'idle');
    this.goOnByTap(this.clicktext);
    this.showWaysOn(this.list, this.templete);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightFriendLoseView: FightResultData;
  }
}
