import { SkillType } from '../core/tables/Enum';
import type { Charactar } from '../hero/Charactar';
import { skillValue } from './FunctionByItem';
import { Skill } from './Skill';
import { stat } from './stat';

/** Below this share of its health a fighter that chooses for itself heals. */
const WOUNDED = 0.7;
export const isWounded = (fighter: Charactar) => stat(fighter, 'cur_healt') < WOUNDED * stat(fighter, 'healt');

/** Chance takes so much from a plain blow, or makes so much of it. */
const WEAKEST = 0.95;
const HARDEST = 2.1;

const strikes = (fighter: Charactar, skill: number, times = 1) => times * skillValue(fighter, Skill[skill - 1]!);
/** What a fighter can take before it falls. */
const bears = (fighter: Charactar) =>
  stat(fighter, 'cur_healt') + (fighter.propertyByName('status_shielded') ? stat(fighter, 'shield_value') : 0);

/** Skills that end a fight, the surest first, and how often each of them strikes. */
const BLOWS = [
  [SkillType.Normal, 1],
  [SkillType.Double, 7],
  [SkillType.Stun, 1],
  [SkillType.Poison, 1],
] as const;

/**
 * What a fighter does at once, whatever it had in mind, when this turn decides: it ends the fight if it can, a plain blow
 * before any skill, and saves itself before the next blow could end it. Nothing in all other turns.
 */
export function instinct(fighter: Charactar, enemy: Charactar, ready: readonly number[]): number | undefined {
  const last = BLOWS.find(
    ([skill, times]) =>
      (skill === SkillType.Normal || ready.includes(skill)) && WEAKEST * strikes(fighter, skill, times) >= bears(enemy),
  );
  if (last) return last[0];
  if (HARDEST * strikes(enemy, SkillType.Normal) < bears(fighter)) return undefined;
  if (ready.includes(SkillType.Health) && isWounded(fighter)) return SkillType.Health;
  const shields = ready.includes(SkillType.Shield) && !fighter.propertyByName('status_shielded');
  return shields ? SkillType.Shield : undefined;
}
