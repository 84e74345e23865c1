import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { bindTouchEvent } from '../core/zorv';
import { Component } from '../engine';
import { FightSystem } from './FightSystem';

/** The fight waits: the player goes on, or gives it up. */
export class FightPauseView extends Component {
  override start() {
    const views = ViewMan.share();
    bindTouchEvent(this.node, 'back.continue', () => {
      views.popView(this.node);
      FightSystem.share().activeFight()?.resume();
    });
    bindTouchEvent(this.node, 'back.exit', () => {
      views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
      FightSystem.share().killFight();
      views.popView(this.node);
    });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightPauseView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightPauseView: FightPauseView;
  }
}
