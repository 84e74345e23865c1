import { atLevel } from '../core/tables/atLevel';
import type { Charactar } from '../hero/Charactar';
import { Talent } from '../hero/Talent';

/** Thinking can end a cooldown, faith can revive the fighter, and the vampire heals it by the damage that it deals. */
export const TalentType = { Thinking: 2, Faith: 3, Vampire: 4 } as const;

/** The chance of a fighter's talent, in percent, and its strength. Both are 0 if the fighter has not learnt it. */
export function talentOf(fighter: Charactar, id: (typeof TalentType)[keyof typeof TalentType]) {
  const level = fighter.componentByName('TalentComponent')?.pointById(id) ?? 0;
  const row = Talent.find((talent) => talent.id === id);
  return { chance: atLevel(row?.chances, level) ?? 0, value: atLevel(row?.values, level) ?? 0 };
}
