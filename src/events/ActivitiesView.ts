import { follow } from '../core/changes';
import { get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { Screen } from '../core/views/Screen';
import { Strip } from '../core/widgets/Strip';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { Network } from '../net/Network';
import type { ActivityRecord } from '../net/operations/events';
import { User } from '../net/User';
import type { ActivityPage } from './ActivityPage';
import { ActivitySystem } from './ActivitySystem';
import { getShowId } from './rules';

/** An activity in the strip. */
export class ActivityIcon extends Component {
  picture!: Node;
  name!: Label;
  select!: Node;
  red!: Node;

  show({ id }: ActivityRecord, title: string, chosen: boolean) {
    this.node.tag = id;
    this.name.text = title;
    this.select.active = chosen;
    this.red.active = ActivitySystem.share().checkValue(id) > 0;
    loadSpriteFrameAtlas('texture/activity', `activity${getShowId(id)}`, awaitPicture(this.picture));
  }
}

export class ActivityStrip extends Strip {
  icon!: ActivityIcon;
}

/** All activities that run, and what is to be had at the chosen one. */
export abstract class ActivitiesView extends Screen<number | undefined> {
  have!: Node;
  top!: ActivityStrip;
  tip!: Label;
  leftTime!: Label;
  empty!: Node;

  private shown: readonly ActivityRecord[] = [];
  /** The id of the chosen one. */
  private selected = 0;
  private page: ActivityPage | null = null;

  protected abstract records(): readonly ActivityRecord[];
  protected abstract pageOf(kind: number): ActivityPage;
  protected abstract titleOf(id: number): string;
  protected tipOf(_kind: number) {
    return '';
  }

  override onLoad() {
    this.selected = this.data ?? 0;
    follow(this, [ActivitySystem, User], () => this.redraw());
    ActivitySystem.share().getActInfo();
    this.schedule(() => this.countDown(), 1, Number.POSITIVE_INFINITY, 0);
  }

  private get record() {
    return this.shown.find(({ id }) => id === this.selected);
  }

  private redraw() {
    const before = this.shown;
    this.shown = this.records();
    this.have.active = this.shown.length > 0;
    this.empty.active = !this.have.active && ActivitySystem.share().isKnown;
    const [first] = this.shown;
    if (first && !this.record) this.selected = first.id;
    if (before.map(({ id }) => id).join() === this.shown.map(({ id }) => id).join()) this.top.scrollview.refill();
    else this.fillStrip();
    this.showPage();
  }

  private fillStrip() {
    this.top.scrollview.show(this.shown, this.top.icon, (cell, _, index) => {
      const record = this.shown[index]!;
      cell.show(record, this.titleOf(record.id), record.id === this.selected);
    });
    this.showChosen();
  }
  private showChosen(seconds?: number) {
    this.top.reveal(
      this.shown.findIndex(({ id }) => id === this.selected),
      seconds,
    );
  }

  private showPage() {
    const { record } = this;
    if (!record) return;
    const kind = getShowId(record.id);
    const page = this.pageOf(kind);
    if (this.page && this.page !== page) this.page.node.active = false;
    this.page = page;
    page.node.active = true;
    this.tip.text = this.tipOf(kind);
    page.show(record);
    this.showTime(record);
  }

  private showTime({ ever, ed }: ActivityRecord) {
    const left = ed - Network.time();
    const words = left > 0 ? get('TID_FIRST_FLUSH_TIME') + downFormat(left) : get('TID_PRE_ACTIVITY_OVER');
    this.leftTime.text = ever ? '' : words;
  }

  private countDown() {
    const { record } = this;
    if (!record) return;
    this.showTime(record);
    this.page?.draw();
  }

  choose({ currentTarget: { tag } }: TouchEvent) {
    if (tag === this.selected) return;
    this.selected = tag;
    this.redraw();
    this.showChosen(0.2);
    // What was spent on the last page may count on this one.
    ActivitySystem.share().getActInfo();
  }
}
