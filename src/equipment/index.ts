import type { Room } from '../core/room';
import { Refining } from './Refining';

export const equipment: Room = {
  components: {},
  login: { tables: [(done) => Refining.loadJSON(done)] },
};
