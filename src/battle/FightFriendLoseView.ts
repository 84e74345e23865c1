import { seekNode } from '../core/zorv';
import { DuelResultView } from './DuelResultView';
import type { FightResultData } from './FightViewListener';

/** The player has lost a duel: what could help. */
export class FightFriendLoseView extends DuelResultView {
  override start() {
    this.show('TID_ARREST_FAIL', 'stun', 'idle');
    this.goOnByTap();
    this.showWaysOn(seekNode('r.list', this.root)!, seekNode('r.templete', this.root)!);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightFriendLoseView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightFriendLoseView: FightFriendLoseView;
  }
}
