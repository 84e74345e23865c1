import type { Room } from '../core/room';

export const tasks: Room = {
  components: {},
  entrances: [
    {
      opens: 'NoviceGoalView',
      at: ['HomeView/back/right/float/popup/grid/goal'],
      lock: { id: 4, level: 5, look: 'hidden' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    NoviceGoalView: undefined;
  }
}
