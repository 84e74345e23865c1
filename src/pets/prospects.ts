import { Item, type ItemRow } from '../core/tables/Item';
import type { PetRecord } from '../net/records';
import { powerByPet } from './PetBase';
import { FOOD, gradeObstacles, type Means, starCost, starObstacles, withFood, withGrade, withStar } from './rules';

/** Something that would make a pet stronger at once. */
export interface Prospect {
  pet: number;
  /** The page on which it is done: 1 stars, 2 grades, 3 food. */
  page: number;
  /** The combat power that it brings. */
  gain: number;
}

type Raise = (pet: PetRecord, means: Means, foods: readonly ItemRow[]) => PetRecord;

/** Each way as far as it goes with all that the player has. */
const WAYS: readonly Raise[] = [
  (pet, means) => {
    const items = { ...means.items };
    let raised = pet;
    while (!starObstacles(raised, { ...means, items }).length) {
      for (const { id, nm } of starCost(raised)) items[id] = (items[id] ?? 0) - nm;
      raised = { ...raised, ...withStar(raised) };
    }
    return raised;
  },
  (pet, means) => {
    let raised = pet;
    while (!gradeObstacles(raised, means).length) raised = { ...raised, ...withGrade(raised) };
    return raised;
  },
  (pet, means, foods) => {
    const fed = { ...pet };
    for (const food of foods) Object.assign(fed, withFood(fed, means, food, Number.POSITIVE_INFINITY).fed);
    return fed;
  },
];

/** What would help some pets, the best first. */
export function prospectsOf(pets: readonly PetRecord[], means: Means): readonly Prospect[] {
  const own = Object.keys(means.items).flatMap((id) => Item.rows[Number(id)] ?? []);
  const foods = own.filter(({ bag }) => bag === FOOD);
  const all = pets.flatMap((pet) =>
    WAYS.map((raise, index) => ({
      pet: pet.id,
      page: index + 1,
      gain: powerByPet(raise(pet, means, foods)) - powerByPet(pet),
    })),
  );
  return all.filter(({ gain }) => gain > 0).sort((a, b) => b.gain - a.gain);
}
