import { ViewMan } from '../core/views/ViewMan';
import { enter } from '../home/enter';
import { PetMan } from './PetMan';
import { prospectsOf } from './prospects';

/** Where a pet always can do with something. */
const FOOD_PAGE = 3;

/** What can be done at once for the pets that go along, the best first. */
export const companionProspects = () => prospectsOf(PetMan.share().companions(), PetMan.share().means());

/** Takes the player to the pet that goes along, on the page where most can be done for it. */
export function raiseCompanion() {
  const pets = PetMan.share();
  const [best] = companionProspects();
  const [first] = pets.companions();
  const raisable = first ? pets.checkPetAll(first).indexOf(true) + 1 : 0;
  const beginning = best ?? { pet: first?.id, page: raisable || FOOD_PAGE };
  enter('PetsView', () => pets.countPet() && ViewMan.share().pushView('PetsCultureView', beginning));
}
