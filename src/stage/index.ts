import type { Room } from '../core/room';

export const stage: Room = {
  components: {},
};
