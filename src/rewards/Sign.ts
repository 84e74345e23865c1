import { amounts, type ItemAmount, type Pair } from '../core/tables/ItemAmount';

const day = (thing: Pair, vip: Pair) => ({ items: amounts(thing), vipItems: amounts(vip) });

/** What each day in a row brings, and what it brings to players with a VIP level. After the last one they begin anew. */
export const Sign = [
  day([3302, 10], [5, 40]),
  day([3703, 50], [2003, 1]),
  day([3302, 15], [3301, 2]),
  day([3703, 80], [3500, 5]),
  day([3302, 20], [3400, 1]),
  day([3703, 100], [2003, 1]),
  day([2003, 100], [5, 60]),
] as const;

/** The first seven days of a new player; the last one is the grand prize. */
export const SignNew: readonly (readonly ItemAmount[])[] = [
  amounts([1, 30_000], [3207, 1], [3302, 50]),
  amounts([1, 50_000], [3208, 1], [3703, 1000]),
  amounts([1, 50_000], [8101, 500], [3500, 400]),
  amounts([1, 50_000], [2003, 50], [2004, 5]),
  amounts([1, 50_000], [8101, 800], [3500, 600]),
  amounts([1, 50_000], [2003, 50], [2004, 5]),
  amounts([1, 50_000], [3209, 1], [3303, 100]),
];
