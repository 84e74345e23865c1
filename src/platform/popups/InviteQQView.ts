import { Popup } from '../../core/views/Screen';
import { copyToClipboard } from '../../core/zorv';
import type { RichText } from '../../engine';

/** Invites to the players' group, where the platform allows no payments. */
export class InviteQQView extends Popup<{ qq: string; text: string }> {
  2!: RichText;

  override onLoad() {
    this[2].text = this.data.text;
  }

  copy() {
    copyToClipboard(this.data.qq);
  }
}
