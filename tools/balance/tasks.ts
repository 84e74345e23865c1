import type { MainTaskRecord } from '../../src/net/operations/tasks';
import { chainOf, type MainTaskRow } from '../../src/tasks/MainTask';
import { taskAt } from '../../src/tasks/rules';
import type { Adventurer } from './Adventurer';

/** A main task that is behind the player, and for how long it had stood before him, in milliseconds. */
interface DoneTask {
  task: MainTaskRow;
  stood: number;
}

/** Claims main tasks as soon as they are done, and remembers how long each took. */
export class TaskBook {
  readonly done: DoneTask[] = [];
  private task: MainTaskRow | undefined;
  private since = 0;

  constructor(private readonly adventurer: Adventurer) {
    this.since = adventurer.now;
  }

  /** How long the present one has stood. */
  get stands() {
    return this.adventurer.now - this.since;
  }

  claimAll() {
    for (let task = this.look(); task; task = this.look()) {
      const { ftype } = task;
      if (!this.adventurer.ask('main_task_claim', { ftp: ftype, idx: chainOf(ftype).indexOf(task) })) return;
      this.done.push({ task, stood: this.stands });
    }
  }

  /** The present one may be another than at the last look. */
  private look() {
    const { is } = this.adventurer.ask<{ is: MainTaskRecord }>('main_task_info') ?? {};
    const task = is && taskAt(is.ftp, is.idx);
    if (task !== this.task || !task) this.since = this.adventurer.now;
    this.task = task;
    return task;
  }
}
