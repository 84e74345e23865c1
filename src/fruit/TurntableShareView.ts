import { zorvPlatform } from '../core/app/zorvPlatform';
import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import type { Label, Node } from '../engine';
import { Shared } from './offerShare';

/** Offers to share luck at the fruit machine, or a new level. */
export class TurntableShareView extends Screen<number> {
  num!: Node;
  text!: Label;
  words!: Label;

  override onLoad() {
    const isLevel = this.data === Shared.Level;
    this.num.active = !isLevel;
    this.text.text = get(isLevel ? 'TID_CASTLE_UPGRADED_SHARE_TEXT' : 'TID_TURNTABLE_SHARE_TEXT_1');
    this.words.text = get(`TID_SHARE_${this.data}`);
  }

  share() {
    zorvPlatform.shareById(this.data, null, true);
    this.close();
  }
}
