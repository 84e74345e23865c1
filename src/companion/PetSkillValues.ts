import type { PetSkillRow } from './PetSkills';

/** What a pet's skill has of one of its lists at a level, from 1; `none` where it has no such list. */
export const valueByLevel = (list: readonly number[] | null, level: number, none: number) =>
  list ? (list[Math.min(level, list.length) - 1] ?? 0) : none;

/** The chance in percent that a skill acts. */
export const value = (row: PetSkillRow | undefined, level: number) => (row ? valueByLevel(row.odds, level, 100) : 0);
