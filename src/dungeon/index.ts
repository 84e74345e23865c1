import type { Room } from '../core/room';
import { HomeToggleType } from '../home/HomeToggleType';

export const dungeon: Room = {
  components: {},
  entrances: [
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
    DungeonView: undefined;
  }
}
