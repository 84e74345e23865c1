/*
 * Ties the dungeons into the rest of the game through one Room object. It names the components to
 * load, takes over progress from synced user data, tells where red dots belong, and describes the
 * entrances with their locks. All of these work on the one shared DungeonSystem. The day's sweeps
 * are asked for separately, when a new day is pushed and when the room catches up.
 */
import type { Room } from '../core/room';
import { ZIndex } from '../core/views/ZIndex';
import { HomeToggleType } from '../home/HomeToggleType';
import type { LeafBadge } from '../locks/Badge';
import { dungeon as commands } from '../net/operations/dungeon';
import { DAILY_TYPES } from './DungeonDaily';
import { DungeonKind } from './DungeonList';
import { DungeonSystem } from './DungeonSystem';
import { opensAt } from './rules';

/**
 * Path of the node that holds the two cards. The names behind it, list0 and list1, come from the
 * layout of DungeonView and have to change together with it.
 */
const KINDS = 'DungeonView/back/root';

/** What can be done in the dungeons without paying. */
const badges: readonly LeafBadge[] = [
  ...DAILY_TYPES.map((type) => ({
    // DungeonSystem is fetched when the badge is counted, not while this list is being built.
    count: () => DungeonSystem.share().checkDailyCanChallenge(type),
    at: [`DungeonDailyView/back/root/tabs/tab${type}`],
  })),
  { count: () => DungeonSystem.share().checkDungeonTrialChallenge(), at: [`${KINDS}/list1`] },
];

/**
 * The sweeps of a day start again at zero on the next one, so counts from before would keep the
 * red dots and prices wrong.
 */
const askAgain = () => DungeonSystem.share().getDailyFromServer();

export const dungeon: Room = {
  components: {
    // Every entry imports its module when it is called, so the views are not loaded together with
    // this list.
    DungeonView: () => import('./DungeonView').then((module) => module.DungeonView),
    DungeonItem: () => import('./DungeonItem').then((module) => module.DungeonItem),
    DungeonDailyView: () => import('./DungeonDailyView').then((module) => module.DungeonDailyView),
    DungeonDailyItem: () => import('./DungeonDailyItem').then((module) => module.DungeonDailyItem),
    DungeonTrialView: () => import('./DungeonTrialView').then((module) => module.DungeonTrialView),
    DungeonDailyFightWinView: () =>
      import('./DungeonDailyFightWinView').then((module) => module.DungeonDailyFightWinView),
    DungeonTrialFightWinView: () =>
      import('./DungeonTrialFightWinView').then((module) => module.DungeonTrialFightWinView),
  },
  sync: {
    // Both values go to the same DungeonSystem that the badges and the views ask.
    su({ dd, dt }) {
      DungeonSystem.share().setDailyDungeon(dd);
      DungeonSystem.share().setTrialDungeon(dt);
    },
  },
  badges,
  /** A new day has begun. */
  pushes: { 17: () => void askAgain() },
  commands,
  catchUp: askAgain,
  entrances: [
    {
      view: 'DungeonView',
      tab: HomeToggleType.Dungeon,
      at: ['HomeView/back/menu/float/group/dungeon'],
      picture: 'texture/ui#skull',
      words: 'TID_HOMEVIEW_DUNGEON',
    },
    {
      view: 'DungeonDailyView',
      layer: ZIndex.Top,
      at: [`${KINDS}/list0`],
      picture: 'texture/ui#skull',
      words: 'DUNGEON_TIP_0',
      lock: { level: opensAt(DungeonKind.Daily), look: 'tells', text: 'DUNGEON_TIP_3' },
    },
    {
      view: 'DungeonTrialView',
      layer: ZIndex.Top,
      at: [`${KINDS}/list1`],
      picture: 'texture/icon#achieve_8',
      words: 'DUNGEON_TIP_1',
      lock: { level: opensAt(DungeonKind.Trial), look: 'tells', text: 'DUNGEON_TIP_3' },
    },
  ],
};

/**
 * Merged into the Views of ViewMan, so that the compiler checks the data given to each view. Where
 * undefined is allowed, the view can be opened without any.
 */
declare module '../core/views/ViewMan' {
  interface Views {
    /** The page to go on to at once. */
    DungeonView: 'DungeonDailyView' | 'DungeonTrialView' | undefined;
    /** The tab to begin with, from 0. */
    DungeonDailyView: number | undefined;
    /** The floor that was fought for last. */
    DungeonTrialView: number | undefined;
  }
}
