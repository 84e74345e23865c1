import { AudioSystem } from '../core/AudioSystem';
import { format } from '../core/LocalizeService';
import { type ViewComponent, ViewMan, type Views } from '../core/ViewMan';
import { Component, type Label } from '../engine';

const MINUTE = 60_000;

/** Tells the player that maintenance is about to begin. */
export class ServerPauseView extends Component implements ViewComponent<Views['ServerPauseView']> {
  text!: Label;
  private minutes = 0;

  setViewPreData({ ms }: Views['ServerPauseView']) {
    this.minutes = Math.floor(ms / MINUTE);
  }

  override onLoad() {
    this.text.text = format('TID_SERVER_PAUSE', this.minutes);
  }

  sure() {
    if (ViewMan.share().popView(this.node)) AudioSystem.share().play('close_view');
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    ServerPauseView: ServerPauseView;
  }
}
