import { expect, test } from 'vitest';
import { petSkills } from '../../resources/data/petSkills';
import { powers } from '../hero/PowersVector';
import { powerByPet, skillsByUnlock, startValuse, starUpgradeValues, valuesByPet, valuesByProperty } from './PetBase';
import { PetLv } from './PetLv';
import { LAST_PET_SKILL_LEVEL, lastLevelOf } from './PetSkillLv';
import { PetStar } from './PetStar';

const young = { id: 1, lv: 1, star: 1, gd: 1 };
const close = (...values: number[]) => values.map((value) => expect.closeTo(value, 6));
const shown = (pet: typeof young) => powers.map(({ id }) => valuesByPet(pet)[id]);

test('a pet is as strong as its level, its stars and its grade make it', () => {
  expect(shown(young)).toEqual(close(55, 6.4, 6.4, 9.3, 6.4, 6.4, 6.4, 6.4));
  expect(shown({ id: 2, lv: 10, star: 10, gd: 5 })).toEqual(close(1448, 176, 123, 239, 156, 156, 156, 156));
  expect([young, { ...young, star: 2 }, { id: 2, lv: 10, star: 10, gd: 5 }].map(powerByPet)).toEqual([209, 312, 5320]);
  expect(valuesByProperty(1, 1, 95, 1)).toEqual(valuesByProperty(1, 1, 91, 1));
  expect(powerByPet({ ...young, id: 999 })).toBe(0);
});

test.each([
  [1, [356, 43, 59, 61, 59, 59, 35, 35], [0, 0, 0, 0, 0, 0, 0, 35]],
  [5, [356, 43, 59, 61, 59, 59, 35, 35], [0, 0, 0, 0, 0, 59, 0, 0]],
  [9, [356, 43, 59, 61, 59, 59, 35, 35], [238, 23, 7, 38, 7, 7, 31, 31]],
  [91, [0, 0, 0, 0, 0, 0, 0, 0], [0, 0, 0, 0, 0, 0, 0, 0]],
])('from star step %d on it gains what the screens promise', (star, ofStar, next) => {
  expect(startValuse({ ...young, star })).toEqual(close(...ofStar));
  expect(starUpgradeValues({ ...young, star })).toEqual(close(...next));
});

test('better grades can do more', () => {
  const skills = (grade: number) => skillsByUnlock(2, grade)?.map(({ id }) => id);
  expect([skills(1), skills(2)]).toEqual([
    [102, 301],
    [102, 301, 201],
  ]);
});

test('levels and stars ask for what they should', () => {
  const levels = Object.values(PetLv);
  expect([1, 20, 36, 50, 120, 300].map((lv) => PetLv[lv]!.exp)).toEqual([10000, 34800, 55700, 72900, 112400, 180000]);
  expect(levels.every(({ exp }, i) => !i || exp > levels[i - 1]!.exp)).toBe(true);
  expect([6, 7, 110, 170, 171, 300].map((lv) => PetLv[lv]!.ca)).toEqual([1, 2, 50, 69, 70, 70]);
  expect([1, 9, 18, 90].map((step) => [PetStar[step]!.items, PetStar[step]!.ca])).toEqual([
    [[{ id: 3500, nm: 200 }], 1],
    [[{ id: 3400, nm: 140 }], 1],
    [[{ id: 3400, nm: 200 }], 7],
    [[{ id: 3400, nm: 3000 }], 67],
  ]);
});

test('no level of a skill is sold that does what the one before did', () => {
  for (const { id, odds, mult, add, darution } of petSkills) {
    const does = (level: number) => [odds, mult, add, darution].map((column) => column?.[level - 1]).join();
    const last = lastLevelOf(id);
    expect([id, does(last) === does(last - 1)]).toEqual([id, false]);
    expect([id, does(last)]).toEqual([id, does(LAST_PET_SKILL_LEVEL)]);
  }
});
