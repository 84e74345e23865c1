import type { PetSkillRow } from '../../src/companion/PetSkills';

const levelMax = 76;

/** 0 at level 1, then a value for each further level. */
const byLevel = (value: (level: number) => number) =>
  Array.from({ length: levelMax }, (_, i) => (i === 0 ? 0 : Math.round(value(i + 1) * 10) / 10));
const rising = (start: number, step: number) => byLevel((level) => start + step * (level - 2));
const always = (value: number) => byLevel(() => value);

const healthGains = [
  0, 73, 146, 219, 292, 366, 440, 515, 591, 668, 745, 824, 905, 987, 1070, 1155, 1242, 1331, 1423, 1516, 1612, 1711,
  1812, 1916, 2023, 2133, 2247, 2364, 2484, 2608, 2735, 2867, 3003, 3143, 3287, 3435, 3589, 3746, 3909, 4077, 4250,
  4428, 4612, 4801, 4996, 5196, 5403, 5615, 5834, 6059, 6291, 6529, 6774, 7026, 7284, 7550, 7824, 8104, 8393, 8689,
  8992, 9304, 9624, 9952, 10289, 10633, 10987, 11349, 11721, 12101, 12490, 12889, 13297, 13715, 14143, 14580,
];
const statGains = healthGains.map((gain) => Math.floor(gain / 9 + 0.5));
const rangedGains = [
  0, 12, 24, 36, 49, 61, 73, 86, 98, 111, 124, 137, 151, 164, 178, 193, 207, 222, 237, 253, 269, 285, 302, 319, 337,
  356, 374, 394, 414, 435, 456, 478, 500, 524, 548, 573, 598, 624, 652, 680, 708, 738, 769, 800, 833, 866, 900, 936,
  972, 1010, 1048, 1088, 1129, 1171, 1214, 1258, 1304, 1351, 1399, 1448, 1499, 1551, 1604, 1659, 1715, 1772, 1831, 1892,
  1953, 2017, 2082, 2148, 2216, 2286, 2357, 2430,
];
const healing = [
  0, 58, 151, 231, 307, 380, 452, 522, 591, 659, 726, 792, 858, 923, 988, 1052, 1116, 1179, 1242, 1304, 1366, 1428,
  1489, 1551, 1611, 1672, 1733, 1793, 1853, 1912, 1972, 2031, 2090, 2149, 2208, 2266, 2325, 2383, 2441, 2499, 2556,
  2614, 2671, 2729, 2786, 2843, 2900, 2957, 3013, 3070, 3126, 3182, 3239, 3295, 3351, 3406, 3462, 3518, 3573, 3629,
  3684, 3739, 3795, 3850, 3905, 3960, 4014, 4069, 4124, 4178, 4233, 4287, 4342, 4396, 4450, 4504,
];

type Effect = Partial<Pick<PetSkillRow, 'odds' | 'mult' | 'add' | 'darution' | 'values'>>;

function skill(id: number, configs: number[], effect: Effect): PetSkillRow {
  return { id, configs, levelMax, odds: null, mult: null, add: null, darution: null, values: null, ...effect };
}

/** Raises one of the pet's own stats. */
const raisesPet = (id: number, stat: number, add: number[], values: number[]) =>
  skill(id, [1, stat, 0], { add, values });
/** Raises the owner's odds in battle, in percent. */
const raisesOdds = (id: number, index: number, values: number[] | null) =>
  skill(id, [2, index], { add: rising(2, 0.1), values });
/** Raises one of the owner's stats as the fight starts, in percent. */
const raisesOwner = (id: number, stat: number, mult: number[]) =>
  skill(id, [3, stat, 0], { odds: always(100), mult, values: [20] });

/** The table "data/PetSkills". */
export const petSkills: readonly PetSkillRow[] = [
  raisesPet(101, 10, healthGains, [1, 48.6]),
  raisesPet(102, 11, statGains, [1, 5.4]),
  raisesPet(103, 12, rangedGains, [1, 0.018]),
  raisesPet(104, 13, statGains, [1, 24.3]),
  raisesPet(105, 14, statGains, [1, 0.018]),
  raisesPet(106, 15, statGains, [1, 0.018]),
  raisesPet(107, 16, statGains, [1, 7.2]),
  raisesPet(108, 17, statGains, [1, 0.018]),

  raisesOdds(201, 1, [3, 8, 0.85]),
  raisesOdds(202, 2, [3, 12, 0.75]),
  raisesOdds(203, 3, null),
  raisesOdds(204, 4, [3, 5, 1.03]),
  raisesOdds(205, 5, [3, 20, 1.05]),

  raisesOwner(301, 10, rising(3.3, 0.1)),
  raisesOwner(302, 11, rising(3.3, 0.1)),
  raisesOwner(303, 12, rising(8, 0.2)),
  raisesOwner(304, 13, rising(10, 0.3)),
  raisesOwner(305, 14, rising(10, 0.3)),
  raisesOwner(306, 15, rising(10, 0.3)),
  raisesOwner(307, 16, rising(8, 0.2)),
  raisesOwner(308, 17, rising(10, 0.3)),

  // In the owner's turn: blind shot, heal, cooldown reset.
  skill(401, [4, 5, 0, 6], { odds: rising(5.2, 0.2), darution: always(2), values: [5] }),
  skill(402, [4, 5, 0, 7], { odds: always(10), mult: rising(100, 0.7), add: healing, values: [40] }),
  skill(403, [4, 5, 0, 8], { odds: rising(5.2, 0.2) }),
  // When the owner is about to be hit: absorb, reflect.
  skill(404, [4, 111, 1, 0], { mult: rising(5.2, 0.2), values: [3, 5, 0.81] }),
  skill(405, [4, 111, 1, 1], { mult: rising(5.2, 0.2), values: [3, 10, 0.7] }),
  // In the owner's turn: strength, lightning shot, fire shot.
  skill(406, [4, 5, 0, 9], { odds: always(3), values: [10] }),
  skill(407, [4, 5, 0, 4], { odds: always(3) }),
  skill(408, [4, 5, 0, 5], { odds: always(3) }),
  // Guard against a deadly hit, ward against a stun.
  skill(409, [4, 111, 1, 2], { odds: always(3) }),
  skill(410, [4, 113, 1, 3], { odds: always(3) }),
];
