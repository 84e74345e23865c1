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

/** Thinking cools a skill down, faith revives, the vampire heals by the damage it does. */
export const Talent: readonly TalentRow[] = [
  { id: 2, maxlv: LEVELS, chances: byLevel((level) => 4 + level), values: byLevel((level) => 4 + level) },
  { id: 3, maxlv: LEVELS, chances: byLevel((level) => 2.5 + level / 2), values: byLevel((level) => 3 + 2 * level) },
  { id: 4, maxlv: LEVELS, chances: byLevel((level) => 4 + level), values: byLevel((level) => 4 + level) },
];
