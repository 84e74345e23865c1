import { format } from '../core/texts/LocalizeService';
import { closeView } from '../core/views/closeView';
import type { ViewComponent, Views } from '../core/views/ViewMan';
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
    closeView(this);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    ServerPauseView: ServerPauseView;
  }
}
