import { beforeEach, expect, test } from 'vitest';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Refining, type RefiningRow } from '../equipment/Refining';
import { Calculator } from './Calculator';

const calculator = Calculator.share();
const level50 = (chance: 'chanceByDodge' | 'chanceByCrit' | 'chanceByRanged' | 'chanceByBlock' | 'reduceByBlock') =>
  calculator[chance](300, 200, 50);

test('a chance stands at its base between equals and rises with an advantage', () => {
  expect(calculator.chanceByDodge(50, 50, 37)).toBeCloseTo(10, 10);
  expect(calculator.chanceByDodge(10, 5000, 37)).toBeCloseTo(10, 10);
  expect(calculator.chanceByRanged(5, 5, 1)).toBeCloseTo(25.79, 2);
  expect(calculator.chanceByCrit(5, 5, 1)).toBeCloseTo(15.22, 2);
  expect(level50('chanceByDodge')).toBeCloseTo(13.32, 2);
  expect(level50('chanceByCrit')).toBeCloseTo(19.55, 2);
  expect(level50('chanceByRanged')).toBeCloseTo(33.13, 2);
  expect(level50('chanceByBlock')).toBeCloseTo(35.98, 2);
  expect(level50('reduceByBlock')).toBeCloseTo(0.5396, 4);
});

test('no advantage reaches the cap', () => {
  expect(calculator.chanceByDodge(1e6, 0, 100)).toBeLessThan(40);
  expect(calculator.reduceByBlock(1e6, 0, 100)).toBeLessThan(0.9);
});

test('a level outside the table counts as the nearest one in it', () => {
  expect(calculator.chanceByDodge(90, 10, 0)).toBe(calculator.chanceByDodge(90, 10, 1));
  expect(calculator.chanceByDodge(90, 10, 101)).toBe(calculator.chanceByDodge(90, 10, 100));
});

test('prices follow their rules', () => {
  expect([1, 2, 5].map((count) => calculator.costByExchangeGold(count, 4))).toEqual([
    [10, 29200],
    [20, 38100],
    [30, 47400],
  ]);
  expect([calculator.costByResetProps(), calculator.costVitByTurntable(0), calculator.costVitByTurntable(2)]).toEqual([
    10, 1, 2,
  ]);
});

test.each([
  ['gemNumByGold', [401], 3],
  ['gemNumByGold', [0], 0],
  ['gemNumCoolDown', [30_000], 0],
  ['gemNumCoolDown', [90_000], 3],
  ['costGemByTime', [0], 0],
  ['costGemByTime', [1000], 1],
  ['costGemByTime', [600_000], 12],
  ['costByModifyName', [], 20],
  ['costByModifyFigure', [], 50],
  ['costByBuyStageTimes', [2], 20],
  ['costByBuyStageTimes', [3], 30],
  ['costByBuyStageTimes', [4], 10],
  ['costByExchangeVit', [], [6, 5, 4, 1]],
  ['costVitByCastleFight', [], 10],
  ['maxByCastle', [], 75],
  ['costItemByEqu', [1, 0, 0], { id: 3703, nm: 300 }],
  ['costItemByEqu', [1, 15, 0], 999_999_999],
  ['costGoldByBaseUpgrade', [21], 7_940_000],
  ['timeByBaseUpgrade', [100], 999_999_999],
  ['costGoldByCastleRepair', [0, 2], 999_999_999],
] as const)('%s of %j is %j', (price, about, expected) => {
  BasicConfig.share().sysncContent({ is: { healt: [1, 2, 3, 4, 5, 6], up_name_image: [-1, 50] } });
  const rule = calculator[price] as (...about: number[]) => unknown;
  expect(rule.apply(calculator, [...about])).toEqual(expected);
});

beforeEach(() => {
  const sword = {
    prop1: [{ id: 1, nm: 50 }],
    prop2: [{ id: 12, nm: 7 }],
    prop3: null,
    refining1: [5, 11],
    refining2: [1, 2],
    refining3: null,
    upExp: [100, 200],
  };
  Refining.replace({ 5001: sword as unknown as RefiningRow });
});

test.each([
  [0, 0, 50],
  [99, 0, 50],
  [100, 1, 55],
  [299, 1, 55],
  [300, 2, 61],
  [5000, 2, 61],
])('experience %i is refining level %i', (experience, level, strength) => {
  expect(calculator.refiningLevel(5001, experience)).toBe(level);
  expect(calculator.equipmentProperty(5001, 1, experience)).toBe(strength);
});
