import type { Room } from './room';

export const core: Room = {
  components: {},
};
