import type { Room } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { entrances } from '../guide/entrances';
import { MainTaskSystem } from './MainTaskSystem';

/** In the news of a task's progress. */
const MAIN = 4;

export const tasks: Room = {
  components: {
    MainTaskView: () => import('./MainTaskView').then((module) => module.MainTaskView),
  },
  login: {
    news: [
      (done) =>
        MainTaskSystem.share().getMashTaskInfo(() => {
          // The player may be home already.
          ViewMan.share().responseEvent({ type: game.evts.EXHALE_MAIN_TASK });
          done();
        }),
    ],
  },
  catchUp: () => MainTaskSystem.share().catchUp(),
  reconnect: () => MainTaskSystem.share().catchUp(),
  pushes: {
    22(progress) {
      if (progress.tp === MAIN) MainTaskSystem.share().updataMaintask(progress);
    },
  },
  /** The banner may have been on its way while the player went on to another tab. */
  opened() {
    const views = ViewMan.share();
    if (entrances().some(({ tab, opens }) => tab !== undefined && opens && views.activedView(opens)))
      views.popViewByName('MainTaskView');
  },
  square() {
    if (MainTaskSystem.share().checkMaskShow())
      ViewMan.share().pushView('MainTaskView', undefined, undefined, ZIndex.MainTask);
  },
  entrances: [
    {
      opens: 'NoviceGoalView',
      at: ['HomeView/back/right/float/popup/grid/goal'],
      lock: { id: 4, level: 5, look: 'hidden' },
    },
    {
      opens: 'DailyTaskView',
      at: ['HomeView/back/right/float/popup/grid/task'],
      picture: 'texture/icon#achieve_9',
      words: 'TID_HOMEVIEW_TASK',
    },
    {
      opens: 'AchievementView',
      at: ['HomeView/back/right/float/popup/grid/achieve'],
      picture: 'texture/icon#message_22',
      words: 'TID_ACHIEVEMENT',
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    MainTaskView: undefined;
    NoviceGoalView: undefined;
    DailyTaskView: undefined;
    AchievementView: undefined;
  }
}
