import { expect, test } from 'vitest';
import { Battle_Prop } from '../battle/Battle_Prop';
import { Skill } from '../battle/Skill';
import { type CharactarRow, Charactars } from './Charactars';
import { Spines } from './Spines';

test('known monsters have their known strength', () => {
  const row = (id: number) => {
    const { spine, healt, close_power, block, crit, dodge, ranged_chance } = Charactars[id]!;
    return [spine, healt, close_power, block, crit, dodge, ranged_chance];
  };
  expect([11, 61, 71, 111, 113, 181, 353].map(row)).toEqual([
    ['yemanren', 143, 18, 27, 1000, 13, 1000],
    ['dijingxiaotou', 750, 38, 79, 79, 39, 1000],
    ['dijingcike', 830, 41, 90, 90, 45, 90],
    ['long', 1057, 109, 108, 108, 54, 108],
    ['yemanren', 1247, 169, 108, 108, 54, 108],
    ['buluozhanshi', 1785, 175, 167, 237, 83, 167],
    ['wakuangjiqiren', 9247, 711, 407, 477, 238, 407],
  ]);
});

test('the last of each three monsters is the strongest', () => {
  for (const { id, healt, close_power } of Object.values(Charactars)) {
    const next = id % 10 && Charactars[id + 1];
    if (!next || id < 10) continue;
    expect(next.healt, `monster ${next.id}`).toBeGreaterThanOrEqual(healt);
    expect(next.close_power, `monster ${next.id}`).toBeGreaterThanOrEqual(close_power);
  }
});

test('each boss is a little stronger than the one before', () => {
  for (let stage = 12; stage <= 352; stage++) {
    const [before, boss] = [stage - 1, stage].map((at) => Charactars[at * 10 + 3]!) as [CharactarRow, CharactarRow];
    for (const stat of ['healt', 'close_power', 'block'] as const) {
      const growth = boss[stat] / before[stat];
      expect(growth, `${stat} at stage ${stage}`).toSatisfy((by: number) => by >= 1 && by < 1.2);
    }
  }
});

test('skeletons keep their numbers', () => {
  expect(Object.keys(Spines)).toHaveLength(154);
  expect([Spines.men, Spines.stun, Spines.tuboshu, Spines.refrigerator].map((row) => row?.spineId)).toEqual([
    3, 60, 109, 154,
  ]);
});

test('skills grow along one curve', () => {
  const at = [1, 2, 5, 10, 20, 30, 40, 41, 50, 60, 70, 80];
  const added = (list?: readonly number[]) => at.map((level) => list?.[level - 1]);
  expect(added(Skill[0]?.normalAdd)).toEqual([10, 13, 35, 93, 264, 489, 756, 785, 1061, 1398, 1766, 2161]);
  expect(added(Skill[3]?.normalAdd)).toEqual([105, 139, 365, 976, 2771, 5130, 7941, 8244, 11140, 14684, 18543, 22692]);
  expect(added(Skill[1]?.buffAdd)).toEqual([15, 20, 53, 141, 400, 741, 1147, 1191, 1609, 2121, 2678, 3278]);
  expect([Skill[0]?.normalMult[79], Skill[3]?.normalMult[79]]).toEqual([0.256, 2.685]);
});

test('the chance curves have a row for each level', () => {
  expect(Battle_Prop).toHaveLength(100);
  expect(Battle_Prop[69]?.dodge1).toBe(356);
  expect(Battle_Prop[99]).toMatchObject({ range2: 11467, dodge2: 17200, crit2: 14333 });
});
