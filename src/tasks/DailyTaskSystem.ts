import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { User_base } from '../core/tables/User_base';
import type { Paid } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { GoalRecord, TaskRecord } from '../net/operations/tasks';
import { tellRefusal } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';
import { NoviceGoal } from './NoviceGoal';
import { isStageDone, LAST_STAGE, TaskState, waiting } from './rules';

/** The goals of new players, which come in stages, and the daily tasks that follow them. The server counts both. */
export class DailyTaskSystem {
  static readonly share = accountService(() => new DailyTaskSystem());

  tasks: readonly TaskRecord[] = [];
  /** The goals of the present stage. */
  goals: readonly GoalRecord[] = [];

  /** The number of stages of goals that the player has finished. */
  goalLevel() {
    return UserSystem.share().hostUser()?.contentBy(User_base.novice_goal_level) ?? 0;
  }
  isNovice() {
    return this.goalLevel() < LAST_STAGE;
  }

  /** The numbers of rewards to claim, for the red dots. */
  countTasks() {
    return waiting(this.tasks);
  }
  countGoals() {
    return waiting(this.goals) + Number(this.isStageDone());
  }
  /** The reward of the present stage waits. Until its goals are loaded there are still those of the last one. */
  isStageDone() {
    const present = NoviceGoal[this.goalLevel()]?.goals ?? [];
    return isStageDone(this.goals) && present.some(({ id }) => id === this.goals[0]!.tid);
  }

  // Both lists call `done` even if loading fails

  /** Loads the daily tasks, which replace the goals. */
  loadTasks(done?: () => void) {
    this.goals = [];
    const request = NetProtocol.share().dailyTaskList((_, reply) => {
      if (!ok(reply)) return;
      this.tasks = reply.is;
      changed(DailyTaskSystem);
    });
    request.ended(() => done?.());
  }

  loadGoals(done?: () => void, tries = 1) {
    const request = NetProtocol.share().getNoviceGoal((_, reply) => {
      if (!ok(reply)) return;
      this.goals = reply.is;
      changed(DailyTaskSystem);
    });
    request.ended((good) => (good || tries <= 1 ? done?.() : this.loadGoals(done, tries - 1)));
  }

  /** Loads the list that the player has now. */
  load() {
    if (this.isNovice()) this.loadGoals();
    else this.loadTasks();
  }

  // `paid` gets the rewards of a claim. A refusal is shown, and changes nothing

  claimTask(tid: number, paid: Paid) {
    return NetProtocol.share().dailyTaskByGet(tid, (_, reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      this.setClaimed(this.tasks, tid);
      paid(reply.gs);
    });
  }
  claimGoal(tid: number, paid: Paid) {
    return NetProtocol.share().receiveNovice(tid, (reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      this.setClaimed(this.goals, tid);
      paid(reply.gs);
    });
  }
  /** Claims the reward of a stage. Its goals stay until those of the next stage, or the daily tasks, are loaded. */
  claimStage(paid: Paid) {
    return NetProtocol.share().receiveNoviceStage(this.goalLevel() + 1, (reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      if (this.isNovice()) changed(DailyTaskSystem);
      else this.loadTasks();
      paid(reply.gs);
    });
  }

  private setClaimed(list: readonly TaskRecord[], tid: number) {
    for (const record of list) if (record.tid === tid) record.st = TaskState.Claimed;
    changed(DailyTaskSystem);
  }
}
