import type { Room } from '../core/room';

export const arena: Room = {
  components: {},
  entrances: [
    {
      opens: 'SportsView',
      at: ['page1/building/hittest'],
      lock: { id: 11, level: 12, look: 'tells', text: 'TID_UNLOCK_SPORTS_FUNCTION_TIPS', guide: 2 },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    SportsView: undefined;
  }
}
