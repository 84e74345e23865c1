import { zorvPlatform } from '../core/app/zorvPlatform';
import { bindTouchEvent, setActive } from '../core/zorv';
import { DuelResultView } from './DuelResultView';
import { FightSystem } from './FightSystem';
import type { FightResultData } from './FightViewListener';

/** What is shared after a won duel. */
const SHARE = 7;

/** The player has won a duel. */
export class FightFriendWinView extends DuelResultView {
  override start() {
    this.show('TID_ARREST_SUCCESS', 'win', 'stun');
    bindTouchEvent(this.root, 'l.quit', () => this.onQuitClick());
    bindTouchEvent(this.root, 'l.share', () => {
      zorvPlatform.shareById(SHARE, null, true);
      FightSystem.share().killFight(true);
    });
    setActive(this.root, 'l.share', zorvPlatform.isSupportShare());
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightFriendWinView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightFriendWinView: FightFriendWinView;
  }
}
