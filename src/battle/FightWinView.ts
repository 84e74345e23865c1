import { zorvPlatform } from '../core/app/zorvPlatform';
import { isLed } from '../core/room';
import { amountOf } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { bindTouchEvent, seekNode, setActive, setText } from '../core/zorv';
import { celebrateLevel } from '../guide/celebrateLevel';
import { Stages } from '../stage/Stages';
import { FightSystem } from './FightSystem';
import type { FightResultData } from './FightViewListener';
import { ResultView } from './ResultView';

/** What is shared after a win over a stage. */
const SHARE = 6;

/** The server's answer to a won stage, as far as it is shown. */
interface Rewards {
  gd?: number;
  su?: { lv?: number };
}

/** A stage is won: what it brings. */
export class FightWinView extends ResultView {
  override start() {
    const { root } = this;
    const { char, rewards } = this.data;
    const { gd = 0, su } = (rewards ?? {}) as Rewards;
    const row = Stages[(su?.lv ?? 0) - 1];
    bindTouchEvent(root, 'l.quit', () => this.onQuitClick());
    bindTouchEvent(root, 'l.share', () => this.share());
    setActive(root, 'l.share', zorvPlatform.isSupportShare() && !isLed());
    this.showHero('spine1', char, 'win');
    this.showMonster('spine2', row?.easy.at(-1), 'stun');
    setActive(root, 'gd', gd > 0);
    setText(root, 'gd.gd', `+${gd}`);
    const { items } = this;
    setActive(root, 'r', items.length > 0);
    this.showRewards(seekNode('r.list', root)!, seekNode('r.templete', root)!, items);
    celebrateLevel(amountOf(items, ItemId.Experience));
  }

  private share() {
    zorvPlatform.shareById(SHARE, null, true);
    FightSystem.share().killFight();
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
  }

  /** What the stage gives, as the table has it. */
  private get items() {
    const { su } = (this.data.rewards ?? {}) as Rewards;
    return Stages[(su?.lv ?? 0) - 1]?.items ?? [];
  }

  protected quit() {
    const from = this.node.toWorld();
    FightSystem.share().killFight(true);
    const views = ViewMan.share();
    views.popView(this.node);
    views.responseEvent({ type: game.evts.STAGE_FIGHT_WIN });
    views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
    views.responseEvent({ type: game.evts.GAINED, data: { items: this.items, from } });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightWinView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightWinView: FightWinView;
  }
}
