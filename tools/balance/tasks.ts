import type { MainTaskRecord } from '../../src/net/operations/tasks';
import type { Adventurer } from './Adventurer';

/** Claims main tasks as long as they are done. */
export function claimTasks(adventurer: Adventurer) {
  for (;;) {
    const { is } = adventurer.ask<{ is: MainTaskRecord }>('main_task_info') ?? {};
    if (!is || !adventurer.ask('main_task_claim', { ftp: is.ftp, idx: is.idx })) return;
    adventurer.tasks++;
  }
}
