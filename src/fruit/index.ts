import type { Room } from '../core/room';

export const fruit: Room = {
  components: {
    FruitMachineView: () => import('./FruitMachineView').then((module) => module.FruitMachineView),
    TurntableShareView: () => import('./TurntableShareView').then((module) => module.TurntableShareView),
  },
};

declare module '../core/views/ViewMan' {
  interface Views {
    FruitMachineView: undefined;
    /** What is shared. */
    TurntableShareView: number;
  }
}
