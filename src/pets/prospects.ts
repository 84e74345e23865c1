import { Item } from '../core/tables/Item';
import type { PetRecord } from '../net/records';
import { powerByPet } from './PetBase';
import { gradeObstacles, type Means, starCost, starObstacles, withAllFood, withGrade, withStar } from './rules';

/** Something that would make a pet stronger at once. */
export interface Prospect {
  pet: number;
  /** The page on which it is done: 1 stars, 2 grades, 3 food. */
  page: number;
  /** The combat power that it brings. */
  gain: number;
}

type Raise = (pet: PetRecord, means: Means) => PetRecord;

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
  (pet, means) =>
    withAllFood(
      pet,
      means,
      Object.keys(means.items).flatMap((id) => Item.rows[Number(id)] ?? []),
    ),
];

/** What would help some pets, the best first. */
export function prospectsOf(pets: readonly PetRecord[], means: Means): readonly Prospect[] {
  const all = pets.flatMap((pet) =>
    WAYS.map((raise, index) => ({
      pet: pet.id,
      page: index + 1,
      gain: powerByPet(raise(pet, means)) - powerByPet(pet),
    })),
  );
  return all.filter(({ gain }) => gain > 0).sort((a, b) => b.gain - a.gain);
}
