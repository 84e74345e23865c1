export interface PetSkillLvRow {
  lv: number;
  /** The price of the next level, and the level that the pet must have for it. */
  gold: number;
  plv: number;
}

/** In thousands. */
const prices = [
  ...[10, 15, 21, 38, 65, 100, 144, 198, 260, 331, 411, 499, 597, 704, 819, 943, 1076, 1218, 1369, 1529, 1697, 1875],
  ...[2061, 2257, 2460, 2673, 2896, 3125, 3366, 3614, 3871, 4137, 4413, 4696, 4989, 5291, 5601, 5921, 6249, 6587],
  ...[6932, 7287, 7651, 8024, 8405, 8796, 9195, 9603, 10020, 10446, 10880, 11325, 11777, 12238, 12709, 13187, 13676],
  ...[14173, 14678, 15193, 15716, 16249, 16790, 17340, 17900, 18467, 19043, 19630, 20224, 20827, 21439, 22061, 22691],
  ...[23329, 23977, 23977],
];

export const LAST_PET_SKILL_LEVEL = prices.length;

/** Skills that gain nothing after the second level: strength, lightning, fire, and guards against blows and stuns. */
const SOON_LEARNT: readonly number[] = [406, 407, 408, 409, 410];
export const lastLevelOf = (skill: number) => (SOON_LEARNT.includes(skill) ? 2 : LAST_PET_SKILL_LEVEL);

/** The levels of pets' skills, from 1 on. */
export const PetSkillLv: Readonly<Record<number, PetSkillLvRow>> = Object.fromEntries(
  prices.map((price, i) => [i + 1, { lv: i + 1, gold: price * 1000, plv: 1 }]),
);
