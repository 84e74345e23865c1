/*
 * Puts the task screens into fixed states for viewing. Each entry of `looks` prepares the server's
 * answers and then opens the square, with the banner or with a screen above it. Answers have to be
 * set before the screen asks for them, so the order of steps matters. Ids and targets come from
 * the game's tables, and only state and progress are made up.
 */
import { Item } from '../core/tables/Item';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button, Toggle } from '../engine';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { UserSystem } from '../net/UserSystem';
import { Achieve } from './Achieve';
import { DailyTask } from './DailyTask';
import { MainTaskSystem } from './MainTaskSystem';
import { NoviceGoal } from './NoviceGoal';

/** The square with the banner of a main task, whose progress is `sc`. */
const banner =
  (sc: number, ftp = 14) =>
  async () => {
    await new Promise((done) => Item.loadJSON(done));
    reply('main_task_info', { rs: 0, is: { ftp, idx: 0, sc } });
    // The square is opened only after the main task has arrived.
    await new Promise<void>((done) => MainTaskSystem.share().getMashTaskInfo(done));
    await home.HomeView();
  };

/** A screen above the square, with the server's answer. */
const over = (view: PlainView, command: string, answer: object, then?: () => void) => async () => {
  await new Promise((done) => Item.loadJSON(done));
  reply(command, { rs: 0, ...answer });
  await home.HomeView();
  // Runs before the view is pushed, so that the view finds the changed player.
  then?.();
  host.after(500, () => ViewMan.share().pushView(view));
};

const daily = (...shown: readonly State[]) => ({
  is: shown.map(([st, share], index) => {
    const { id, schedule } = DailyTask[index]!;
    // A share of 0.3 with a target of 10 gives 3. A share above 1 shows progress beyond the
    // target.
    return { tid: id, st, sc: Math.round(schedule * share) };
  }),
});

type State = readonly [st: number, share: number];
const states = (stage: number, ...shown: readonly State[]) =>
  shown.map(([st, share], index) => {
    const { id, ftype, schedule } = NoviceGoal[stage]!.goals[index]!;
    return { tid: id, st, sc: Math.round(schedule * share), ftp: ftype };
  });
/**
 * The stage is also written to the player, so that it agrees with the goals in the answer.
 */
const goals = (stage: number, ...shown: readonly State[]) =>
  over('NoviceGoalView', 'novice_goal_info', { is: states(stage, ...shown) }, () =>
    UserSystem.share().hostUser()!.sysncContent({ stg: stage }),
  );

/**
 * Mixes the states by id. Id 3 has all tiers claimed; id 4 has one claimed and the next fully
 * reached, so it can be claimed; id 5 has two claimed and stands at 60% of the third.
 */
const ias = Achieve.map(({ id, schedule }) => ({
  tid: id,
  cl: id % 5 === 3 ? schedule.length : id % 3,
  sc: Math.round(schedule[id % 3]! * (id % 4 ? 0.6 : 1)),
}));
/**
 * The first statistic is a time, and `Date.UTC` counts months from 0. The plain counts are seven
 * times their number, such as 28 for 4.
 */
const igs = [
  { ftp: 1, sc: Date.UTC(2023, 7, 8, 9, 41) },
  ...[3, 4, 5, 6, 9].map((ftp) => ({ ftp, sc: 7 * ftp })),
  { ftp: 7, sc: 12, p: ['晚风', 1006, ''] },
];

export const looks = {
  MainTaskView: banner(1),
  'MainTaskView-done': banner(3),
  'MainTaskView-long': banner(5980, 38),
  DailyTaskView: over('DailyTaskView', 'daily_task_info', daily([0, 0.3], [1, 1], [2, 1], [0, 0], [1, 1.2])),
  'DailyTaskView-empty': over('DailyTaskView', 'daily_task_info', { is: [] }),
  NoviceGoalView: goals(0, [2, 1], [1, 1], [0, 0.5]),
  'NoviceGoalView-done': goals(3, [2, 1], [2, 1], [2, 1]),
  'NoviceGoalView-next': async () => {
    await looks['NoviceGoalView-done']();
    reply('novice_stage_claim', { rs: 0, gs: [{ id: 2, nm: 50 }], su: { stg: 4, gm: 910 } });
    // The view is pushed after 500 and asks for stage 3's goals. Their answer may be replaced only
    // after that, and before the click that claims the stage.
    host.after(3200, () => {
      reply('novice_goal_info', { rs: 0, is: states(4, [1, 1], [0, 0.2], [1, 1]) });
      seekNode('back.root.top.btn', ViewMan.share().activedView('NoviceGoalView'))?.getComponent(Button)?.click();
    });
  },
  AchievementView: over('AchievementView', 'achieve_info', { ias, igs }),
  'AchievementView-life': async () => {
    await looks.AchievementView();
    // Later than the 500 after which the view is pushed, since the tab cannot be found before.
    host.after(1500, () =>
      seekNode('back.root.btngroup.tab2', ViewMan.share().activedView('AchievementView'))
        ?.getComponent(Toggle)
        ?.click(),
    );
  },
};
