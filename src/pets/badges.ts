import type { LeafBadge } from '../locks/Badge';
import { Hatching } from './Hatching';
import { PetMan } from './PetMan';
import { PetType } from './Pets';

/** No pet of a type is beside the hero, though the player has one. */
const choice = (button: string, type: PetType, chosen: () => number): LeafBadge => ({
  count: () => !chosen() && PetMan.share().typeNum(type),
  at: [`HeroView/back/root/petNode/${button}`],
});

export const badges: readonly LeafBadge[] = [
  // Something has hatched and waits to be fetched.
  { count: () => Hatching.share().count(), at: ['HomeView/back/menu/float/group/home'] },
  // A pet can be raised.
  { count: () => PetMan.share().checkPets(), at: ['PetsView/root/culture'] },
  choice('groundSelect', PetType.GROUND, () => PetMan.share().groundPet()),
  choice('flySelect', PetType.FLY, () => PetMan.share().flyPet()),
];
