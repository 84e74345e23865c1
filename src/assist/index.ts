import type { Room } from '../core/room';
import { AssistSystem } from './AssistSystem';
import { freePolish } from './badges';
import { powerBy } from './IllustratedSystem';
import { sumOf } from './rules';

export const assist: Room = {
  components: {},
  login: {
    player: [
      (done) =>
        AssistSystem.share()
          .info()
          .ended(() => done()),
    ],
  },
  catchUp: () => AssistSystem.share().info(),
  levelUp: () => AssistSystem.share().lvUpupdate(),
  pushes: { 17: () => AssistSystem.share().newDay() },
  strengthens: () => sumOf([powerBy(), AssistSystem.share().powerBy()]),
  badges: [freePolish],
  entrances: [
    {
      opens: 'PetsIllustratedview',
      at: ['PetsView/root/wisdombooks'],
      lock: { id: 18, level: 12, look: 'tells', text: 'TID_UNLOCK_ASSIST_FUNCTION_TIPS' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    PetsIllustratedview: undefined;
  }
}
