import { expect, test } from 'vitest';
import { playGame, report } from './playGame';

test.concurrent.each([
  { seed: 1, rich: false },
  { seed: 2, rich: true },
  { seed: 3, rich: true },
])(
  'random touches with the seed $seed break nothing, and leave client and server with the same data',
  async (player) => {
    const { failures, steps } = await playGame({ ...player, steps: 80, trace: false, talk: false });
    expect(failures.map((failure) => report(failure, player)).join('\n')).toBe('');
    expect(steps).toBeGreaterThanOrEqual(80);
  },
  300_000,
);
