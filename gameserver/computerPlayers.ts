import { curve } from '../src/core/tables/curve';
import { SkillType } from '../src/core/tables/Enum';
import { amountOf } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';
import { levelRow } from '../src/core/tables/Level';
import type { Numbered } from '../src/net/contract';
import { ATTRIBUTES, type HeroRecord, type OtherUserHero, type PetRecord } from '../src/net/records';
import { skillsByUnlock } from '../src/pets/PetBase';
import { newHero } from './Player';
import { strengthOf } from './strength';

/** The names of the computer's players. */
export const names = [
  ...['小满', '阿福', '青禾', '石头', '豆包', '晚风', '麦子', '团子', '阿九', '松果', '南星', '米粒'],
  ...['木木', '云朵', '大山', '铃铛', '栗子', '半夏', '阿布', '小鹿', '老胡', '星野', '糯米', '长安'],
];
const FIRST_ID = 1001;
const FIRST_LEVEL = 2;
const LAST_OUTFIT = 15;

/** Their skills. None of them heals, or a duel might not end. */
const BLOWS = [SkillType.Double, SkillType.Poison, SkillType.Stun];

const GROUND_PETS = [1, 22, 5, 17, 29, 34, 33, 3, 4, 2, 36];
const FLYING_PETS = [81, 102, 101, 97, 113, 124, 118];
/** The levels from which they have a pet beside them, and another one above. */
const PET_LEVELS = [4, 12];

/** Pets as players of that level have them. */
function petsOf(index: number, level: number): PetRecord[] {
  const kinds = [GROUND_PETS, FLYING_PETS].filter((_, type) => level >= PET_LEVELS[type]!);
  return kinds.map((ids) => {
    const id = ids[index % ids.length]!;
    const gd = 1 + Math.floor(level / 10);
    const sk = (skillsByUnlock(id, gd) ?? []).map((skill) => ({
      id: skill.id,
      va: Math.max(1, Math.floor(level / 3)),
    }));
    return { id, lv: level, star: Math.max(1, Math.floor(level / 2)), gd, nm: 0, exp: 0, sk };
  });
}

/** The combat power of players at a level, if they use what they find. */
const power = curve([
  [2, 2200],
  [6, 7000],
  [12, 14_000],
  [17, 19_000],
  [20, 29_000],
  [35, 50_000],
  [50, 105_000],
  [70, 220_000],
  [90, 600_000],
]);
/** The power that an attribute point adds, and the least number of points for each level. */
const POINT = 13.5;
const LEAST = 5;

/** Half of the points go into strength, the rest is spread evenly. */
const spend = (points: number) =>
  Object.fromEntries(ATTRIBUTES.map((key) => [key, points / (key === 'sth' ? 2 : 2 * (ATTRIBUTES.length - 1))]));

/** As many points for skills as the levels have brought. */
function skillsAt(level: number) {
  const points = Array.from({ length: level }, (_, i) => amountOf(levelRow(i + 1).gifts, ItemId.SkillPoint));
  const va = Math.floor(points.reduce((sum, nm) => sum + nm, 0) / BLOWS.length);
  return va ? BLOWS.map((id) => ({ id, va })) : [];
}

export type WholeHero = Numbered<OtherUserHero> & { ho: HeroRecord };

/**
 * A computer's player at a level, as strong as players are there. Looks follow from the id; `taste` is how many outfits
 * he is ahead of others.
 */
export function computerPlayer(uid: number, na: string, level: number, taste = 0): WholeHero {
  const i = uid - FIRST_ID;
  const looks = { hid: 1 + (i % 2), h: 1 + (i % 6), e: 1 + (i % 7), m: 1 + ((3 * i) % 7) };
  const slots = { me: level, di: level, sh: level, ha: level, dr: level, so: level };
  const pets = petsOf(i, level);
  const pids = [pets[0]?.id ?? 0, pets[1]?.id ?? 0];
  const wearing = (style: number): HeroRecord => ({
    ...{ ...newHero(looks, { na, cd: uid }, style), ...slots },
    ...{ lv: level, ss: skillsAt(level), pets, pids },
  });
  const pointsIn = (hero: HeroRecord) => (power(level) - strengthOf(hero)) / POINT;
  // Some outfits are worth many levels: nobody wears one that alone would make him too strong.
  let style = Math.min(LAST_OUTFIT, Math.max(1, 1 + taste + Math.floor((level - FIRST_LEVEL) / 6)));
  while (style > 1 && pointsIn(wearing(style)) < LEAST * level) style--;
  const hero = wearing(style);
  const ho = { ...hero, ...spend(Math.max(LEAST * level, Math.round(pointsIn(hero)))) };
  return { uid, suid: uid, na, ca: level, ps: [], hd: 1 + (i % 6), hul: '', ho: { ...ho, ft: strengthOf(ho) } };
}

/** The computer's players whom everybody can meet, each a few levels above the one before. */
export const computerPlayers: readonly WholeHero[] = names.map((na, i) =>
  computerPlayer(FIRST_ID + i, na, FIRST_LEVEL + 3 * i),
);
