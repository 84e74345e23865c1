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
    {
      opens: 'DungeonView',
      tab: HomeToggleType.Dungeon,
      at: ['HomeView/back/menu/float/group/dungeon'],
      picture: 'texture/ui#skull',
      words: 'TID_HOMEVIEW_DUNGEON',
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    AdventureView: undefined;
    DungeonView: undefined;
  }
}
