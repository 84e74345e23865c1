import type { Room } from '../core/room';
import { ViewMan } from '../core/views/ViewMan';
import type { ArenaRank, ArenaState } from '../net/operations/arena';
import { arena as commands } from '../net/operations/arena';
import { askArena, Way } from './askArena';
import { ARENA_LEVEL } from './rules';
import type { SportsShopView } from './SportsShopView';

/** Challenges change at midnight and when they are bought, and goods when others are drawn: open screens ask again. */
function askAnew() {
  const views = ViewMan.share();
  if (views.activedView('SportsView')) askArena(Way.read);
  views.activedView('SportsShopView')?.getComponent<SportsShopView>('SportsShopView')?.open(0);
}

export const arena: Room = {
  components: {
    SportsView: () => import('./SportsView').then((module) => module.SportsView),
    SportsChallengeView: () => import('./SportsChallengeView').then((module) => module.SportsChallengeView),
    SportsLeaderboardView: () => import('./SportsLeaderboardView').then((module) => module.SportsLeaderboardView),
    SportsRewardView: () => import('./SportsRewardView').then((module) => module.SportsRewardView),
    SportsShopView: () => import('./SportsShopView').then((module) => module.SportsShopView),
    RankView: () => import('./RankView').then((module) => module.RankView),
    RankRow: () => import('./RankRow').then((module) => module.RankRow),
  },
  commands,
  catchUp: askAnew,
  pushes: { 17: askAnew },
  entrances: [
    {
      view: 'SportsView',
      at: ['page1/building/hittest'],
      lock: { id: 11, level: ARENA_LEVEL, look: 'tells', text: 'TID_UNLOCK_SPORTS_FUNCTION_TIPS', guide: 2 },
    },
    { view: 'RankView', at: ['HomeView/back/left/float/rank'], picture: 'texture/icon#rank', words: 'TID_RANK' },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** After a duel the list of opponents opens by itself. */
    SportsView: { challenged?: boolean } | undefined;
    SportsChallengeView: ArenaState;
    SportsLeaderboardView: { is: readonly ArenaRank[] };
    SportsRewardView: undefined;
    SportsShopView: undefined;
    RankView: undefined;
  }
}
