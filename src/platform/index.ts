import type { Room } from '../core/room';
import { OpenOrders } from './OpenOrders';
import { canAddMini, openAddMini, watchForAdding } from './popups/addMini';
import type { StandIn } from './StandInView';

const ADD_MINI = 'HomeView/back/right/float/popup/grid/mini';

/** The platforms that a build of the client can run on. */
export const platform: Room = {
  components: {
    LandView: () => import('./LandView').then((module) => module.LandView),
    StandInView: () => import('./StandInView').then((module) => module.StandInView),
    AddMiniProgramView: () => import('./popups/AddMiniProgramView').then((module) => module.AddMiniProgramView),
    InviteQQView: () => import('./popups/InviteQQView').then((module) => module.InviteQQView),
    MoreGameView: () => import('./popups/MoreGameView').then((module) => module.MoreGameView),
    TransferView: () => import('./popups/TransferView').then((module) => module.TransferView),
  },
  platforms: {
    LocalWrapper: () => import('./LocalWrapper').then((module) => module.LocalWrapper),
    NativeWrapper: () => import('./NativeWrapper').then((module) => module.NativeWrapper),
    KvoWrapper: () => import('./wechat/KvoWrapper').then((module) => module.KvoWrapper),
    OppoWrapper: () => import('./oppo/OppoWrapper').then((module) => module.OppoWrapper),
    VivoWrapper: () => import('./vivo/VivoWrapper').then((module) => module.VivoWrapper),
    JudgeWrapper: () => import('./JudgeWrapper').then((module) => module.JudgeWrapper),
  },
  enter() {
    watchForAdding();
    OpenOrders.share().enter();
  },
  sync: { su: () => OpenOrders.share().look() },
  entrances: [
    {
      view: 'AddMiniProgramView',
      press: openAddMini,
      at: [ADD_MINI],
      picture: 'texture/icon#mini',
      words: 'TID_ADD_MINI_PROGRAM',
      shows: canAddMini,
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** Called with the account and its password. */
    LandView: (account: string, password: string) => void;
    StandInView: StandIn;
    /** The state of the reward: `miniAddState` of the player's record. */
    AddMiniProgramView: { scl: number };
    /** The number of the players' group, and what it offers. */
    InviteQQView: { qq: string; text: string };
    MoreGameView: undefined;
  }
}
