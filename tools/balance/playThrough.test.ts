import { beforeAll, expect, test } from 'vitest';
import { prepareFights } from '../../src/battle/test/simulate';
import { hush } from '../../src/host/test/hush';
import { playThrough } from './playThrough';

/** Months of play, on a machine that may have much else to do. */
const HANGS = 300_000;

beforeAll(async () => {
  hush();
  await prepareFights();
});

test.each([1, 2, 3])(
  'player %d has something new every day, and the first chapter behind him in some days',
  (seed) => {
    const way = playThrough(seed, 80);
    const at = (wanted: number) => way.find(({ stage }) => stage === wanted)!;
    expect(at(10).day).toBeLessThan(0.05);
    expect(at(60).day).toBeGreaterThan(1);
    expect(at(60).day).toBeLessThan(4);
    expect(Math.max(...way.map(({ longestWait }) => longestWait))).toBeLessThan(24);
    expect(Math.max(...way.map(({ stood }) => stood))).toBeLessThan(1.5);
    for (const { stage, seconds, turns } of way) {
      expect(seconds, `up to stage ${stage}`).toSatisfy((length: number) => length >= 12 && length <= 25);
      expect(turns, `up to stage ${stage}`).toSatisfy((count: number) => count >= 3 && count <= 6);
    }
  },
  HANGS,
);

test(
  'who does all of it each day comes higher in the tower every few days, and is far from its roof after a month',
  () => {
    const floors = playThrough(1, 180)
      .filter(({ day }) => day > 2)
      .map(({ floor }) => floor);
    for (const [index, floor] of floors.entries()) if (index) expect(floor).toBeGreaterThan(floors[index - 1]!);
    expect(floors.at(-1)).toSatisfy((floor: number) => floor > 60 && floor < 120);
  },
  HANGS,
);
