import type { Room } from '../core/room';

export const shop: Room = {
  components: {},
  entrances: [{ at: ['HomeView/back/right/float/shop'], lock: { id: 5, level: 1, look: 'hidden' } }],
};
