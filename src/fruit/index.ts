import type { Room } from '../core/room';
import { fruit as commands } from '../net/operations/fruit';
import { Turntable } from './Turntable';

export const fruit: Room = {
  components: {
    FruitMachineView: () => import('./FruitMachineView').then((module) => module.FruitMachineView),
    TurntableShareView: () => import('./TurntableShareView').then((module) => module.TurntableShareView),
  },
  commands,
  catchUp: () => Turntable.share().getTurntableTimes(),
};

declare module '../core/views/ViewMan' {
  interface Views {
    FruitMachineView: undefined;
    /** What is shared. */
    TurntableShareView: number;
  }
}
