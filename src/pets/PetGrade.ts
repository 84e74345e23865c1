import { type PetStats, statsOf } from './Pets';

/** A grade. It has no price: each next one takes a copy of the pet. */
export interface PetGradeRow extends PetStats {
  lv: number;
  /** The quality, 1 to 5, and the number behind the pet's name, 0 to 3. */
  grade: number;
  glv: number;
  /** The player's level from which a pet can leave this grade. */
  ca: number;
}

export const LAST_PET_GRADE = 20;
const GRADES_A_QUALITY = 4;

/** What each grade adds to the growth with every level. */
const steps = [5.7, 0.6, 0.9, 0.6, 0.6, 0.6, 0.6, 0.6];

/** The grades of pets, from 1 on. */
export const PetGrade: Readonly<Record<number, PetGradeRow>> = Object.fromEntries(
  Array.from({ length: LAST_PET_GRADE }, (_, i) => [
    i + 1,
    {
      ...statsOf(steps.map((step) => i * step)),
      lv: i + 1,
      grade: 1 + Math.floor(i / GRADES_A_QUALITY),
      glv: i % GRADES_A_QUALITY,
      ca: Math.max(1, 10 * (Math.floor(i / 2) - 2)),
    },
  ]),
);
