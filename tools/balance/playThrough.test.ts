import { beforeAll, expect, test } from 'vitest';
import { prepareFights } from '../../src/battle/simulate';
import { hush } from '../../src/host/test/hush';
import { playThrough } from './playThrough';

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
    expect(Math.max(...way.map(({ stood }) => stood))).toBeLessThan(2);
    for (const { stage, seconds, turns } of way) {
      expect(seconds, `up to stage ${stage}`).toSatisfy((length: number) => length >= 12 && length <= 25);
      expect(turns, `up to stage ${stage}`).toSatisfy((count: number) => count >= 3 && count <= 6);
    }
  },
  30_000,
);
