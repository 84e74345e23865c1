import type { Room } from '../core/room';
import { HeroStand } from './HeroStand';
import { PetBehavior } from './PetBehavior';
import { PetSkills } from './PetSkills';

/** Pets beside their heroes: at home, on the road and in fights. */
export const companion: Room = {
  components: { PetBehavior, HeroStand },
  login: { tables: [(done) => PetSkills.loadJSON(done)] },
};
