import { amountOf } from '../core/tables/ItemAmount';
import { INCOME, ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { getDHMS } from '../core/texts/TimeFormat';
import { type GameEvent, game } from '../core/views/game';
import { type ViewComponent, ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { showItem } from '../core/widgets/showItem';
import { write } from '../core/zorv';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { celebrateLevel } from '../guide/celebrateLevel';
import { CastleSystem } from './CastleSystem';
import { ScrollMapMan } from './ScrollMapMan';
import { Stages } from './Stages';

/** Counts out what has come in while the player was away, or in a quick battle. */
export class OfflineCombatIncomeView extends Component implements ViewComponent<string> {
  /** One item that was found. */
  template: Node | null = null;
  listView: ListView | null = null;
  /** Shown in place of the list when nothing was found. */
  nothing: Node | null = null;
  time: Label | null = null;
  castleName: Label | null = null;
  gold: Label | null = null;
  vit: Label | null = null;
  exp: Label | null = null;
  title: Label | null = null;
  timeLabel: Label | null = null;

  /** The title's key; without one the player was away. */
  private mLabel: string | undefined;
  private rolling: NumberRolling[] = [];

  setViewPreData(label: string) {
    this.mLabel = label;
  }

  private get reward() {
    return ScrollMapMan.share().offlineReward ?? [];
  }

  override start() {
    const passed = CastleSystem.share().passStageId();
    const { mLabel } = this;
    write(this.title, get(mLabel ?? 'TID_OFFLINE_1'));
    write(this.timeLabel, get(mLabel ? 'TID_FIGHT_TIME' : 'TID_OFFLINE_2'));
    write(this.time, format('TID_OFFLINE_6', ...getDHMS(Math.floor(ScrollMapMan.share().offlineTime))));
    write(this.castleName, get(`TID_STAGE_NAME_${Math.min(passed + 1, Stages.length)}`));
    this.initListView();
    this.rolling = (['gold', 'vit', 'exp'] as const).map((name) => {
      const number = new NumberRolling(this[name]?.node ?? null);
      number.start(amountOf(this.reward, { gold: ItemId.Gold, vit: ItemId.Stamina, exp: ItemId.Experience }[name]), 0);
      return number;
    });
  }

  private initListView() {
    const { listView, template, nothing } = this;
    if (!listView || !template) return;
    listView.setItemModel(template);
    const found = this.reward.filter(({ id }) => !INCOME.includes(id));
    for (const item of found) {
      const cell = listView.pushBackDefaultItem();
      if (!cell) continue;
      cell.active = true;
      cell.tag = item.id;
      showItem(cell, item);
    }
    if (nothing) nothing.active = !found.length;
  }

  override update(dt: number) {
    for (const number of this.rolling) number.update(dt);
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.STEP_GUIDE_CLOSE_VIEW) this.onQuitClick();
  }

  onItemClick({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(currentTarget.tag, currentTarget);
  }

  onQuitClick() {
    if (ViewMan.share().popView(this.node)) celebrateLevel(amountOf(this.reward, ItemId.Experience));
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    OfflineCombatIncomeView: OfflineCombatIncomeView;
  }
}
