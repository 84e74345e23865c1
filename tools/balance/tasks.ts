import { claimedBy } from '../../gameserver/features/tasks';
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
      const before = this.claimed();
      if (!this.adventurer.ask('main_task_claim', { ftp: ftype, idx: chainOf(ftype).indexOf(task) })) return;
      // All that were done are paid at once.
      const paid = Object.entries(this.claimed()).flatMap(([kind, count]) =>
        chainOf(Number(kind)).slice(before[Number(kind)] ?? 0, count),
      );
      for (const done of paid) this.done.push({ task: done, stood: done === task ? this.stands : 0 });
    }
  }

  private claimed() {
    return { ...claimedBy(this.adventurer.player) };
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
