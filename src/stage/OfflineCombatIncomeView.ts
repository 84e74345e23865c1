import { type GameEvent, game } from '../core/game';
import type { ListView } from '../core/ListView';
import { format, get } from '../core/LocalizeService';
import { NumberRolling } from '../core/NumberRolling';
import { showItem } from '../core/showItem';
import { getDHMS } from '../core/TimeFormat';
import { type ViewComponent, ViewMan } from '../core/ViewMan';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import { ScrollMapMan } from './ScrollMapMan';
import { Stages } from './Stages';
import { isFree } from './tutorial';

const GOLD = 1;
const VIT = 5;
const EXP = 9;
const LAST_LEVEL = 100;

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
  private amountOf(wanted: number) {
    return this.reward.find(({ id }) => id === wanted)?.nm ?? 0;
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
      number.start(this.amountOf({ gold: GOLD, vit: VIT, exp: EXP }[name]), 0);
      return number;
    });
  }

  private initListView() {
    const { listView, template, nothing } = this;
    if (!listView || !template) return;
    listView.setItemModel(template);
    const found = this.reward.filter(({ id }) => ![GOLD, VIT, EXP].includes(id));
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

  /** When the experience has gone over the end of a level, the new level is shown next. */
  onQuitClick() {
    const views = ViewMan.share();
    if (!views.popView(this.node)) return;
    const user = UserSystem.share().hostUser();
    const current = user?.contentBy(game.User_base.castle_level) ?? LAST_LEVEL;
    const risen = current < LAST_LEVEL && user!.contentBy(game.User_base.castle_damage) < this.amountOf(EXP);
    if (risen && isFree()) views.pushView('UpgradeView', { pre: current - 1, current });
  }
}

function write(label: Label | null, text: string) {
  if (label) label.text = text;
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    OfflineCombatIncomeView: OfflineCombatIncomeView;
  }
}
