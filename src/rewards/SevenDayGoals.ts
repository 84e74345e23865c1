import { ClickTime } from '../core/tables/Enum';
import { format, get } from '../core/texts/LocalizeService';
import { TapPace } from '../core/views/TapPace';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import type { Gift, GiftRow } from '../core/widgets/GiftRow';
import type { ListView } from '../core/widgets/ListView';
import { Component, type Label, type Node, type Toggle, type TouchEvent } from '../engine';
import { Claims, showReceived } from '../net/Claims';
import { TaskType } from '../tasks/TaskType';
import { goTo } from '../tasks/ways';
import { NewServerSystem } from './NewServerSystem';
import { goalsOf } from './rules';
import { SevenDays, type SevenDaysRow } from './SevenDays';

/** Where some goals lead in place of their usual screen: to adventures for experience, and straight into a raid. */
const PLACES: Readonly<Record<number, PlainView>> = {
  [TaskType.Level]: 'AdventureView',
  [TaskType.Raid]: 'SlingshotFightView',
};

/** The goals of one of the seven days. Only those of today can be worked on. */
export class SevenDayGoals extends Component {
  now!: Label;
  tab!: { node: Node; red: Node }[];
  tasks!: ListView;
  task!: GiftRow;

  private readonly claims = new Claims();
  private mTaskType = 0;
  private today = 0;
  private readonly pace = new TapPace(ClickTime.HappySevenDaysView);

  private get service() {
    return NewServerSystem.share();
  }

  /** Progress, a claim, or a new day, which brings its own goals. */
  showNews() {
    const today = this.service.getDay();
    const isOver = today > this.tab.length;
    this.now.text = isOver ? '' : format('TID_SEVEN_NOW', today);
    for (const [index, { red }] of this.tab.entries()) red.active = index + 1 === today && this.service.checkValues();
    if (today !== this.today) {
      this.today = today;
      this.showToday();
    }
    this.tasks.refill();
  }
  /** Also when the player comes back from the boards. */
  override onEnable() {
    if (this.today) this.showToday();
  }
  /** After the end the last day stays. */
  private showToday() {
    const day = Math.min(this.today, this.tab.length);
    this.tab[day - 1]?.node.getComponent<Toggle>('Toggle')?.click();
    this.show(day);
  }

  onToggleChange({ node }: Toggle) {
    this.show(node.tag + 1);
  }

  private show(day: number) {
    if (day === this.mTaskType) return;
    this.mTaskType = day;
    this.tasks.show(goalsOf(day), this.task, (cell, row) => cell.show(this.look(row)));
  }

  private look(row: SevenDaysRow): Gift {
    const { id, day, ftype, schedule, items } = row;
    const gift = { id, title: format(`TID_MAIN_${ftype}`, schedule), items };
    if (day !== this.today)
      return { ...gift, state: 'shut', words: get(day > this.today ? 'ACT_COL_FESDAT_NO' : 'ACT_COL_FESDAT_GONE') };
    const { sc = 0, st = 0 } = this.service.getSerData(ftype) ?? {};
    const state = st ? 'claimed' : sc >= schedule ? 'reached' : 'open';
    return { ...gift, state, words: get('TID_NOT_FINISHED'), reached: sc, target: schedule };
  }

  /** Claims the reward, or leads to where the goal is reached. */
  onBtnGet({ currentTarget: { tag } }: TouchEvent) {
    if (!this.pace.allows()) return;
    const row = SevenDays[tag - 1]!;
    // Room for the rewards is not checked: some are stamina, and a player who is full of it would miss the day.
    if (this.service.isClaimable(row)) this.claims.ask([], () => this.service.getServerReward(row, showReceived));
    else goTo(row.ftype, () => ViewMan.share().popViewByName('HappySevenDaysView'), PLACES[row.ftype]);
  }
}
