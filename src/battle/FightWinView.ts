import { zorvPlatform } from '../core/app/zorvPlatform';
import { isLed } from '../core/room';
import { amountOf } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import type { Label, Node } from '../engine';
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
  share!: Node;
  gd!: { node: Node; gd: Label };
  /** What it has brought. */
  r!: { node: Node; list: Node; templete: RewardSlot };

  override start() {
    const { r } = this;
    const { char, rewards } = this.data;
    const { gd = 0, su } = (rewards ?? {}) as Rewards;
    const row = Stages[(su?.lv ?? 0) - 1];
    this.share.active = zorvPlatform.isSupportShare() && !isLed();
    this.showHero(this.spine1, char, 'win');
    this.showMonster(this.spine2, row?.easy.at(-1), 'stun');
    this.gd.node.active = gd > 0;
    this.gd.gd.text = `+${gd}`;
    const { items } = this;
    r.node.active = items.length > 0;
    showRewards(r.templete, items, (node) => r.list.addChild(node));
    celebrateLevel(amountOf(items, ItemId.Experience));
  }

  onShareClick() {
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
