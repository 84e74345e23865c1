import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { FightSystem } from './FightSystem';
import type { FightResultData } from './FightViewListener';
import { ResultView } from './ResultView';

/** The monsters were stronger, or the time was too short: what could help. */
export class FightLoseView extends ResultView {
  override start() {
    const { root } = this;
    const { char, enemy } = this.data;
    this.goOnByTap();
    this.showHero('spine1', char, 'stun');
    this.showMonster('spine2', enemy?.propertyByName('id'), 'idle');
    this.showWaysOn(seekNode('list', root)!, seekNode('templete', root)!);
  }

  protected quit(view?: string) {
    FightSystem.share().killFight(true, view);
    ViewMan.share().popView(this.node);
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightLoseView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightLoseView: FightLoseView;
  }
}
