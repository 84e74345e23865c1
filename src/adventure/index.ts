import type { Room } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { HomeToggleType } from '../home/HomeToggleType';
import { AdventureSystem } from './AdventureSystem';
import { endedAdventures } from './badges';

export const adventure: Room = {
  components: {},
  login: { player: [(done) => AdventureSystem.share().told.ended(() => done())] },
  badges: [endedAdventures],
  tick: (now) => AdventureSystem.share().update(now),
  levelUp: () => AdventureSystem.share().lvUpupdate(),
  reconnect() {
    AdventureSystem.share().getAdvInfo(() => ViewMan.share().responseEvent({ type: game.evts.ADVENTURE_REFRESH }));
  },
  strengthens: () => AdventureSystem.share().powerBy(),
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
