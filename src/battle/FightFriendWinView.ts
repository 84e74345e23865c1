import { zorvPlatform } from '../core/app/zorvPlatform';
import type { Node } from '../engine';
import { DuelResultView } from './DuelResultView';
import { FightSystem } from './FightSystem';
import type { FightResultData } from './FightViewListener';

/** What is shared after a won duel. */
const SHARE = 7;

/** The player has won a duel. */
export class FightFriendWinView extends DuelResultView {
  share!: Node;
  /** The ways on. */
  l!: Node;

  override start() {
    this.show('TID_ARREST_SUCCESS', 'win', 'stun');
    this.share.active = zorvPlatform.isSupportShare();
    // Alone on the panel they stand in its middle.
    if (!this.reward.node.active) this.l.y = 0;
  }

  onShareClick() {
    zorvPlatform.shareById(SHARE, null, true);
    FightSystem.share().killFight(true);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightFriendWinView: FightResultData;
  }
}
