import type { Room } from '../core/room';
import { HomeToggleType } from '../home/HomeToggleType';
import { adventure as commands } from '../net/operations/adventure';
import type { AdventureReward } from './AdventureRewardView';
import { AdventureSystem } from './AdventureSystem';
import { badges } from './badges';

const askAnew = () => AdventureSystem.share().getAdvInfo();

export const adventure: Room = {
  components: {
    AdventureView: () => import('./AdventureView').then((module) => module.AdventureView),
    AdvenItem: () => import('./AdvenItem').then((module) => module.AdvenItem),
    DispatchView: () => import('./DispatchView').then((module) => module.DispatchView),
    DispatchLine: () => import('./lines').then((module) => module.DispatchLine),
    FriendLine: () => import('./lines').then((module) => module.FriendLine),
    AdventureRewardView: () => import('./AdventureRewardView').then((module) => module.AdventureRewardView),
    TitleView: () => import('./TitleView').then((module) => module.TitleView),
    TitleRow: () => import('./TitleView').then((module) => module.TitleRow),
    AdventurePlace: () => import('./AdventurePlace').then((module) => module.AdventurePlace),
  },
  login: { player: [(done) => AdventureSystem.share().told.ended(() => done())] },
  badges,
  levelUp: () => AdventureSystem.share().lvUpupdate(),
  /** A new day: tasks can be changed for nothing again. */
  pushes: { 17: askAnew },
  commands,
  reconnect: askAnew,
  catchUp() {
    askAnew();
    AdventureSystem.share().advenTitle();
  },
  strengthens: () => AdventureSystem.share().powerBy(),
  entrances: [
    {
      view: 'AdventureView',
      tab: HomeToggleType.Adventure,
      at: ['HomeView/back/menu/float/group/adventure'],
      lock: { id: 17, level: 3, look: 'tells', text: 'TID_UNLOCK_ADVENTURE_FUNCTION_TIPS' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    AdventureView: undefined;
    /** A field, and the task that waits there. */
    DispatchView: { id: number; disId: number };
    AdventureRewardView: AdventureReward;
    TitleView: undefined;
  }
}
