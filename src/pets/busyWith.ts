import { AssistSystem } from '../assist/AssistSystem';
import { PetMan } from './PetMan';

/** What keeps a pet from other work, as a text. */
export function busyWith(id: number) {
  const pets = PetMan.share();
  if (pets.getTravelPetID().includes(id)) return 'TID_TRAVEL';
  if (pets.getDigPetID().includes(id)) return 'TID_DIG';
  if (pets.isBeside(id)) return 'PET_SET_L';
  return AssistSystem.share().assist(id) ? 'PET_ASSIST' : undefined;
}
