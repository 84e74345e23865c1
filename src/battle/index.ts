import type { Room } from '../core/room';

export const battle: Room = {
  components: {},
};
