import type { Room } from '../core/room';
import type { StandIn } from './StandInView';

/** The platforms that a build of the client can run on. */
export const platform: Room = {
  components: {
    StandInView: () => import('./StandInView').then((module) => module.StandInView),
  },
  platforms: {
    LocalWrapper: () => import('./LocalWrapper').then((module) => module.LocalWrapper),
  },
};

declare module '../core/views/ViewMan' {
  interface Views {
    StandInView: StandIn;
  }
}
