import { AudioSystem } from '../core/device/AudioSystem';
import { isLed } from '../core/room';
import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import { loadURLAvatar } from '../core/zorv';
import type { Label, Node } from '../engine';
import type { MailRecord } from '../net/records';
import { MessageSystem } from './MessageSystem';

/** Seconds until it closes by itself. */
const SHOWN = 8;

/** Shows the player an attack on his castle. */
export class AttackedMessageView extends Screen<MailRecord> {
  text!: Label;
  head!: { name: Label; icon: { head: Node } };

  private seconds = 0;

  override start() {
    const { ps, ana, hul, auid } = this.data;
    const [, , shield = 0] = ps;
    const words = MessageSystem.share().contentOfMessage(this.data);
    this.text.text = Number(shield) > 0 ? `${words},${get('TID_TRIGGER_SHIELD')}` : words;
    this.head.name.text = ana;
    const { head } = this.head.icon;
    loadURLAvatar(head, hul, head.width, head.height, auid);
    AudioSystem.share().play('attacked_notice');
  }

  /** It stays open while the player is being led, since his tap may be waited for. */
  override update(dt: number) {
    if (!isLed()) this.seconds += dt;
    if (this.seconds > SHOWN) this.close();
  }
}
