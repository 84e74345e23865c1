import type { Room } from '../core/room';
import { HomeToggleType } from '../home/HomeToggleType';

export const adventure: Room = {
  components: {},
  entrances: [
    {
      opens: 'AdventureView',
      tab: HomeToggleType.Adventure,
      at: ['HomeView/back/menu/float/group/adventure'],
      lock: { id: 17, level: 3, look: 'tells', text: 'TID_UNLOCK_ADVENTURE_FUNCTION_TIPS' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    AdventureView: undefined;
  }
}
