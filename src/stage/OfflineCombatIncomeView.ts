import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { INCOME, ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { getDHMS } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import type { Label, Node } from '../engine';
import { celebrateLevel } from '../locks/celebrateLevel';
import { CastleSystem } from './CastleSystem';
import { ScrollMapMan } from './ScrollMapMan';
import { Stages } from './Stages';

/** Shows the income of an absence or of a quick battle. */
export class OfflineCombatIncomeView extends Popup<string | undefined> {
  readonly isMoment = true;
  title!: Label;
  duration!: { name: Label; value: Label };
  place!: { value: Label };
  gold!: { number: Label };
  vit!: { number: Label };
  exp!: { number: Label };
  /** The heading above the items. */
  found!: Node;
  items!: ListView;
  /** One item that was found. */
  template!: RewardSlot;

  private rolling: NumberRolling[] = [];

  private reward: readonly ItemAmount[] = [];

  override start() {
    const road = ScrollMapMan.share();
    this.reward = road.offlineReward ?? [];
    road.isTold = true;
    const passed = CastleSystem.share().passStageId();
    /** The title's key; without one the player was away. */
    const title = this.data;
    this.title.text = get(title ?? 'TID_OFFLINE_1');
    this.duration.name.text = get(title ? 'TID_FIGHT_TIME' : 'TID_OFFLINE_2');
    this.duration.value.text = format('TID_OFFLINE_6', ...getDHMS(Math.floor(road.offlineTime)));
    this.place.value.text = get(`TID_STAGE_NAME_${Math.min(passed + 1, Stages.length)}`);
    this.initListView();
    this.rolling = (['gold', 'vit', 'exp'] as const).map((name) => {
      const number = new NumberRolling(this[name].number.node);
      number.start(amountOf(this.reward, { gold: ItemId.Gold, vit: ItemId.Stamina, exp: ItemId.Experience }[name]), 0);
      return number;
    });
  }

  private initListView() {
    const found = this.reward.filter(({ id }) => !INCOME.includes(id));
    this.found.active = found.length > 0;
    showRewards(this.template, found, (node) => this.items.pushBackCustomItem(node));
  }

  override update(dt: number) {
    for (const number of this.rolling) number.update(dt);
  }

  override close() {
    const views = ViewMan.share();
    if (!views.popView(this.node)) return;
    const from = this.exp.number.node.toWorld();
    views.responseEvent({ type: game.evts.GAINED, data: { items: this.reward, from } });
    celebrateLevel(amountOf(this.reward, ItemId.Experience));
    // What another absence has brought meanwhile waits until this has closed.
    if (ScrollMapMan.share().wasAway()) views.pushView('OfflineCombatIncomeView');
  }
}
