import { ItemId } from '../core/tables/ItemId';

/** The item for "some equipment", of the first grade in white. The other grades follow, and then the other colours. */
const WHITE = 40003;
const GRADES = 10;
const COLOURS = 3;

/** The possible drops, by the grade of the equipment: pet food, and equipment in white, green and blue. */
export const ProbabilityDrop: readonly { readonly all: readonly number[] }[] = Array.from(
  { length: GRADES },
  (_, grade) => ({
    all: [ItemId.PetFood, ...Array.from({ length: COLOURS }, (_, colour) => WHITE + colour * GRADES + grade)],
  }),
);
