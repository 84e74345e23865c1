import { sayOdds } from '../../src/core/texts/odds';
import { Suits } from '../../src/equipment/Suits';
import { PetBorn } from '../../src/pets/PetBorn';
import { goods } from '../data/goods';
import { worn } from '../data/worn';
import pets from './pets';

const petTexts: Readonly<Record<string, string>> = pets;

/** Who may hatch, and how likely: offers for money hold eggs too. */
function hatchlings(egg: number) {
  const row = PetBorn[egg];
  if (!row) return '';
  const names = row.pets.map(({ id, ht }) => ({ name: petTexts[`PET_NAME_${id}`]!, ht }));
  return names.length > 1 ? `\n可能孵出：${sayOdds(names)}` : `\n一定孵出${names[0]!.name}。`;
}

/** Names of items and sets. Worn things are described by their numbers alone. */
export default Object.fromEntries([
  ...goods.flatMap(({ id, name, description }) => [
    [`TID_ITEM_${id}`, name],
    [`TID_ITEM_DESC_${id}`, description + hatchlings(id)],
  ]),
  ...worn.map(({ id, name }) => [`TID_ITEM_${id}`, name]),
  ...Object.values(Suits).map(({ id, name }) => [`TID_SUIT_NAME_${id}`, name]),
]);
