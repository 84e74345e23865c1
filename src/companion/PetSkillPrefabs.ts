import { WrestleEvent } from '../battle/WrestleEvent';
import type { PetGift } from '../hero/FigurePet';
import type { PowerId } from '../hero/PowersVector';
import { actions } from './actions';
import type { Pet } from './Pet';
import type { PetSkillInst } from './PetSkill';
import { type PetSkillRow, PetSkills } from './PetSkills';
import { value, valueByLevel } from './PetSkillValues';
import { raise } from './raise';
import { commonShot } from './shots';

/** In place of a skill's id: the plain shot of some pets. */
export const COMMON = -1;

const Kind = { Common: 0, OwnProperty: 1, HeroOdds: 2, Raise: 3, Action: 4 } as const;

/** What pets can add to their heroes, by the table's index from 1. */
const GIFTS: readonly PetGift[] = [
  ...(['vampire_odds', 'relive_odds', 'skill_cool_time_reduce'] as const),
  ...(['skill_hit_effect_up', 'skill_cure_effect_up'] as const),
];

/** What a skill does in a fight. Null for one that only adds to stats, which it does here, and for an unknown one. */
export function loadSkill(pet: Pet, skill: number, level: number): PetSkillInst | null {
  if (skill === COMMON) return common;
  const row = PetSkills.rows[skill];
  const [kind, config = 0] = row?.configs ?? [];
  if (!row) return null;
  const add = valueByLevel(row.add, level, 0);
  if (kind === Kind.OwnProperty) pet.appendProperty(config as PowerId, add);
  if (kind === Kind.HeroOdds && GIFTS[config - 1]) pet.appendPropertyToHero(GIFTS[config - 1]!, add);
  if (kind === Kind.Raise) {
    return {
      ...levelled(row, level),
      evt: WrestleEvent.READY_START,
      buffer: false,
      castTo: raise(config as PowerId),
      effects: 'chongwuchuchang',
    };
  }
  return kind === Kind.Action ? actionOf(row, level) : null;
}

const common: PetSkillInst = {
  ...{ evt: WrestleEvent.TURN_SELF, odds: 100, mult: 1, add: 0, buffer: false },
  castTo: commonShot,
  effects: 'cw_gongji',
};

const levelled = (row: PetSkillRow, level: number) => ({
  odds: value(row, level),
  mult: valueByLevel(row.mult, level, 1),
  add: valueByLevel(row.add, level, 0),
  value: valueByLevel(row.darution, level, 0),
});

function actionOf(row: PetSkillRow, level: number): PetSkillInst | null {
  const [, evt = 0, buffer, index = -1] = row.configs;
  const action = actions[index];
  if (!action) return null;
  const { cast, aura, effects } = action;
  return { ...levelled(row, level), evt, buffer: !!buffer, castTo: cast, aura, effects };
}
