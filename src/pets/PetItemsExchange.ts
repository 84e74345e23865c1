import type { ItemAmount } from '../core/tables/ItemAmount';

/** What the furnace makes of an item: `num` of it become `items`, choice by choice. */
export interface ExchangeRow {
  id: number;
  num: readonly number[];
  items: readonly ItemAmount[];
}

/** Five items from the plainest to the finest; each becomes any of the others. */
const families: [first: number, rows: [num: number[], made: number[]][]][] = [
  [
    3401,
    [
      [
        [11, 55, 95, 145],
        [1, 1, 1, 1],
      ],
      [
        [1, 6, 10, 15],
        [10, 1, 1, 1],
      ],
      [
        [1, 1, 10, 15],
        [50, 5, 5, 5],
      ],
      [
        [1, 1, 5, 15],
        [90, 9, 9, 9],
      ],
      [
        [1, 1, 5, 9],
        [140, 14, 14, 14],
      ],
    ],
  ],
  [
    3501,
    [
      [
        [4, 6, 9, 13],
        [1, 1, 1, 1],
      ],
      [
        [1, 6, 9, 13],
        [3, 3, 3, 3],
      ],
      [
        [1, 3, 9, 13],
        [5, 5, 5, 5],
      ],
      [
        [1, 3, 5, 13],
        [8, 8, 8, 8],
      ],
      [
        [1, 3, 9, 8],
        [12, 12, 12, 12],
      ],
    ],
  ],
];

/** The furnace's recipes by the item that goes in. */
export const PetItemsExchange: Readonly<Record<number, ExchangeRow>> = Object.fromEntries(
  families.flatMap(([first, rows]) =>
    rows.map(([num, made], i) => {
      const others = rows.map((_, other) => first + other).filter((other) => other !== first + i);
      const items = others.map((id, choice) => ({ id, nm: made[choice]! }));
      return [first + i, { id: first + i, num, items }] as const;
    }),
  ),
);
