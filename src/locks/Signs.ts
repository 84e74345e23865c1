import { follow } from '../core/changes';
import { game } from '../core/views/game';
import { Component, type TouchEvent } from '../engine';
import { Badge } from './Badge';
import { LockSystem } from './LockSystem';

/** Keeps the locks and red dots of its node up to date, after every change and as time passes. */
export class Signs extends Component {
  /** Shows the text of a locked button when it is tapped. */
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
