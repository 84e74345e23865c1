import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import type { PowerKey } from '../hero/PowersVector';
import { type PetStats, properties, statsOf } from './Pets';

export interface PetStarRow extends PetStats {
  /** The step, from 1. */
  lv: number;
  /** The star that the step belongs to. */
  star: number;
  /** The player's level from which a pet can leave this step, and what that costs. */
  ca: number;
  items: readonly ItemAmount[];
}

/** So many steps make a star. */
export const STEPS = 9;

/** Each step of a star after the first raises one property, in this order. */
const RAISED: readonly PowerKey[] = [
  ...(['crit', 'dodge', 'ranged_power', 'block'] as const),
  ...(['block_chance', 'ranged_chance', 'close_power', 'healt'] as const),
];

type Values = readonly number[];
/**
 * Of each star: the properties at its first step, and what each has once it has been raised; the life dust of the first
 * eight steps, the evolution stones of the ninth, and the player's level for each.
 */
const stars: [first: Values, raised: Values, dust: Values, stones: number, levels: Values][] = [
  [
    [0, 0, 0, 0, 0, 0, 0, 0],
    [356, 43, 61, 59, 35, 35, 59, 59],
    [200, 300, 400, 500, 510, 510, 520, 530],
    140,
    [1, 1, 1, 1, 1, 1, 1, 1, 1],
  ],
  [
    [594, 66, 99, 66, 66, 66, 66, 66],
    [975, 112, 165, 130, 103, 103, 130, 130],
    [560, 580, 600, 630, 660, 690, 730, 770],
    200,
    [2, 3, 4, 5, 5, 6, 6, 6, 7],
  ],
  [
    [1229, 137, 205, 137, 136, 136, 137, 137],
    [1683, 192, 283, 213, 181, 181, 213, 213],
    [860, 910, 970, 1030, 1090, 1160, 1240, 1320],
    350,
    [8, 9, 10, 11, 11, 12, 13, 13, 14],
  ],
  [
    [1986, 221, 331, 221, 221, 221, 221, 221],
    [2577, 292, 433, 319, 279, 279, 319, 319],
    [1490, 1580, 1680, 1790, 1900, 2010, 2130, 2260],
    600,
    [15, 15, 17, 18, 20, 21, 22, 22, 23],
  ],
  [
    [2971, 330, 495, 330, 330, 330, 330, 330],
    [3774, 427, 633, 464, 409, 409, 464, 464],
    [2530, 2670, 2820, 2980, 3140, 3310, 3480, 3660],
    960,
    [24, 26, 27, 28, 29, 31, 32, 32, 33],
  ],
  [
    [4309, 479, 718, 479, 479, 479, 479, 479],
    [5411, 612, 908, 663, 587, 587, 663, 663],
    [4040, 4250, 4450, 4670, 4890, 5110, 5350, 5590],
    1460,
    [35, 37, 38, 40, 40, 42, 44, 44, 46],
  ],
  [
    [6145, 683, 1024, 683, 683, 683, 683, 683],
    [7641, 863, 1282, 932, 830, 830, 932, 932],
    [6090, 6350, 6620, 6900, 7190, 8120, 8250, 8380],
    2130,
    [47, 49, 51, 52, 54, 56, 57, 57, 59],
  ],
  [
    [8638, 960, 1440, 960, 960, 960, 960, 960],
    [10633, 1200, 1784, 1293, 1156, 1156, 1293, 1293],
    [8640, 8770, 8900, 9030, 9160, 9290, 9420, 9540],
    2420,
    [61, 62, 64, 66, 67, 67, 67, 67, 67],
  ],
  [
    [11963, 1329, 1995, 1330, 1330, 1330, 1330, 1330],
    [14569, 1643, 2444, 1764, 1586, 1586, 1764, 1764],
    [9800, 9930, 10060, 10190, 10320, 10450, 10580, 10710],
    2710,
    [67, 67, 67, 67, 67, 67, 67, 67, 67],
  ],
  [
    [16307, 1812, 2719, 1812, 1813, 1813, 1812, 1812],
    [19644, 2214, 3294, 2368, 2141, 2141, 2368, 2368],
    [10970, 11100, 11220, 11350, 11480, 11610, 11740, 11870],
    3000,
    [67, 67, 67, 67, 67, 67, 67, 67, 67],
  ],
  [[21869, 2430, 3646, 2430, 2431, 2431, 2430, 2430], [], [], 3000, [67]],
];

const rows = stars.flatMap(([first, raised, dust, stones, levels], index) =>
  levels.map((ca, step): PetStarRow => {
    const done = RAISED.slice(0, step);
    const values = properties.map(({ key }, i) => (done.includes(key) ? raised : first)[i]!);
    const grains = dust[step];
    const cost = grains ? { id: ItemId.LifeDust, nm: grains } : { id: ItemId.EvolutionStone, nm: stones };
    return { ...statsOf(values), lv: index * STEPS + step + 1, star: index + 1, ca, items: [cost] };
  }),
);

export const LAST_STAR_STEP = rows.length;

/** The steps of a pet's stars, from 1 on: what it has there, and what the next one costs. */
export const PetStar: Readonly<Record<number, PetStarRow>> = Object.fromEntries(rows.map((row) => [row.lv, row]));
