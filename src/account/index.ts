import type { Room } from '../core/room';

export const account: Room = {
  components: {},
};
