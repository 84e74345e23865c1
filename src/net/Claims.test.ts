import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { host } from '../host/host';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { Claims } from './Claims';
import { Ending } from './Ending';

beforeEach(async () => {
  hush();
  await newGame();
});

/** Rewards whose claims take so many seconds each; gives how many one tap brings, and when they are shown. */
async function tapOn(count: number, seconds: number) {
  const begun = host.now();
  const shown = vi.fn();
  const left = Array.from({ length: count }, (_, key) => key);
  const ready = () =>
    left.map((key) => ({
      key,
      items: [],
      claim: (paid: (items: { id: number; nm: number }[]) => void) => {
        const end = new Ending();
        host.after(1000 * seconds, () => {
          paid([{ id: 1, nm: 1 }]);
          end.report(true);
        });
        return end;
      },
    }));
  new Claims().askAll(0, ready, ([all]) => shown(all?.nm, Math.round((host.now() - begun) / 1000)));
  await play(60);
  return shown.mock.calls;
}

test.each([
  ['all of a list', 15, 0.2, 15, 3],
  ['on a bad line what comes in ten seconds, and the rest waits', 15, 3, 4, 12],
])('one tap brings %s', async (_, count, seconds, brought, after) => {
  expect(await tapOn(count, seconds)).toEqual([[brought, after]]);
});
