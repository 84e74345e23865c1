import { format } from '../core/texts/LocalizeService';
import { MINUTE } from '../core/time';
import { Screen } from '../core/views/Screen';
import type { Views } from '../core/views/ViewMan';
import type { Label } from '../engine';

/** Tells the player that maintenance is about to begin. */
export class ServerPauseView extends Screen<Views['ServerPauseView']> {
  text!: Label;

  override onLoad() {
    this.text.text = format('TID_SERVER_PAUSE', Math.floor(this.data.ms / MINUTE));
  }
}
