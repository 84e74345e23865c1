/*
 * Connects the task screens, their commands and the server's pushes with the rest of the game.
 * Entering loads main tasks, daily tasks and achievements, and pushes then update the main task or
 * the achievements by their type. The banner of the main task opens on the square, and the other
 * screens have entrances on the home view. Which of goals and daily tasks is offered depends on
 * `isNovice`.
 */
import type { Room } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { entrances } from '../locks/entrances';
import { tasks as commands } from '../net/operations/tasks';
import { Achievement } from './Achievement';
import { badges } from './badges';
import { DailyTaskSystem } from './DailyTaskSystem';
import { MainTaskSystem } from './MainTaskSystem';

/** The types of progress in the server's messages. */
const [ACHIEVEMENT, MAIN] = [3, 4];

/** Loads all tasks anew, since answers and progress can have been lost. */
function load(done?: () => void) {
  // Only the main task reports back through `done`; the two other loads are not waited for.
  MainTaskSystem.share().getMashTaskInfo(done);
  DailyTaskSystem.share().load();
  Achievement.share().sysncAchievement();
}

export const tasks: Room = {
  components: {
    // Each module is imported when its loader is called, so the screens are not loaded together
    // with this room.
    MainTaskView: () => import('./MainTaskView').then((module) => module.MainTaskView),
    DailyTaskView: () => import('./DailyTaskView').then((module) => module.DailyTaskView),
    NoviceGoalView: () => import('./NoviceGoalView').then((module) => module.NoviceGoalView),
    AchievementView: () => import('./AchievementView').then((module) => module.AchievementView),
    GameLife: () => import('./GameLife').then((module) => module.GameLife),
    TaskRow: () => import('./TaskRow').then((module) => module.TaskRow),
    AchieveRow: () => import('./AchieveRow').then((module) => module.AchieveRow),
  },
  /** Tasks are loaded only now: the income of the absence is counted, and the server sends all later progress. */
  enter: () => load(() => ViewMan.share().responseEvent({ type: game.evts.EXHALE_MAIN_TASK })),
  badges,
  commands,
  // Loads the same as on entering, but sends no event afterwards.
  catchUp: () => load(),
  pushes: {
    22(progress) {
      // A push of another type is ignored.
      if (progress.tp === MAIN) MainTaskSystem.share().updataMaintask(progress);
      if (progress.tp === ACHIEVEMENT) Achievement.share().addNews(progress);
    },
  },
  /** Closes the banner if it was loaded after the player had gone to another tab or page. */
  opened() {
    const views = ViewMan.share();
    // Only tabs and pages on the top layer count, so an entrance on another layer without a tab
    // leaves the banner open.
    const pages = entrances().filter(({ tab, layer }) => tab !== undefined || layer === ZIndex.Top);
    if (pages.some(({ view }) => view && views.activedView(view))) views.popViewByName('MainTaskView');
  },
  square() {
    if (MainTaskSystem.share().checkMaskShow()) ViewMan.share().open({ view: 'MainTaskView', layer: ZIndex.MainTask });
  },
  entrances: [
    {
      view: 'NoviceGoalView',
      at: ['HomeView/back/right/float/popup/grid/goal'],
      lock: { id: 4, level: 5, look: 'hidden' },
      // The opposite of the condition for daily tasks below, so the two never show together. The
      // level lock applies in addition.
      shows: () => DailyTaskSystem.share().isNovice(),
    },
    {
      view: 'DailyTaskView',
      at: ['HomeView/back/right/float/popup/grid/task'],
      picture: 'texture/icon#achieve_9',
      words: 'TID_HOMEVIEW_TASK',
      shows: () => !DailyTaskSystem.share().isNovice(),
    },
    {
      view: 'AchievementView',
      at: ['HomeView/back/right/float/popup/grid/achieve'],
      picture: 'texture/icon#message_22',
      words: 'TID_ACHIEVEMENT',
    },
  ],
};

/**
 * Merges the names of these views into the view manager's own interface.
 */
declare module '../core/views/ViewMan' {
  interface Views {
    MainTaskView: undefined;
    NoviceGoalView: undefined;
    DailyTaskView: undefined;
    AchievementView: undefined;
  }
}
