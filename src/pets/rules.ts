import type { ItemRow } from '../core/tables/Item';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { MINUTE } from '../core/time';
import type { Level, PetRecord } from '../net/records';
import { dataBy } from './PetBase';
import { PetBorn } from './PetBorn';
import { LAST_PET_GRADE, PetGrade } from './PetGrade';
import { LAST_PET_LEVEL, PetLv } from './PetLv';
import { lastLevelOf, PetSkillLv } from './PetSkillLv';
import { LAST_STAR_STEP, PetStar } from './PetStar';
import type { Grow } from './Pets';

/** The rules of having and raising pets. What raises a pet returns its changed fields. */

/** The pet that each new player has. */
export const FIRST_PET = 1;

/** What the player has for raising a pet. */
export interface Means {
  /** The player's level. */
  level: number;
  gold: number;
  items: Readonly<Record<number, number>>;
}

/** What keeps a pet from being raised. */
export type PetObstacle = 'last' | 'level' | 'items' | 'copies' | 'gold' | 'grade' | 'pet level';

/** The names of those that are true, in this order. */
const obstacles = (...found: readonly [PetObstacle, boolean][]) => found.filter(([, is]) => is).map(([name]) => name);

// Having one

/** The record of a pet that the player gets, new or with one copy more. */
export const gained = (pet: PetRecord | undefined, id: number): PetRecord =>
  pet ? { ...pet, nm: pet.nm + 1 } : { id, lv: 1, star: 1, gd: 1, nm: 0, exp: 0, sk: [] };

// Stars

export const starCost = ({ star }: PetRecord): readonly ItemAmount[] => PetStar[star]?.items ?? [];

export function starObstacles(pet: PetRecord, { level, items }: Means) {
  if (pet.star >= LAST_STAR_STEP) return obstacles(['last', true]);
  return obstacles(
    ['level', level < (PetStar[pet.star]?.ca ?? 0)],
    ['items', starCost(pet).some(({ id, nm }) => (items[id] ?? 0) < nm)],
  );
}

export const withStar = ({ star }: PetRecord) => ({ star: star + 1 });

// Grades

export function gradeObstacles({ gd, nm }: PetRecord, { level }: Means) {
  if (gd >= LAST_PET_GRADE) return obstacles(['last', true]);
  return obstacles(['copies', nm < 1], ['level', level < (PetGrade[gd]?.ca ?? 0)]);
}

/** It uses up a copy. */
export const withGrade = ({ gd, nm }: PetRecord) => ({ gd: gd + 1, nm: nm - 1 });

// Levels

/** Items of this group are food for pets. */
export const FOOD = 15;

export function feedObstacles({ lv }: Pick<PetRecord, 'lv'>, { level, items }: Means, food: number) {
  if (lv >= LAST_PET_LEVEL) return obstacles(['last', true]);
  return obstacles(['level', level < (PetLv[lv]?.ca ?? 0)], ['items', !items[food]]);
}

/** Feeds one piece after the other while the pet may grow, and tells how many that took. */
export function withFood(pet: PetRecord, means: Means, { id, val }: Pick<ItemRow, 'id' | 'val'>, most: number) {
  let { lv, exp } = pet;
  let eaten = 0;
  const pieces = Math.min(most, means.items[id] ?? 0);
  while (eaten < pieces && !feedObstacles({ lv }, means, id).length) {
    eaten++;
    exp += val;
    for (let need = PetLv[lv]!.exp; exp >= need && lv < LAST_PET_LEVEL; need = PetLv[lv]!.exp) {
      exp -= need;
      lv++;
    }
  }
  return { eaten, fed: { lv, exp: lv < LAST_PET_LEVEL ? exp : 0 } };
}

// Skills

/** A skill that was not raised yet has level 1. */
export const skillLevel = (levels: readonly Level[] | undefined, skill: number) =>
  levels?.find(({ id }) => id === skill)?.va ?? 1;

export function skillObstacles({ id, lv, gd, sk }: PetRecord, { gold }: Means, skill: number) {
  const level = skillLevel(sk, skill);
  const row = PetSkillLv[level];
  if (!row || level >= lastLevelOf(skill)) return obstacles(['last', true]);
  const isKnown = dataBy(id)?.skills.some((each) => each.id === skill && each.grade <= gd);
  return obstacles(['grade', !isKnown], ['pet level', lv < row.plv], ['gold', gold < row.gold]);
}

export const skillCost = ({ sk }: PetRecord, skill: number) => PetSkillLv[skillLevel(sk, skill)]?.gold ?? 0;

export function withSkill({ sk }: PetRecord, skill: number) {
  const raised = { id: skill, va: skillLevel(sk, skill) + 1 };
  return { sk: [...sk.filter(({ id }) => id !== skill), raised] };
}

// Hatching

/**
 * When an egg hatches that has been in the nest since `start`. Castles take a share off its time, videos so many
 * milliseconds.
 */
export function hatchedAt(egg: number, start: number, castles: number, videos: number) {
  const time = (PetBorn[egg]?.time ?? 0) * MINUTE;
  return start + time - Math.ceil(time * castles) - videos;
}

/** What a rewarded video takes off, and for how long it counts; nothing where the server has no such offer. */
export function videoCut(offers: readonly (readonly number[])[] | undefined) {
  const [window, cut] = offers?.[6] ?? [];
  return window && cut ? { window: window * MINUTE, cut: cut * MINUTE } : undefined;
}

// Taking apart

/** What a copy leaves behind: life dust, evolution stones, and the essence and crystal of its quality for the furnace. */
const LEFT: Readonly<Record<Grow, readonly [dust: number, stones: number, ...left: number[]]>> = {
  ...{ C: [30, 0, 3501], B: [60, 0, 3502], A: [200, 20, 3503, 3403], S: [800, 120, 3504, 3404] },
  ...{ 'S+': [1500, 240, 3505, 3405], SSS: [3000, 480, 3505, 3405] },
};

export function melted(petId: number, copies: number): ItemAmount[] {
  const [dust, stones, ...qualities] = LEFT[dataBy(petId)?.grow ?? 'C'];
  const items = [
    { id: ItemId.LifeDust, nm: dust * copies },
    { id: ItemId.EvolutionStone, nm: stones * copies },
    ...qualities.map((id) => ({ id, nm: copies })),
  ];
  return items.filter(({ nm }) => nm > 0);
}
