import { expect, test, vi } from 'vitest';
import { ServerSystem } from '../account/ServerSystem';
import { enterGame, newClient, tap, view } from '../account/test/client';
import { createPlatform, wrappers, zorvPlatform } from '../core/app/zorvPlatform';
import { play } from '../host/test/play';
import { playerGems } from '../net/UserSystem';
import { GemStore, ProductKind } from '../shop/GemStore';
import { LocalWrapper } from './LocalWrapper';
import { NativeWrapper } from './NativeWrapper';
import { OpenOrders } from './OpenOrders';
import type { StandInView } from './StandInView';
import standInLayout from './StandInView.layout';
import { newPhone } from './test/quickGame';

const PACK = GemStore.find(({ storeName, tp }) => storeName === 'oppo' && tp === ProductKind.Gems)!;

/** Phones with the orders for which the platform has the money. */
const phones = {
  LocalWrapper() {
    const client = newClient({ StandInView: standInLayout });
    wrappers.LocalWrapper = LocalWrapper;
    const paid: null[] = [];
    /** The player chooses a late payment on the page. The game itself tells the server of it. */
    const pay = async () => {
      tap(await view<StandInView>('StandInView'), 'back.root.answer2');
      paid.push(null);
    };
    return { ...client, paid: () => paid, pay };
  },
  NativeWrapper() {
    const client = newClient();
    const { host } = client;
    Object.assign(host.facts, { native: true, platform: 'native', os: 'android' });
    const paid: string[] = [];
    host.callNative = (_, method, record) => {
      if (method === 'loginWithThird') host.after(10, () => host.answers.loginCallback!(30, 'ann', 'token'));
      if (method !== 'pay') return;
      paid.push(JSON.parse(String(record)).memo.split(':')[0]);
      host.after(300, () => host.answers.purchaseCallback!(true));
      return true;
    };
    wrappers.NativeWrapper = NativeWrapper;
    return { ...client, paid: () => paid };
  },
  OppoWrapper() {
    const phone = newPhone('oppo');
    return { ...phone, paid: () => phone.oppo.payments.map(({ orderNo }) => orderNo) };
  },
  VivoWrapper() {
    const phone = newPhone('vivo');
    return { ...phone, paid: () => phone.vivo.payments.map((order) => order.split(' ')[1]!) };
  },
};

async function enters(name: keyof typeof phones) {
  createPlatform(name);
  let account: [number?, string?, string?] = [];
  zorvPlatform.login((platform, user, token) => {
    if (platform && user && token) account = [platform, user, token];
  });
  ServerSystem.share().serverList(() => {});
  await play(0.3);
  await enterGame(...account);
  OpenOrders.share().enter();
}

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
    /** The platform tells the game's servers of each payment, here twice. */
    const settle = () => {
      for (const order of [...phone.paid(), ...phone.paid()])
        if (order)
          phone.host.answer({ method: 'POST', address: `${host.address}test/pay?order=${order}`, timeout: 1000 });
    };
    host.latency = 120;
    zorvPlatform.purchase(PACK.pid, '一袋钻石', PACK.price);
    await play(moment);
    if ('pay' in phone && moment > 0.4) await phone.pay();
    if (word === 'at once') settle();
    host.latency = 0;

    newClient(undefined, phone);
    await enters(name);
    await play(5);
    settle();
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
  await pay();
  await play(20);
  expect([answered.mock.calls, toasts.at(-1), host.stored.has('openOrders')]).toEqual([
    [[false, PACK.pid]],
    'TID_ERROR_TIPS_5',
    false,
  ]);
});
