import type { Room } from '../core/room';

export const tasks: Room = {
  components: {},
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
    NoviceGoalView: undefined;
    DailyTaskView: undefined;
    AchievementView: undefined;
  }
}
