import { get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { type GameEvent, game } from '../core/views/game';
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
    this.notifyClock();
    this.schedule(() => this.notifyClock(), 1, Number.POSITIVE_INFINITY);
  }
  override start() {
    this.goal.showNews();
    NewServerSystem.share().getServernfo();
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.REWARDS_DIRTY) this.goal.showNews();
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

declare module '../engine/prefab' {
  interface ComponentTypes {
    HappySevenDaysView: HappySevenDaysView;
  }
}
