import type { Paid } from '../net/Claims';
import { DailyTask } from './DailyTask';
import { DailyTaskSystem } from './DailyTaskSystem';
import { GoalsView } from './GoalsView';

/** The screen of the five daily tasks. */
export class DailyTaskView extends GoalsView {
  override start() {
    DailyTaskSystem.share().loadTasks();
  }

  protected records() {
    return DailyTaskSystem.share().tasks;
  }
  protected goals() {
    return DailyTask;
  }
  protected claim(tid: number, paid: Paid) {
    return DailyTaskSystem.share().claimTask(tid, paid);
  }
}
