import type { Room } from '../core/room';
import { ZIndex } from '../core/views/ZIndex';
import { mine as commands } from '../net/operations/mine';
import { raid } from '../net/operations/raid';
import { MINE_LEVEL } from './rules';
import { SlavesSystem } from './SlavesSystem';

const askAnew = () => SlavesSystem.share().askAnew();

export const mine: Room = {
  components: {
    MineView: () => import('./MineView').then((module) => module.MineView),
    MinePit: () => import('./MinePit').then((module) => module.MinePit),
    SlaveCaptureView: () => import('./SlaveCaptureView').then((module) => module.SlaveCaptureView),
  },
  login: { news: [(done) => SlavesSystem.share().sysncContent(done)] },
  commands: { ...commands, ...raid },
  catchUp: askAnew,
  pushes: {
    10: ({ pos, id, gid }) => SlavesSystem.share().dropBySlaves(pos, id, gid ? 1 : 0),
    17() {
      SlavesSystem.share().clearSlaves();
      askAnew();
    },
  },
  entrances: [
    {
      view: 'MineView',
      layer: ZIndex.Top,
      at: ['page0/building/hittest'],
      lock: { id: 12, level: MINE_LEVEL, look: 'tells', text: 'TID_UNLOCK_MINE_FUNCTION_TIPS', guide: 1 },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    MineView: undefined;
    /** The pit that is to be filled. */
    SlaveCaptureView: number | undefined;
  }
}
