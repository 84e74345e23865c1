import type { Label } from '../../engine';
import { AudioSystem } from '../device/AudioSystem';
import { get } from '../texts/LocalizeService';
import { Popup } from '../views/Screen';
import { ViewMan } from '../views/ViewMan';

/** Both are text keys. */
interface HelpData {
  title: string;
  text: string;
}

/** Explains a screen: a title and a text to scroll through. */
export class HelpView extends Popup<HelpData> {
  title!: Label;
  label!: Label;

  override onLoad() {
    this.title.text = get(this.data.title);
    this.label.text = get(this.data.text);
  }

  override close() {
    if (ViewMan.share().popView(this.node)) AudioSystem.share().play('click');
  }
}

declare module '../views/ViewMan' {
  interface Views {
    HelpView: HelpData;
  }
}
