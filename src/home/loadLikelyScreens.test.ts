import { expect, test, vi } from 'vitest';
import { host } from '../host/host';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { UserSystem } from '../net/UserSystem';
import { loadLikelyScreens } from './loadLikelyScreens';

test.each([
  [0, 9],
  [50, 8],
  [124, 0],
])(
  'at step %d of the tutorial %d screens are loaded in advance, and the game begins even if that fails',
  async (step, count) => {
    hush();
    vi.spyOn(UserSystem.share(), 'hostUser').mockReturnValue({ contentBy: () => step } as never);
    const asked = new Set<string>();
    vi.spyOn(host.resources, 'text').mockImplementation(async (path) => {
      asked.add(path);
      throw new Error('away');
    });
    const done = vi.fn();
    loadLikelyScreens(done);
    await play(0.2);
    expect([asked.size, done.mock.calls.length]).toEqual([count, 1]);
  },
);
