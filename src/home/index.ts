import type { Room } from '../core/room';

export const home: Room = {
  components: {},
};
