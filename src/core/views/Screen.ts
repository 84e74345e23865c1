import { Component } from '../../engine';
import { AudioSystem } from '../device/AudioSystem';
import { type GameEvent, game } from './game';
import type { ViewComponent } from './ViewComponent';
import { ViewMan } from './ViewMan';

/** The component of a screen, with the data that the screen is opened with. */
export abstract class Screen<Data = undefined> extends Component implements ViewComponent<Data> {
  protected data!: Data;

  setViewPreData(data: Data) {
    this.data = data;
  }

  /** Closes the screen, with its sound. */
  close() {
    if (ViewMan.share().popView(this.node)) AudioSystem.share().play('close_view');
  }
}

/** A screen that closes itself when the tutorial wants the player to see what is behind it. */
export abstract class Popup<Data = undefined> extends Screen<Data> {
  responseEvent({ type }: GameEvent) {
    if (type === game.evts.STEP_GUIDE_CLOSE_VIEW) this.close();
  }
}
