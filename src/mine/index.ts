import type { Room } from '../core/room';
import { ZIndex } from '../core/views/ZIndex';

export const mine: Room = {
  components: {},
  entrances: [
    {
      opens: 'MineView',
      layer: ZIndex.Top,
      at: ['page0/building/hittest'],
      lock: { id: 12, level: 18, look: 'tells', text: 'TID_UNLOCK_MINE_FUNCTION_TIPS', guide: 1 },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    MineView: undefined;
  }
}
