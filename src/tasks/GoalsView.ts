import { follow } from '../core/changes';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { Node, TouchEvent } from '../engine';
import { Claims, type Paid, showReceived } from '../net/Claims';
import type { Call } from '../net/operation';
import type { TaskRecord } from '../net/operations/tasks';
import type { Goal } from './DailyTask';
import { DailyTaskSystem } from './DailyTaskSystem';
import { TaskState } from './rules';
import type { TaskRow } from './TaskRow';
import { goTo } from './ways';

/** The base of screens with a few goals in rows, each with its reward and a button that leads to it. */
export abstract class GoalsView extends Screen {
  rows!: Node;
  row!: TaskRow[];
  /** Shown in place of the rows when there are no goals. */
  empty!: Node;

  protected readonly claims = new Claims();

  protected abstract records(): readonly TaskRecord[];
  protected abstract goals(): readonly Goal[];
  protected abstract claim(tid: number, paid: Paid): Call;

  override onLoad() {
    follow(this, [DailyTaskSystem], () => this.updateUI());
  }

  protected updateUI() {
    const records = this.records();
    this.empty.active = !records.length;
    this.rows.active = !this.empty.active;
    for (const [index, row] of this.row.entries()) {
      const record = records[index];
      const goal = record && this.goalBy(record.tid);
      row.node.active = !!goal;
      if (!goal) continue;
      if (row.shown && row.shown !== goal.id) row.growIn(index);
      row.showGoal(goal, record);
    }
  }

  private goalBy(tid: number) {
    return this.goals().find(({ id }) => id === tid);
  }

  functionGo({ currentTarget: { tag } }: TouchEvent) {
    const goal = this.goalBy(tag);
    const record = this.records().find(({ tid }) => tid === tag);
    if (!goal || !record) return;
    if (record.st === TaskState.Open) return goTo(goal.ftype, () => ViewMan.share().popView(this.node));
    this.claims.ask(goal.items, () => this.claim(tag, showReceived));
  }
}
