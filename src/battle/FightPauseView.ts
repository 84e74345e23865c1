import { ViewMan } from '../core/views/ViewMan';
import { Component } from '../engine';
import { FightSystem } from './FightSystem';

/** The screen of a paused fight. The player can go on or give up. */
export class FightPauseView extends Component {
  onContinueClick() {
    ViewMan.share().popView(this.node);
    FightSystem.share().activeFight()?.resume();
  }

  onExitClick() {
    FightSystem.share().giveUp();
    ViewMan.share().popView(this.node);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightPauseView: undefined;
  }
}
