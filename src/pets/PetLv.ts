export interface PetLvRow {
  lv: number;
  /** Experience to the next level. */
  exp: number;
  /** The player's level from which a pet of this one can be fed. */
  ca: number;
}

export const LAST_PET_LEVEL = 300;

/** The experience that some levels take. Between two of them it rises evenly, in whole hundreds. */
const asked = [
  ...([
    [1, 10000],
    [12, 24300],
    [13, 25700],
    [35, 54300],
    [36, 55700],
    [49, 72600],
    [50, 72900],
    [60, 79600],
  ] as const),
  ...[85900, 91800, 97300, 102600, 107600, 112400, 117100, 121600].map((exp, i) => [70 + 10 * i, exp] as const),
  ...[125900, 130100, 134200, 138200, 142100, 145900, 149600, 153200].map((exp, i) => [150 + 10 * i, exp] as const),
  ...[156800, 160300, 163700, 167100, 170400, 173600, 176800, 180000].map((exp, i) => [230 + 10 * i, exp] as const),
];
function expAt(level: number) {
  const next = Math.max(
    1,
    asked.findIndex(([at]) => at >= level),
  );
  const [from, least] = asked[next - 1]!;
  const [to, most] = asked[next]!;
  return Math.round((least + ((most - least) * (level - from)) / (to - from)) / 100) * 100;
}

/** The first pet levels for which the player must have level 2, 3, 4 and so on. */
const steps = [
  ...[7, 9, 11, 13, 15, 16, 18, 19, 22, 24, 26, 27, 29, 32, 33, 35, 37, 38, 41, 43, 44, 46, 48, 51, 53, 55, 56, 58],
  ...[62, 64, 65, 67, 69, 73, 75, 76, 78, 80, 84, 86, 88, 90, 92, 97, 99, 101, 103, 105, 110, 112, 114, 116, 118],
  ...[124, 126, 128, 131, 133, 139, 141, 143, 145, 148, 155, 157, 159, 162, 164, 171],
];

/** What it takes to raise a pet from each level, from 1 on. */
export const PetLv: Readonly<Record<number, PetLvRow>> = Object.fromEntries(
  Array.from({ length: LAST_PET_LEVEL }, (_, i) => i + 1).map((lv) => [
    lv,
    { lv, exp: expAt(lv), ca: 1 + steps.filter((first) => first <= lv).length },
  ]),
);
