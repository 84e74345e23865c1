import { follow } from '../core/changes';
import { Component } from '../engine';
import { Badge } from './Badge';
import { LockSystem } from './LockSystem';

/** Keeps locks and red dots right on the screen that it is put on, whatever changes and as time goes by. */
export class Signs extends Component {
  override onLoad() {
    follow(this, 'all', () => {
      LockSystem.share().notifyOpenedView(this.node);
      Badge.share().notifyOpenedView(this.node);
    });
  }
}
