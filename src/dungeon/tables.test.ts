import { expect, test } from 'vitest';
import { Charactars } from '../hero/Charactars';
import { DungeonDaily } from './DungeonDaily';
import { DungeonTrial } from './DungeonTrial';

test('known stages and floors keep their monsters and their rewards', () => {
  const daily = (wanted: number) => {
    const { easy, limit, items } = DungeonDaily.find(({ id }) => id === wanted)!;
    return [limit, ...easy, ...items.flatMap(({ id, nm }) => [id, nm])];
  };
  expect([101, 103, 305, 408].map(daily)).toEqual([
    [20, 221, 222, 223, 9, 13_800],
    [40, 421, 322, 423, 9, 45_500],
    [64, 861, 862, 863, 3703, 90],
    [96, 2881, 2882, 2883, 3303, 25],
  ]);
  const floor = (wanted: number) => DungeonTrial[wanted - 1]!.items.flatMap(({ id, nm }) => [id, nm]);
  expect([1, 2, 10, 73, 80, 160, 192, 194, 195, 196, 200].map(floor)).toEqual([
    ...[
      [2003, 2],
      [3500, 50],
      [3207, 1],
      [1, 61_000],
      [3208, 1],
      [3209, 1],
    ],
    ...[
      [3500, 1130],
      [3400, 480],
      [2, 20],
      [2007, 21_000],
      [3209, 1],
    ],
  ]);
  expect([1, 2, 200].map((wanted) => DungeonTrial[wanted - 1]!.easy)).toEqual([
    [100011, 100011, 100011],
    [100021, 100022, 100023],
    [102001, 102002, 102003],
  ]);
});

test('deep in each place sits its own lord, and on each tenth floor a dragon; nobody meets the same figure twice in a fight', () => {
  const figures = (easy: readonly number[]) => easy.map((id) => Charactars[id]!.spine);
  const deep = DungeonDaily.filter(({ id }) => id % 100 > 2);
  const lords = deep.map(({ tp, easy }) => `${tp} ${figures(easy).at(-1)}`);
  expect(new Set(lords).size).toBe(4);
  expect(DungeonTrial.filter(({ easy }) => /long/.test(figures(easy).at(-1)!)).map(({ id }) => id % 10)).toEqual(
    Array(20).fill(0),
  );
  for (const { id, easy } of [...DungeonDaily, ...DungeonTrial.slice(1)])
    expect(new Set(figures(easy)).size, `in ${id}`).toBe(3);
});

test('each floor is harder than the one before', () => {
  const strength = ({ easy }: (typeof DungeonTrial)[0]) => Charactars[easy.at(-1)!]!.healt;
  for (const [index, floor] of DungeonTrial.entries())
    if (index) expect(strength(floor)).toBeGreaterThanOrEqual(strength(DungeonTrial[index - 1]!));
});
