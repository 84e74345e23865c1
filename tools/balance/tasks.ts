import type { MainTaskRecord } from '../../src/net/operations/tasks';
import type { MainTaskRow } from '../../src/tasks/MainTask';
import { taskAt } from '../../src/tasks/rules';
import type { Adventurer } from './Adventurer';

/** A main task that is behind the player, and for how long it had stood before him, in milliseconds. */
export interface DoneTask {
  task: MainTaskRow;
  stood: number;
}

/** Claims main tasks as soon as they are done, and remembers how long each took. */
export class TaskBook {
  readonly done: DoneTask[] = [];
  private since = 0;

  constructor(private readonly adventurer: Adventurer) {
    this.since = adventurer.now;
  }

  /** How long the present one has stood. */
  get stands() {
    return this.adventurer.now - this.since;
  }

  claimAll() {
    const { adventurer } = this;
    for (let is = this.present(); is; is = this.present()) {
      const { ftp, idx } = is;
      if (!adventurer.ask('main_task_claim', { ftp, idx })) return;
      this.done.push({ task: taskAt(ftp, idx)!, stood: this.stands });
      this.since = adventurer.now;
    }
    // While there is none, nothing stands.
    this.since = adventurer.now;
  }

  private present() {
    return this.adventurer.ask<{ is: MainTaskRecord }>('main_task_info')?.is;
  }
}
