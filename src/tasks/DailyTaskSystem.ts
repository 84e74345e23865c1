import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { User_base } from '../core/tables/User_base';
import type { Paid } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { GoalRecord, TaskRecord } from '../net/operations/tasks';
import { tellRefusal } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';
import { isStageDone, LAST_STAGE, TaskState, waiting } from './rules';

/** The lists, as pieces of the player's data. */
const [TASKS, GOALS] = ['daily tasks', 'novice goals'] as const;

/** What new players work through in stages, and then all players each day. The server counts, and says what is reached. */
export class DailyTaskSystem {
  static readonly share = accountService(() => new DailyTaskSystem());

  tasks: readonly TaskRecord[] = [];
  /** Those of the present stage. */
  goals: readonly GoalRecord[] = [];

  /** How many stages of goals the player has behind him. */
  goalLevel() {
    return UserSystem.share().hostUser()?.contentBy(User_base.novice_goal_level) ?? 0;
  }
  isNovice() {
    return this.goalLevel() < LAST_STAGE;
  }

  /** Rewards that wait, for the red dots. */
  countTasks() {
    return waiting(this.tasks);
  }
  countGoals() {
    return waiting(this.goals) + Number(isStageDone(this.goals));
  }

  // Both call back in any case: nobody is kept waiting for them

  /** They take the place of the goals. */
  loadTasks(done?: () => void) {
    this.goals = [];
    const request = NetProtocol.share().dailyTaskList((_, reply) => {
      if (!ok(reply) || !Network.isNews(TASKS, reply)) return;
      this.tasks = reply.is;
      changed(DailyTaskSystem);
    });
    request.ended(() => done?.());
  }

  loadGoals(done?: () => void, tries = 1) {
    const request = NetProtocol.share().getNoviceGoal((_, reply) => {
      if (!ok(reply) || !Network.isNews(GOALS, reply)) return;
      this.goals = reply.is;
      changed(DailyTaskSystem);
    });
    request.ended((good) => (good || tries <= 1 ? done?.() : this.loadGoals(done, tries - 1)));
  }

  /** What the player has at present of the two. */
  load() {
    if (this.isNovice()) this.loadGoals();
    else this.loadTasks();
  }

  // What has come with a claim is handed on; a refusal is told, and changes nothing

  claimTask(tid: number, paid: Paid) {
    return NetProtocol.share().dailyTaskByGet(tid, (_, reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      if (Network.isNews(TASKS, reply)) this.setClaimed(this.tasks, tid);
      paid(reply.gs);
    });
  }
  claimGoal(tid: number, paid: Paid) {
    return NetProtocol.share().receiveNovice(tid, (reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      if (Network.isNews(GOALS, reply)) this.setClaimed(this.goals, tid);
      paid(reply.gs);
    });
  }
  /** The goals stay until those of the next stage have come; after the last one there are tasks of the day. */
  claimStage(paid: Paid) {
    return NetProtocol.share().receiveNoviceStage(this.goalLevel() + 1, (reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      if (!this.isNovice()) this.loadTasks();
      paid(reply.gs);
    });
  }

  private setClaimed(list: readonly TaskRecord[], tid: number) {
    for (const record of list) if (record.tid === tid) record.st = TaskState.Claimed;
    changed(DailyTaskSystem);
  }
}
