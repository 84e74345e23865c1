import { expect, test, vi } from 'vitest';
import { newClient } from '../account/test/client';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { play } from '../host/test/play';
import { playerGems } from '../net/UserSystem';
import { GemStore, ProductKind } from '../shop/GemStore';
import { enters, phones, settle } from './test/phones';

const PACK = GemStore.find(({ storeName, tp }) => storeName === 'oppo' && tp === ProductKind.Gems)!;

test.each([
  ['LocalWrapper', 'at once'],
  ['NativeWrapper', 'at once'],
  ['NativeWrapper', 'late'],
  ['OppoWrapper', 'at once'],
  ['OppoWrapper', 'late'],
  ['VivoWrapper', 'at once'],
  ['VivoWrapper', 'late'],
] as const)('%s: whenever the game is closed during a payment, the paid goods come once (%s)', async (name, word) => {
  const counts = new Set<number>();
  for (let moment = 0; moment < 1.2; moment += 0.1) {
    const phone = phones[name]();
    const { host } = phone;
    await enters(name);
    const gems = playerGems();
    host.latency = 120;
    zorvPlatform.purchase(PACK.pid, '一袋钻石', PACK.price);
    await play(moment);
    if ('pay' in phone) await phone.pay();
    if (word === 'at once') settle(phone);
    host.latency = 0;

    newClient(undefined, phone);
    await enters(name);
    await play(5);
    settle(phone);
    await play(5);
    const paid = phone.paid().length;
    expect([moment, playerGems() - gems]).toEqual([moment, 120 * paid]);
    expect([moment, paid > 0 && host.stored.has('openOrders')]).toEqual([moment, false]);
    counts.add(paid);
  }
  expect(counts).toEqual(new Set([0, 1]));
});

test('what the server refuses in local play was not bought, and the player knows why', async () => {
  const { server, toasts, pay, host } = phones.LocalWrapper();
  await enters('LocalWrapper');
  const answered = vi.fn();
  zorvPlatform.purchase(PACK.pid, '一袋钻石', PACK.price, answered);
  server.faults.set('test/pay', { refuse: 5 }, 1);
  await play(0.5);
  await pay();
  await play(20);
  expect([answered.mock.calls, toasts.at(-1), host.stored.has('openOrders')]).toEqual([
    [[false, PACK.pid]],
    'TID_ERROR_TIPS_5',
    false,
  ]);
});
