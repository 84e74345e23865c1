import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import type { Node } from '../engine';
import { FightSystem } from './FightSystem';
import type { FightResultData } from './FightViewListener';
import { ResultView, type WayButton } from './ResultView';

/** The result screen of a lost fight against monsters, with ways to grow stronger. */
export class FightLoseView extends ResultView {
  list!: Node;
  templete!: WayButton;

  override start() {
    const { char, enemy } = this.data;
    this.goOnByTap();
    this.showHero(this.spine1, char, 'stun');
    this.showMonster(this.spine2, enemy?.propertyByName('id'), 'idle');
    this.showWaysOn(this.list, this.templete);
  }

  protected quit(view?: PlainView) {
    FightSystem.share().killFight(true, view);
    ViewMan.share().popView(this.node);
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_COMPLETE, data: { arrived: true } });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightLoseView: FightResultData;
  }
}
