import { Component } from '../../engine';
import { AudioSystem } from '../device/AudioSystem';
import { get } from '../texts/LocalizeService';
import { type GameEvent, game } from '../views/game';
import { type ViewComponent, ViewMan } from '../views/ViewMan';
import { setText } from '../zorv';

/** Both are text keys. */
interface HelpData {
  title: string;
  text: string;
}

/** Explains a screen: a title and a text to scroll through. */
export class HelpView extends Component implements ViewComponent<HelpData> {
  private data: HelpData = { title: '', text: '' };

  setViewPreData(data: HelpData) {
    this.data = data;
  }

  override onLoad() {
    setText(this.node, 'back.root.title', get(this.data.title));
    setText(this.node, 'back.root.scrollView.content.label', get(this.data.text));
  }

  /** The tutorial wants the screen for itself. */
  responseEvent({ type }: GameEvent) {
    if (type === game.evts.STEP_GUIDE_CLOSE_VIEW) this.close();
  }

  close() {
    if (ViewMan.share().popView(this.node)) AudioSystem.share().play('click');
  }
}

declare module '../views/ViewMan' {
  interface Views {
    HelpView: HelpData;
  }
}
declare module '../../engine/prefab' {
  interface ComponentTypes {
    HelpView: HelpView;
  }
}
