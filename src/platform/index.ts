import type { Room } from '../core/room';
import type { StandIn } from './StandInView';

/** The platforms that a build of the client can run on. */
export const platform: Room = {
  components: {
    LandView: () => import('./LandView').then((module) => module.LandView),
    StandInView: () => import('./StandInView').then((module) => module.StandInView),
  },
  platforms: {
    LocalWrapper: () => import('./LocalWrapper').then((module) => module.LocalWrapper),
    NativeWrapper: () => import('./NativeWrapper').then((module) => module.NativeWrapper),
    JudgeWrapper: () => import('./JudgeWrapper').then((module) => module.JudgeWrapper),
  },
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** Gets the account and its password. */
    LandView: (account: string, password: string) => void;
    StandInView: StandIn;
    /** How far the player is with the reward: his record's `miniAddState`. */
    AddMiniProgramView: { scl: number };
    /** The number of the players' group, and what it offers. */
    InviteQQView: { qq: string; text: string };
    MoreGameView: undefined;
  }
}
