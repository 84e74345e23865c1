/** What can hatch, and how often compared with the others. */
export interface Hatchling {
  id: number;
  ht: number;
}

export interface PetBornRow {
  /** The egg's item. */
  id: number;
  /** In minutes. */
  time: number;
  pets: readonly Hatchling[];
}

type Chance = [weight: number, ...pets: number[]];
const eggs: [egg: number, minutes: number, ...chances: Chance[]][] = [
  [3201, 5, [1000, 1], [800, 17], [500, 22, 29], [200, 33, 34, 36]],
  [3202, 15, [1000, 1, 81], [800, 17, 97], [500, 22, 29, 101, 102], [400, 34], [200, 33, 36, 113, 118, 124]],
  [3203, 15, [200, 29]],
  [3204, 30, [200, 34]],
  [3205, 30, [200, 34]],
  [3206, 30, [200, 33, 34, 36, 113, 118, 124]],
  [3207, 3, [100, 1, 81]],
  [3208, 6, [100, 17, 22, 97, 102, 29, 101, 5]],
  [3209, 15, [100, 33, 113, 34, 36, 118, 124, 2, 3, 4]],
];

/** The eggs by their item. */
export const PetBorn: Readonly<Record<number, PetBornRow>> = Object.fromEntries(
  eggs.map(([id, time, ...chances]) => {
    const pets = chances.flatMap(([ht, ...ids]) => ids.map((pet) => ({ id: pet, ht })));
    return [id, { id, time, pets }];
  }),
);
