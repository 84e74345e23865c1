import { Loader } from '../account/Loader';
import type { Room } from '../core/room';
import { startRaid } from './enterRaid';
import { SligshotSystem } from './SligshotSystem';

export const raid: Room = {
  components: {
    SlingshotFightView: () => import('./SlingshotFightView').then((module) => module.SlingshotFightView),
    RaidCastle: () => import('./RaidCastle').then((module) => module.RaidCastle),
    ShotPanelView: () => import('./ShotPanelView').then((module) => module.ShotPanelView),
    SligshotOverView: () => import('./SligshotOverView').then((module) => module.SligshotOverView),
  },
  entrances: [{ opens: 'SlingshotFightView', at: [], press: startRaid }],
  login: {
    player: [
      (done) =>
        SligshotSystem.share().restore((found) => {
          Loader.share().mRestore = !!found;
          done();
        }),
    ],
  },
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** `enter('SlingshotFightView')` begins a raid, or goes on with the open one. */
    SlingshotFightView: undefined;
    SligshotOverView: undefined;
  }
}
