import { ItemId } from '../core/tables/ItemId';
/** One grade of a slot: what it adds to the hero and what the next level costs, both by star (0 to 5). */
export interface EquRow {
  /** The grade, 1 to 15. */
  id: number;
  upgradeitems: { id: number; nm: number }[];
  /** Attribute points. */
  strength: number[] | null;
  accuracy: number[] | null;
  block: number[] | null;
  dodge: number[] | null;
  crit: number[] | null;
  /** Derived stats, added as they are. */
  healt: number[] | null;
  close_power: number[] | null;
  ranged_chance: number[] | null;
  ranged_power: number[] | null;
  block_chance: number[] | null;
  block_power: number[] | null;
  dodge_chance: number[] | null;
  crit_chance: number[] | null;
  equ_type?: number;
}

/** A look of the face: the pictures that it puts into the figure's slots. */
export interface LookRow {
  /** The look's number, from 1. */
  id: number;
  solt: string[];
  picture: string[] | null;
  skin?: string;
}

const costs = [
  [300, 470, 612, 703, 778, 841],
  [899, 951, 1000, 1044, 1088, 1128],
  [1166, 1203, 1239, 1272, 1306, 1338],
  [1368, 1399, 1428, 1457, 1485, 1511],
  [1539, 1564, 1590, 1615, 1640, 1664],
  [1687, 1711, 1734, 1757, 1778, 1801],
  [1822, 1843, 1865, 1885, 1905, 1926],
  [1946, 1965, 1985, 2005, 2023, 2042],
  [2061, 2079, 2097, 2116, 2133, 2151],
  [2169, 2186, 2203, 2220, 2237, 2254],
  [2271, 2287, 2303, 2320, 2336, 2352],
  [2367, 2384, 2398, 2415, 2430, 2445],
  [2460, 2475, 2490, 2505, 2520, 2535],
  [2549, 2563, 2578, 2592, 2606, 2621],
  [2634, 2649, 2662, 2676, 2690, 2703],
];

const points = [
  [4, 8, 12, 16, 20, 28],
  [33, 37, 41, 45, 49, 57],
  [62, 66, 70, 75, 79, 88],
  [92, 97, 101, 106, 111, 120],
  [125, 130, 135, 140, 145, 155],
  [161, 166, 171, 177, 183, 194],
  [200, 206, 212, 218, 224, 237],
  [243, 250, 256, 263, 270, 284],
  [291, 299, 306, 314, 321, 337],
  [345, 353, 362, 370, 379, 397],
  [405, 415, 424, 433, 443, 463],
  [473, 483, 493, 504, 515, 537],
  [548, 559, 571, 582, 594, 619],
  [631, 644, 657, 670, 683, 710],
  [724, 738, 752, 766, 781, 811],
];

const health = [
  [40, 80, 120, 160, 200, 280],
  [321, 361, 402, 443, 484, 567],
  [608, 650, 693, 736, 779, 866],
  [910, 955, 1000, 1046, 1092, 1185],
  [1233, 1281, 1330, 1379, 1430, 1532],
  [1584, 1636, 1690, 1744, 1799, 1912],
  [1969, 2027, 2086, 2146, 2208, 2332],
  [2396, 2461, 2526, 2593, 2662, 2801],
  [2871, 2944, 3017, 3092, 3168, 3323],
  [3402, 3483, 3565, 3649, 3734, 3907],
  [3996, 4086, 4177, 4271, 4366, 4560],
  [4658, 4759, 4861, 4965, 5071, 5287],
  [5397, 5509, 5623, 5739, 5857, 6097],
  [6219, 6343, 6469, 6598, 6729, 6995],
  [7130, 7268, 7408, 7550, 7695, 7989],
];

/** What a strengthened slot can raise. */
export type SlotBonus = Exclude<keyof EquRow, 'id' | 'upgradeitems' | 'equ_type'>;

/** A slot raises one stat, by the given amounts for each grade and star. */
function slot(raised: SlotBonus, amounts: number[][]): readonly EquRow[] {
  return amounts.map((byStar, grade) => ({
    id: grade + 1,
    upgradeitems: (costs[grade] ?? []).map((nm) => ({ id: ItemId.StrengtheningStone, nm })),
    strength: null,
    accuracy: null,
    block: null,
    dodge: null,
    crit: null,
    healt: null,
    close_power: null,
    ranged_chance: null,
    ranged_power: null,
    block_chance: null,
    block_power: null,
    dodge_chance: null,
    crit_chance: null,
    [raised]: byStar,
  }));
}

/** Close weapon. */
export const Equs1 = slot('strength', points);
/** Ranged weapon. */
export const Equs2 = slot('accuracy', points).map((row) => ({ ...row, equ_type: 1 }));
/** Shield. */
export const Equs3 = slot('block', points);
/** Hat. */
export const Equs4 = slot('crit', points);
/** Corselet. */
export const Equs5 = slot('healt', health);
/** Shoes. */
export const Equs6 = slot('dodge', points);

const looks = (count: number, row: (look: number) => Omit<LookRow, 'id'>): readonly LookRow[] =>
  Array.from({ length: count }, (_, i) => ({ id: i + 1, ...row(i + 1) }));

const hairSlots = [1, 2, 3, 4, 5, 6].map((style) => `toufa${style}_`);

/** Hair. */
export const Equs7 = looks(6, (look) => ({ skin: `toufa${look}`, solt: hairSlots, picture: null }));
/** Eyes. */
export const Equs8 = looks(7, (look) => ({ solt: ['yanjing'], picture: [`yanjing${look}`] }));
/** Mouth. */
export const Equs9 = looks(7, (look) => ({ solt: ['zuiba'], picture: [`zuiba${look}`] }));

/** The strengthening tables, by slot number less one. */
export const strengthening = [Equs1, Equs2, Equs3, Equs4, Equs5, Equs6] as const;
