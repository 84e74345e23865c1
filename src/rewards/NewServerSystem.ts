import { changed } from '../core/changes';
import { accountService } from '../core/service';
import type { Paid } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { SevenDayTask } from '../net/operations/rewards';
import type { TaskProgress } from '../net/records';
import { tellRefusal } from '../net/refusal';
import { TaskType } from '../tasks/TaskType';
import { goalsOf, isGoalReached, SEVEN_DAYS } from './rules';
import type { SevenDaysRow } from './SevenDays';

const CLAIMED = 2;

/** The goals of a new player's first seven days. The server counts, and says which day it is. */
export class NewServerSystem {
  static readonly share = accountService(() => new NewServerSystem());

  private mShowData: SevenDayTask[] = [];
  private mStartTime = 0;
  /** 0 until the server has told it. */
  private mDay = 0;

  /** Calls back in any case. */
  getServernfo(done?: () => void) {
    const request = NetProtocol.share().newServerInfo((reply) => {
      this.mStartTime = reply.ct || this.mStartTime;
      this.mDay = reply.day || this.mDay;
      if (reply.is.length) this.mShowData = reply.is;
      changed(NewServerSystem);
    });
    request.ended(() => done?.());
  }

  getDay() {
    return this.mDay;
  }
  /** Milliseconds to the end; below 0 when it is over. */
  timeLeft() {
    return this.mStartTime + SEVEN_DAYS - Network.time();
  }
  checkOpen() {
    return this.mDay > 0 && this.mStartTime <= Network.time() && this.timeLeft() >= 0;
  }

  getSerData(ftp: number) {
    return this.mShowData.find((task) => task.ftp === ftp);
  }
  /** Only the goals of the present day can be claimed. */
  isClaimable(row: SevenDaysRow) {
    const task = this.getSerData(row.ftype);
    return row.day === this.mDay && !!task && isGoalReached(row, task);
  }
  checkValues() {
    return this.checkOpen() && goalsOf(this.mDay).some((row) => this.isClaimable(row));
  }

  /** A refusal is told, and changes nothing. */
  getServerReward({ ftype, items }: SevenDaysRow, paid: Paid) {
    return NetProtocol.share().newServerReward(ftype, this.mDay, (reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      const task = this.getSerData(ftype);
      if (task) task.st = CLAIMED;
      changed(NewServerSystem);
      paid(reply.gs.length ? reply.gs : items);
    });
  }

  /** The server tells of progress in a goal. */
  updateTaskData({ id, sc }: TaskProgress) {
    const task = this.getSerData(id);
    if (!task) this.mShowData.push({ ftp: id, sc, st: 0 });
    // Pets that were taken apart still count.
    else task.sc = id === TaskType.Pets ? Math.max(task.sc, sc) : sc;
    changed(NewServerSystem);
  }
}
