import type { LeafBadge } from '../guide/Badge';
import { Hatching } from './Hatching';
import { PetMan } from './PetMan';
import { PetType } from './Pets';

/** Something has hatched and waits to be fetched. */
export const hatched: LeafBadge = {
  count: () => Hatching.share().count(),
  at: ['HomeView/back/menu/float/group/home'],
};

/** A pet that can be raised. */
export const raisable: LeafBadge = {
  count: () => PetMan.share().checkPets(),
  at: ['PetsView/root/culture'],
};

/** A pet could go along, and none of its type does. */
const choice = (button: string, type: PetType, chosen: () => number): LeafBadge => ({
  count: () => !chosen() && PetMan.share().typeNum(type),
  at: [`HeroView/back/root/petNode/${button}`],
});

/** What changes with the player's pets. */
export const badges: readonly LeafBadge[] = [
  raisable,
  choice('groundSelect', PetType.GROUND, () => PetMan.share().groundPet()),
  choice('flySelect', PetType.FLY, () => PetMan.share().flyPet()),
];
