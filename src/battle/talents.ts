import { atLevel } from '../core/tables/atLevel';
import type { Charactar } from '../hero/Charactar';
import { Talent } from '../hero/Talent';

/** Thinking ends a cooldown, faith revives, the vampire heals by the damage that it does. */
export const TalentType = { Thinking: 2, Faith: 3, Vampire: 4 } as const;

/** How often a fighter's talent helps, in percent, and how much. Both are 0 for who has not learnt it. */
export function talentOf(fighter: Charactar, id: (typeof TalentType)[keyof typeof TalentType]) {
  const level = fighter.componentByName('TalentComponent')?.pointById(id) ?? 0;
  const row = Talent.find((talent) => talent.id === id);
  return { chance: atLevel(row?.chances, level) ?? 0, value: atLevel(row?.values, level) ?? 0 };
}
