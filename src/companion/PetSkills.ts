import { JsonTable } from '../core/tables/JsonTable';

/** A pet's skill. Each list has an entry for every level, from 1 on. */
export interface PetSkillRow {
  id: number;
  /** The kind, then what it acts on: a stat, or an event, whether it shows as a status, and the action. */
  configs: readonly number[];
  levelMax: number;
  /** Chance in percent; null acts always. */
  odds: readonly number[] | null;
  /** In percent. */
  mult: readonly number[] | null;
  add: readonly number[] | null;
  /** Rounds of a fight. */
  darution: readonly number[] | null;
  values: readonly number[] | null;
}

export const PetSkills = new JsonTable<PetSkillRow>('PetSkills');
