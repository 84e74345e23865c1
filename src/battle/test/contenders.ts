import { PetSkills } from '../../companion/PetSkills';
import { outfit } from '../../equipment/ids';
import { changesOf, fill } from '../../net/blanks';
import { type HeroRecord, heroRecord, type PetRecord } from '../../net/records';
import { LAST_PET_GRADE } from '../../pets/PetGrade';
import { LAST_PET_LEVEL } from '../../pets/PetLv';
import { LAST_PET_SKILL_LEVEL } from '../../pets/PetSkillLv';
import { LAST_STAR_STEP } from '../../pets/PetStar';
import { Pets, PetType } from '../../pets/Pets';
import { Chance } from '../Chance';
import type { Contender } from './simulate';

/** Wrong values that a message can contain. */
const JUNK: readonly unknown[] = [
  ...[null, undefined, Number.NaN, Infinity, 1e308, -5, 0.5, '', '12', 'abc', true, {}, [], [null], [1]],
  ...[[{ id: 1 }], [{ id: 3, va: 'x' }], [{ id: 2, va: 99999 }]],
];

/** A copy with some senseless fields, read in the way that the client reads messages. */
export function garbled({ hero, level }: Contender, seed: number): Contender {
  const chance = new Chance(seed);
  const fields = [...Object.keys(hero), 's', 't', 'ds', 'pets', 'lv', 'na', 'has', 'h'];
  const wrong = Array.from({ length: 3 }, () => [chance.pick(fields), chance.pick(JUNK)]);
  return {
    hero: fill(changesOf(heroRecord), { ...hero, ...Object.fromEntries(wrong) }),
    level: fill(0, seed % 4 ? level : chance.pick(JUNK)),
  };
}

const KINDS = [PetType.GROUND, PetType.FLY].map((type) => Object.values(Pets).filter(({ tp }) => tp === type));

/** Up to `count` random pets, each of another type, at any stage and with any skills. */
function randomPets(chance: Chance, count: number): Partial<PetRecord>[] {
  const skills = Object.keys(PetSkills.rows).map(Number);
  return KINDS.slice(0, count).map((kinds) => ({
    id: chance.pick(kinds)!.id,
    lv: chance.randomInt(1, LAST_PET_LEVEL + 1),
    star: chance.randomInt(1, LAST_STAR_STEP + 1),
    gd: chance.randomInt(1, LAST_PET_GRADE + 1),
    sk: Array.from({ length: 4 }, () => ({
      id: chance.pick(skills) ?? 0,
      va: chance.randomInt(1, LAST_PET_SKILL_LEVEL + 1),
    })),
  }));
}

/** A random hero of any level, with points, skills, talents and clothes that are possible at that level. */
export function randomContender(seed: number, pets?: number): Contender {
  const chance = new Chance(seed);
  const level = chance.randomInt(1, 101);
  const upTo = (most: number) => chance.randomInt(0, most + 1);
  const style = chance.randomInt(1, 16);
  const points = level * 12;
  const hero: Partial<HeroRecord> = {
    pets: randomPets(chance, pets ?? upTo(2)),
    hid: chance.randomInt(1, 3),
    ...{ sth: upTo(points), prn: upTo(points), blk: upTo(points), doe: upTo(points), crt: upTo(points) },
    ss: [1, 2, 3, 4, 5].map((id) => ({ id, va: upTo(Math.min(80, level)) })),
    ts: [2, 3, 4].map((id) => ({ id, va: upTo(Math.min(30, level)) })),
    ...{ me: upTo(level), di: upTo(level), sh: upTo(level), ha: upTo(level), dr: upTo(level), so: upTo(level) },
    ...outfit(style),
  };
  return { hero, level };
}
