import { SceneSession } from '../core/app/SceneSession';
import type { Room } from '../core/room';
import { loadPrefab, loadResource } from '../core/zorv';
import { LockSystem } from '../locks/LockSystem';
import { Network } from '../net/Network';
import { ActionRing } from './ActionRing';
import { HomeScene } from './HomeScene';
import { HomeToggleType } from './HomeToggleType';
import { loadLikelyScreens } from './loadLikelyScreens';
import { Nightfall, NightTint } from './Nightfall';
import { Signposts } from './Signposts';
import { SkyTextures } from './SkyTextures';

export const home: Room = {
  components: {
    SkyTextures,
    Signposts,
    ActionRing,
    Nightfall,
    NightTint,
    HomeButtons: () => import('./HomeButtons').then((module) => module.HomeButtons),
    HomeViewToggle: () => import('./HomeViewToggle').then((module) => module.HomeViewToggle),
    InfoBar: () => import('./InfoBar').then((module) => module.InfoBar),
    IncomeFloats: () => import('./IncomeFloats').then((module) => module.IncomeFloats),
    Purse: () => import('./Purse').then((module) => module.Purse),
    FastEntryView: () => import('./FastEntryView').then((module) => module.FastEntryView),
    ShortcutView: () => import('./ShortcutView').then((module) => module.ShortcutView),
    NotifyView: () => import('./NotifyView').then((module) => module.NotifyView),
    NotifyRow: () => import('./NotifyView').then((module) => module.NotifyRow),
    HomeView: () => import('./HomeView').then((module) => module.HomeView),
  },
  entrances: [
    {
      tab: HomeToggleType.Square,
      at: ['HomeView/back/menu/float/group/square'],
      picture: 'texture/ui#home',
      words: 'TID_HOMEVIEW_SQUARE',
    },
    {
      view: 'ShortcutView',
      at: ['HomeView/back/left/float/shortcut'],
      picture: 'texture/icon#shortcut',
      words: 'TID_SHORTCAT_VIEW',
      shows: () => LockSystem.share().checkOpenView('SportsView'),
    },
  ],
  gathers: {
    'HomeView/back/menu/float/group/square': ['HomeView/back/left/', 'HomeView/back/right/', 'page'],
    // The smith shows the dots of his buttons, which are hidden until he is tapped.
    'page2/npc/ActionNode': ['page2/npc/ActionNode/'],
    'HomeView/back/right/float/welfare': ['HomeView/back/right/float/popup/'],
  },
  login: {
    scene: [
      (done) => {
        const session = SceneSession.share();
        if (!session.worldOpened()) session.openWorld(() => Network.time());
        // The pictures of the buttons are loaded at the same time.
        loadResource('texture/icon', 'atlas');
        // The home screen is loaded here too, so that the login cannot end on an empty scene.
        loadPrefab('widget/HomeView', 3, (view) => (view ? HomeScene.share().init(done) : done(false)));
      },
    ],
    news: [loadLikelyScreens],
  },
  reset() {
    // The scene may still be loading.
    HomeScene.share().destroy();
  },
};
