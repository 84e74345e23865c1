import type { Room } from '../core/room';

export const net: Room = {
  components: {},
};
