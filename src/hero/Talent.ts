/** One talent; the lists are read at level - 1. */
export interface TalentRow {
  id: number;
  maxlv: number;
  /** Percent. */
  chances: readonly number[];
  values: readonly number[];
}

const LEVELS = 30;
const byLevel = (value: (level: number) => number) => Array.from({ length: LEVELS }, (_, i) => value(i + 1));

/** The first shortens the cooldown of skills, the second revives, the third heals by the damage that is dealt. */
export const Talent: readonly TalentRow[] = [
  { id: 2, maxlv: LEVELS, chances: byLevel((level) => 4 + level), values: byLevel((level) => 4 + level) },
  { id: 3, maxlv: LEVELS, chances: byLevel((level) => 2.5 + level / 2), values: byLevel((level) => 3 + 2 * level) },
  { id: 4, maxlv: LEVELS, chances: byLevel((level) => 4 + level), values: byLevel((level) => 4 + level) },
];
