import type { Room } from '../core/room';
import { PetSkills } from './PetSkills';

/** Pets beside their heroes: at home, on the road and in fights. */
export const companion: Room = {
  components: {},
  login: { tables: [(done) => PetSkills.loadJSON(done)] },
};
