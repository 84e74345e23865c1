import type { PowersVector } from '../hero/PowersVector';
import { PetMan } from '../pets/PetMan';
import { type CollectionBonus, PetsIllustrated } from './PetsIllustrated';
import { wisdomOf } from './rules';

/** A page of the book of wisdom. */
export interface CollectionEntry {
  petId: number;
  prop: CollectionBonus;
  /** The player has no such pet. */
  lock: boolean;
}

/** The book of wisdom: pets that the player has make all his heroes stronger. */
export const getIllustrated = (): CollectionEntry[] =>
  PetsIllustrated.map(({ id, prop: [prop] }) => ({ petId: id, prop, lock: !PetMan.share().dataByPetId(id) }));

export const powerBy = (): PowersVector => wisdomOf(getIllustrated().flatMap(({ prop, lock }) => (lock ? [] : [prop])));
