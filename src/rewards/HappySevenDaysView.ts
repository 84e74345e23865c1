import { Clock, follow } from '../core/changes';
import { get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { Screen } from '../core/views/Screen';
import type { Label, Toggle } from '../engine';
import { NewServerSystem } from './NewServerSystem';
import type { SevenDayBoards } from './SevenDayBoards';
import type { SevenDayGoals } from './SevenDayGoals';

/** A newcomer's first seven days: goals for each of them, and boards that bring something when they are over. */
export class HappySevenDaysView extends Screen {
  time!: Label;
  goal!: SevenDayGoals;
  rank!: SevenDayBoards;

  override onLoad() {
    follow(this, [Clock], () => this.notifyClock());
  }
  override start() {
    follow(this, [NewServerSystem], () => this.goal.showNews());
    NewServerSystem.share().getServernfo();
  }

  notifyChoose({ node }: Toggle) {
    this.goal.node.active = node.tag === 0;
    this.rank.node.active = node.tag === 1;
  }

  private notifyClock() {
    const left = NewServerSystem.share().timeLeft();
    this.time.text = left > 0 ? get('TID_SEVEN_LEFT') + downFormat(left) : get('ACT_COL_FESDAT_GONE');
  }
}
