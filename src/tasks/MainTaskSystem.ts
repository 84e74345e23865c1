import { changed } from '../core/changes';
import { accountService } from '../core/service';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok, type Reply } from '../net/operation';
import type { MainTaskRecord } from '../net/operations/tasks';
import type { TaskProgress } from '../net/records';
import { taskAt } from './rules';

type Told = Reply<{ is?: MainTaskRecord }> | null;

/** The one task that the player has at a time. The server decides which comes next, and counts. */
export class MainTaskSystem {
  static readonly share = accountService(() => new MainTaskSystem());

  private record: MainTaskRecord | null = null;
  /** How often the server has told of progress by itself. */
  private told = 0;

  /** Calls back in any case: the way into the game goes on without a task. */
  getMashTaskInfo(done = () => {}) {
    const { told } = this;
    NetProtocol.share()
      .mainTask((_, reply) => {
        this.take(reply);
        // What it has told meanwhile may be newer than this answer.
        if (told !== this.told) this.getMashTaskInfo();
      })
      .ended(done);
  }

  /** Claims the present task. What has come with it, or nothing, is in the reply. */
  getMashTaskReward(answered: (reply: Reply<{ gs: ItemAmount[] }> | null) => void) {
    const { ftp, idx } = this.record!;
    return NetProtocol.share().mainTaskByGet(ftp, idx, (_, reply) => {
      this.take(reply);
      answered(reply);
    });
  }

  private take(reply: Told) {
    if (!ok(reply) || !Network.isNews('main task', reply)) return;
    this.record = reply.is ?? null;
    changed(MainTaskSystem);
  }

  updataMaintask({ id, sc }: TaskProgress) {
    if (this.record?.ftp !== id) return;
    this.told++;
    this.record.sc = sc;
    changed(MainTaskSystem);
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
