import { stat } from '../battle/stat';
import type { PowerId } from '../hero/PowersVector';
import { powers } from '../hero/PowersVector';
import type { PetCast } from './PetSkill';
import { showRaise } from './shows';

/** Raises a stat of the hero at the beginning of a fight, until it ends. */
export const raise =
  (property: PowerId) =>
  ({ inst, pet, owner, fight }: PetCast) => {
    inst.buffer = true;
    const { key } = powers.find(({ id }) => id === property)!;
    pet.appendPropertyToHero(property, (stat(owner, key) * inst.mult) / 100 + inst.add);
    owner.resolveProperties();
    showRaise(fight, pet);
    return true;
  };
