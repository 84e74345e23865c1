import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command } from '../operation';
import type { Listed } from '../records';
import { reply, statusAndReply } from '../shapes';

type Rewards = { gs: Listed<ItemAmount> };

/** A task and how far it is. */
export interface TaskRecord {
  tid: number;
  /** 0 open, 1 to be claimed, more: claimed. */
  st: number;
  sc: number;
}
/** The kind of task that has come so far. */
export interface GoalRecord extends TaskRecord {
  ftp: number;
}

export interface MainTaskRecord {
  /** The chain, and the position in it. */
  ftp: number;
  idx: number;
  sc: number;
}

export interface AchievementRecord {
  tid: number;
  /** Tiers claimed. */
  cl: number;
  sc: number;
}

/** Goals, daily tasks, the main task and achievements. */
export const tasks = {
  getNoviceGoal: command('novice_goal_info', statusAndReply<{ is: GoalRecord[] }>),
  /** Claims the reward of a whole stage of goals. */
  receiveNoviceStage: command('novice_stage_claim', reply<Rewards>, (stg: number) => ({ stg })),
  receiveNovice: command('novice_goal_claim', reply<Rewards>, (tid: number) => ({ tid })),
  dailyTaskList: command('daily_task_info', statusAndReply<{ is: TaskRecord[] }>),
  dailyTaskByGet: command('daily_task_claim', statusAndReply<Rewards & { tid: number }>, (tid: number) => ({ tid })),
  mainTask: command('main_task_info', statusAndReply<{ is?: MainTaskRecord }>),
  /** `ftp` is the chain, `idx` the position in it. */
  mainTaskByGet: command(
    'main_task_claim',
    statusAndReply<Rewards & { is?: MainTaskRecord }>,
    (ftp: number, idx: number) => ({ ftp, idx }),
  ),
  userAchievement: command('achieve_info', statusAndReply<{ ias: AchievementRecord[]; igs: GameStatistic[] }>),
  /** Claims one tier. */
  receiveAchievement: command(
    'achieve_claim',
    statusAndReply<Rewards & { tid: number; cl: number }>,
    (tid: number) => ({ tid }),
  ),
};

/** One number of the player's life in the game; `p` is the other player in it: name, user id, avatar. */
export interface GameStatistic {
  ftp: number;
  sc: number;
  p?: [string, number, string];
}
