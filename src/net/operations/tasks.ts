import type { Id } from '../../core/tables/Id';
import { anId, type Filled, fill, Kind, maybe } from '../blanks';
import { command, question } from '../operation';
import { itemAmount } from '../records';
import { codeless, reply, statusAndReply } from '../shapes';

const gifts = { gs: [itemAmount] };

/** How far a task is; `st` 0 is open, 1 to be claimed, more: claimed. */
const taskRecord = { tid: 0, st: 0, sc: 0 };
export type TaskRecord = Filled<typeof taskRecord>;

/** `ftp` is the kind of task that is counted. */
const goalRecord = { ...taskRecord, ftp: 0 };
export type GoalRecord = Filled<typeof goalRecord>;

/** `ftp` is the chain, `idx` the position in it. */
const mainTaskRecord = { ftp: 0, idx: 0, sc: 0 };
export type MainTaskRecord = Filled<typeof mainTaskRecord>;

/** `cl` tiers were claimed. */
const achievementRecord = { tid: 0, cl: 0, sc: 0 };
export type AchievementRecord = Filled<typeof achievementRecord>;

/** The other player in a number: name, user id, avatar. */
const person = new Kind<[string, Id, string] | undefined>((told) =>
  Array.isArray(told) ? [fill('', told[0]), fill(anId, told[1]), fill('', told[2])] : undefined,
);

/** One number of the player's life in the game. */
const gameStatistic = { ftp: 0, sc: 0, p: person };
export type GameStatistic = Filled<typeof gameStatistic>;

export const tasks = {
  getNoviceGoal: question('novice_goal_info', statusAndReply({ is: [goalRecord] })),
  /** Claims the reward of a whole stage of goals. */
  receiveNoviceStage: command('novice_stage_claim', reply(gifts), (stg: number) => ({ stg })),
  receiveNovice: command('novice_goal_claim', reply(gifts), (tid: number) => ({ tid })),
  dailyTaskList: question('daily_task_info', statusAndReply({ ...codeless, is: [taskRecord] })),
  dailyTaskByGet: command('daily_task_claim', statusAndReply({ ...gifts, tid: 0 }), (tid: number) => ({ tid })),
  mainTask: question('main_task_info', statusAndReply({ is: maybe(mainTaskRecord) })),
  /** `ftp` is the chain, `idx` the position in it. */
  mainTaskByGet: command(
    'main_task_claim',
    statusAndReply({ ...gifts, is: maybe(mainTaskRecord) }),
    (ftp: number, idx: number) => ({ ftp, idx }),
  ),
  userAchievement: question('achieve_info', statusAndReply({ ias: [achievementRecord], igs: [gameStatistic] })),
  /** Claims one tier. */
  receiveAchievement: command('achieve_claim', statusAndReply({ ...gifts, tid: 0, cl: 0 }), (tid: number) => ({ tid })),
};
