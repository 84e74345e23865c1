import { follow } from '../core/changes';
import { game } from '../core/views/game';
import { Component, type TouchEvent } from '../engine';
import { Badge } from './Badge';
import { LockSystem } from './LockSystem';

/** Keeps locks and red dots right on the screen that it is put on, whatever changes and as time goes by. */
export class Signs extends Component {
  /** What a locked button says when it is tapped. */
  explain(_: TouchEvent, text: string) {
    game.toast?.show(text);
  }

  override onLoad() {
    follow(this, 'all', () => {
      LockSystem.share().notifyOpenedView(this.node);
      Badge.share().notifyOpenedView(this.node);
    });
  }
}
