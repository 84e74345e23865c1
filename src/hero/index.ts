import type { Room } from '../core/room';

export const hero: Room = {
  components: {},
};
