import { zorvPlatform } from '../core/app/zorvPlatform';
import { isNewcomer } from '../core/room';
import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import type { Label, Node } from '../engine';
import { celebrateLevel } from '../guide/celebrateLevel';
import { FightSystem } from './FightSystem';
import { ResultView } from './ResultView';

/** What is shared after a win over monsters. */
const SHARE = 6;

/** What the monsters were fought for, as the tables have it. */
interface Prize {
  easy: readonly number[];
  items: readonly ItemAmount[];
}

/** Monsters are beaten: what it brings. */
export abstract class WinView extends ResultView {
  share!: Node;
  gd!: { node: Node; gd: Label };
  /** What it has brought. */
  r!: { node: Node; list: Node; templete: RewardSlot };

  protected abstract prize(): Prize | null | undefined;

  override start() {
    const { r } = this;
    const { char, rewards } = this.data;
    const { gd = 0 } = (rewards ?? {}) as { gd?: number };
    const { easy = [], items = [] } = this.prize() ?? {};
    this.share.active = zorvPlatform.isSupportShare() && !isNewcomer();
    this.showHero(this.spine1, char, 'win');
    this.showMonster(this.spine2, easy.at(-1), 'stun');
    this.gd.node.active = gd > 0;
    this.gd.gd.text = `+${gd}`;
    r.node.active = items.length > 0;
    showRewards(
      r.templete,
      items,
      (node) => r.list.addChild(node),
      (nm) => `X${nm}`,
    );
    celebrateLevel(amountOf(items, ItemId.Experience));
  }

  onShareClick() {
    zorvPlatform.shareById(SHARE, null, true);
    FightSystem.share().killFight();
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_COMPLETE, data: { arrived: true } });
  }

  protected quit() {
    const from = this.node.toWorld();
    FightSystem.share().killFight(true);
    const views = ViewMan.share();
    views.popView(this.node);
    views.responseEvent({ type: game.evts.STAGE_FIGHT_WIN });
    views.responseEvent(this.homecoming());
    views.responseEvent({ type: game.evts.GAINED, data: { items: this.prize()?.items ?? [], from } });
  }

  /** Tells the home screen that the player is back. */
  protected homecoming(): GameEvent {
    return { type: game.evts.HOME_VIEW_COMPLETE, data: { arrived: true } };
  }
}
