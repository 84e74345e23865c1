import { Charactar } from '../hero/Charactar';
import { LEARNT } from '../hero/rules';
import { hasAllPoints } from './rules';

/** Whether the player's hero has all points of that kind that can ever be spent. */
export function checkMax(item: number) {
  const own = Charactar.main;
  const attributes = own?.componentByName('PropertyPoints');
  const skills = own?.componentByName('SkillComponent');
  const talents = own?.componentByName('TalentComponent');
  if (!attributes || !skills || !talents) return false;
  return hasAllPoints(item, {
    ...{ ...attributes.allocated, p: attributes.restPoint() },
    ...{ s: skills.restPoint(), ss: LEARNT[1].table.map(({ id }) => ({ id, va: skills.pointById(id) })) },
    ...{ t: talents.restPoint(), ts: LEARNT[2].table.map(({ id }) => ({ id, va: talents.pointById(id) })) },
  });
}
