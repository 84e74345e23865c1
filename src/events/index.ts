import type { Room } from '../core/room';

const HOME = 'HomeView/back/right/float';

export const events: Room = {
  components: {},
  entrances: [
    { opens: 'ActivityView', at: [`${HOME}/activity`], lock: { id: 2, level: 3, look: 'hidden' } },
    { opens: 'ActCollView', at: [`${HOME}/popup/grid/coll`], lock: { id: 1, level: 3, look: 'hidden' } },
    // The gift for the time online is claimed on the home screen itself.
    { opens: 'OnlineView', at: [`${HOME}/popup/grid/online`], lock: { id: 16, level: 5, look: 'hidden' } },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    ActivityView: undefined;
    ActCollView: undefined;
    OnlineView: undefined;
  }
}
