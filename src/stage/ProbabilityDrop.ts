import { ItemId } from '../core/tables/ItemId';

/** "Some equipment" of the first grade in white; its other grades follow it, and then the other colours. */
const WHITE = 40003;
const GRADES = 10;
const COLOURS = 3;

/** What may drop, by the grade of the equipment: pet food, and equipment in white, green and blue. */
export const ProbabilityDrop: readonly { readonly all: readonly number[] }[] = Array.from(
  { length: GRADES },
  (_, grade) => ({
    all: [ItemId.PetFood, ...Array.from({ length: COLOURS }, (_, colour) => WHITE + colour * GRADES + grade)],
  }),
);
