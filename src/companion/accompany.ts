import { Charactar } from '../hero/Charactar';
import { HomeScene } from '../home/HomeScene';
import { PetMan } from '../pets/PetMan';
import { PetType } from '../pets/Pets';
import { PetLoader } from './PetLoader';

/** Brings the pets beside the player's hero up to date, and his strength with them. */
export function accompany() {
  const pets = PetMan.share();
  const types = pets.takeChanges();
  const hero = Charactar.main;
  if (!hero) return;
  for (const type of types) {
    hero.detachPet(type);
    const pet = pets.dataByPetId(type === PetType.GROUND ? pets.groundPet() : pets.flyPet());
    if (pet) PetLoader.share().load(pet, hero, HomeScene.share().nodeByRole());
  }
  hero.resolveProperties();
}
