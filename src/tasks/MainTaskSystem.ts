import { accountService } from '../core/service';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok, type Reply } from '../net/operation';
import type { MainTaskRecord } from '../net/operations/tasks';
import type { Listed, TaskProgress } from '../net/records';
import type { MainTaskRow } from './MainTask';
import { taskAt } from './rules';

type Told = Reply<{ is?: MainTaskRecord; gs?: Listed<ItemAmount> }> | null;

/** Hears how far the present task has come. */
export interface TaskListener {
  updateTask(row: MainTaskRow, record: MainTaskRecord): void;
  /** Another task may have taken its place. */
  updateData(): void;
}

/** The one task that the player has at a time. The server decides which comes next, and counts. */
export class MainTaskSystem {
  static readonly share = accountService(() => new MainTaskSystem());

  private record: MainTaskRecord | null = null;
  private listener: TaskListener | null = null;

  /** Calls back in any case: the way into the game goes on without a task. */
  getMashTaskInfo(done: () => void) {
    NetProtocol.share()
      .mainTask((_, reply) => this.take(reply))
      .ended(done);
  }

  /** Claims the present task. What has come with it, or nothing, is in the reply. */
  getMashTaskReward(answered: (reply: Told) => void) {
    const { ftp, idx } = this.record!;
    return NetProtocol.share().mainTaskByGet(ftp, idx, (_, reply) => {
      this.take(reply);
      answered(reply);
    });
  }

  /** A claim may have gone through, or a deed been counted, while nobody heard of it. */
  catchUp() {
    this.getMashTaskInfo(() => this.listener?.updateData());
  }

  private take(reply: Told) {
    if (ok(reply) && Network.isNews('main task', reply)) this.record = reply.is ?? null;
  }

  updataMaintask({ id, sc }: TaskProgress) {
    const { record } = this;
    if (record?.ftp !== id) return;
    record.sc = sc;
    const row = this.getMainData();
    if (row) this.listener?.updateTask(row, record);
  }

  setMaskListener(listener: TaskListener | null) {
    this.listener = listener;
  }
  getMainData() {
    return this.record ? taskAt(this.record.ftp, this.record.idx) : undefined;
  }
  getTypeData() {
    return this.record;
  }
  checkMaskShow() {
    return !!this.getMainData();
  }
}
