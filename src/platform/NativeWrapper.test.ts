import { expect, test, vi } from 'vitest';
import { ServerSystem } from '../account/ServerSystem';
import { enterGame, newClient } from '../account/test/client';
import { App } from '../core/app/App';
import { createPlatform, wrappers, zorvPlatform } from '../core/app/zorvPlatform';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { play } from '../host/test/play';
import { Network } from '../net/Network';
import { settings } from '../net/settings';
import { GemStore, ProductKind } from '../shop/GemStore';
import { review } from '../update/installed';
import { NativeWrapper } from './NativeWrapper';

const ANDROID = 'com/zorv/app/AndroidBridge';
const PACK = GemStore.find(({ storeName, tp }) => storeName === 'brenvik' && tp === ProductKind.Gems)!;

/** A phone with the native app. `said` has the calls of the page to its shell. */
function newPhone(os: 'android' | 'ios' | 'other' = 'android') {
  const client = newClient({ ServerWebView: {} });
  const { host } = client;
  Object.assign(host.facts, { native: true, platform: 'native', os });
  const said: unknown[][] = [];
  const phone = { ...client, said, takesPayments: true as unknown };
  host.callNative = async (...call) => {
    said.push(call);
    return /^(doP|p)ay/.test(call[1]) ? phone.takesPayments : undefined;
  };
  wrappers.NativeWrapper = NativeWrapper;
  createPlatform('NativeWrapper');
  return phone;
}

/** With a player in the game. */
async function playing(os?: 'android' | 'ios') {
  const phone = newPhone(os);
  zorvPlatform.login(() => {});
  phone.host.answers.loginCallback!(30, 'ann', 'token', '小安', '');
  await new Promise<void>((resolve) => {
    ServerSystem.share().serverList(() => resolve());
    play(0.2);
  });
  const { id } = await enterGame(30, 'ann', 'token');
  phone.said.length = 0;
  const answered = vi.fn();
  const buy = async () => {
    zorvPlatform.purchase(PACK.pid, '一袋钻石', 6, answered);
    await play(0.5);
  };
  return { ...phone, phone, id, answered, buy };
}

test.each([
  [
    'android',
    [ANDROID, 'loginWithThird', 30],
    [ANDROID, 'channelId'],
    [ANDROID, 'logout', 30],
    [ANDROID, 'upload', expect.any(String)],
  ],
  ['ios', ['AppController', 'doLogin:', true], ['AppController', 'channel'], ['AppController', 'doLogout']],
] as const)('%s: accounts and the channel come from the shell', (os, ...asked) => {
  const { host, said } = newPhone(os);
  review.isOn = true;
  const [known, entered, left, switched] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  ViewMan.share().registeGlobalEvent({ type: game.evts.SWITCH_ACCOUNT, handler: switched });
  zorvPlatform.login(entered);
  review.isOn = false;
  zorvPlatform.initChannel(known);
  zorvPlatform.logout(left);
  zorvPlatform.uploadUserInfo(3);
  expect(said).toEqual(asked);

  host.answers.loginCallback!(31, 'ann', 'token', '小安', 'https://heads.test/ann');
  expect(entered).toHaveBeenCalledExactlyOnceWith(31, 'ann', 'token');
  const player = () => [zorvPlatform.idByUser(), zorvPlatform.nameByUser(), zorvPlatform.avatarBy()];
  expect(player()).toEqual(['ann', '小安', 'https://heads.test/ann']);
  host.answers.loginCallback!(31, 'bob', 'token', 'null', '');
  expect(player()).toEqual(['bob', null, null]);

  const channel = App.share().chancel();
  host.answers.chancelCallBack!('');
  expect([known.mock.calls.length, App.share().chancel()]).toEqual([1, channel]);
  host.answers.chancelCallBack!('late');
  expect([known.mock.calls.length, App.share().chancel()]).toEqual([1, channel]);

  host.answers.logoutCallback!(false);
  expect([left.mock.calls, switched.mock.calls.length, zorvPlatform.idByUser()]).toEqual([[[false]], 0, null]);
  host.answers.logoutCallback!(true);
  expect([left.mock.calls.length, switched.mock.calls.length]).toEqual([1, 1]);
});

test('the channel that the shell names is that of the build', () => {
  const { host } = newPhone();
  zorvPlatform.initChannel(() => {});
  host.answers.chancelCallBack!('store-7');
  expect(App.share().chancel()).toBe('store-7');
});

test('without a shell every call still ends', async () => {
  newPhone('other');
  const [entered, known, left, paid] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  zorvPlatform.login(entered);
  zorvPlatform.initChannel(known);
  zorvPlatform.logout(left);
  zorvPlatform.purchase(PACK.pid, '', 6, paid);
  await play(0.5);
  expect([entered, known, left, paid].map(({ mock }) => mock.calls)).toEqual([
    [[null, null, null]],
    [[]],
    [[true]],
    [[false, PACK.pid]],
  ]);
});

test.each([
  ['android', 'pay', true, true, true],
  ['android', 'pay', true, false, false],
  ['android', 'pay', 'true', 'true', true],
  ['android', 'pay', 'true', 'false', false],
  ['ios', 'doPay:', 1, '1', true],
  ['ios', 'doPay:', 1, '0', false],
] as const)('%s: a payment (%s) that is taken (%s) and answered with %s', async (os, method, takes, answer, paid) => {
  const { phone, host, said, id, answered, buy } = await playing(os);
  phone.takesPayments = takes;
  const recharged = vi.fn();
  ViewMan.share().registeGlobalEvent({ type: game.evts.RECHARGE_EVENT, handler: recharged });
  await buy();
  expect([said[0]?.[1], answered.mock.calls.length]).toEqual([method, 0]);
  const { memo, ...record } = JSON.parse(String(said[0]![2]));
  expect(record).toEqual({
    ...{ area: '100', role: '1', uid: 'ann', pid: PACK.pid, num: '1', price: 600, item: '一袋钻石', rate: 10 },
    ...{ currency: 'CNY', version: App.share().version() },
  });
  expect(memo).toMatch(new RegExp(`^${id}/[\\w-]+:${Network.session()}:1$`));

  for (let times = 0; times < 2; times++) host.answers.purchaseCallback!(answer);
  expect(answered).toHaveBeenCalledExactlyOnceWith(paid, PACK.pid);
  expect(recharged).toHaveBeenCalledTimes(Number(paid));
});

test.each([
  ['the account host makes no order', { refuse: 1 }, true, 0, 'TID_NET_ERROR_DESC'],
  ['the account host does not answer', 'drop', true, 0, 'TID_NET_ERROR_DESC'],
  ['the shell refuses', null, false, 1, 'TID_NOT_PAID'],
] as const)('when %s, the payment has failed and the player knows', async (_, fault, takes, calls, told) => {
  const { phone, server, said, toasts, answered, buy } = await playing();
  phone.takesPayments = takes;
  if (fault) server.faults.set('pay/pay/app/create', fault, 1);
  await buy();
  await play(16);
  expect([said.length, toasts]).toEqual([calls, [told]]);
  expect(answered).toHaveBeenCalledExactlyOnceWith(false, PACK.pid);
});

test.each([
  ['says nothing about a payment', undefined],
  ['never says whether it takes a payment', new Promise(() => {})],
])('a shell that %s may have taken it: its end counts', async (_, takes) => {
  const { phone, host, toasts, answered, buy } = await playing();
  phone.takesPayments = takes;
  await buy();
  expect([toasts, answered.mock.calls]).toEqual([[], []]);
  host.answers.purchaseCallback!(true);
  expect(answered).toHaveBeenCalledExactlyOnceWith(true, PACK.pid);
});

test('a late refusal ends no other payment', async () => {
  const { phone, host, answered, buy } = await playing();
  let refuse = (_taken: boolean) => {};
  phone.takesPayments = new Promise((resolve) => {
    refuse = resolve;
  });
  await buy();
  host.answers.purchaseCallback!(false);
  phone.takesPayments = true;
  await buy();
  refuse(false);
  await play(0.5);
  expect(answered).toHaveBeenCalledTimes(1);
});

test.each(['7', '7#', '#7'])('half a receipt (%s) does not count', async (receipt) => {
  const { host, said, answered, buy } = await playing();
  const { answer } = host;
  host.answer = (request) =>
    request.address.includes('pay/app/create')
      ? { status: 200, text: JSON.stringify({ rs: 0, receipt }) }
      : answer(request);
  await buy();
  expect([said, answered.mock.calls]).toEqual([[], [[false, PACK.pid]]]);
});

test('no secret of a payment is logged', async () => {
  const { buy } = await playing();
  const log = vi.spyOn(console, 'log');
  await buy();
  expect(log).toHaveBeenCalled();
  expect(JSON.stringify(log.mock.calls)).not.toContain(Network.session());
});

test.each([
  ['a test server', false, 1, '100', '100'],
  ['a live one', true, 1, '1', '1'],
  ['the zone for tests among the live ones', true, 8888, '1', '100'],
])('payments and players on %s', async (_, isLive, zone, paidIn, playsIn) => {
  const { said, buy } = await playing();
  vi.spyOn(settings, 'isLive', 'get').mockReturnValue(isLive);
  ServerSystem.share().setCurrentPart({ ...ServerSystem.share().getCurrentPart()!, id: zone, na: '晨风谷' });
  await buy();
  zorvPlatform.uploadUserInfo(3);
  const [payment, report] = said.map(([, , record]) => JSON.parse(String(record)));
  expect([payment.area, report.area]).toEqual([paidIn, playsIn]);
  expect(said[1]?.[1]).toBe('upload');
  expect(report).toMatchObject({ areaName: '晨风谷', roleId: 'ann', roleName: '小安', type: 'LOGIN_GAME' });
});

test('customer service opens for a player of the platform, whatever signs his account has', async () => {
  const { host, server, toasts } = newPhone();
  expect(zorvPlatform.serverBy(true)).toBe(false);
  settings.serviceAddress = 'https://help.test';
  expect(zorvPlatform.serverBy(true)).toBe(true);
  zorvPlatform.serverBy();
  expect(toasts).toEqual(['请先登录brenvik账号']);

  const push = vi.spyOn(ViewMan.share(), 'pushView');
  const log = vi.spyOn(console, 'log');
  host.answers.loginCallback!(30, 'a&b=c', 'token');
  server.faults.set('test/app/kf/password', { refuse: 1 }, 1);
  zorvPlatform.serverBy();
  await play(0.5);
  expect(push).not.toHaveBeenCalled();
  zorvPlatform.serverBy();
  await play(0.5);
  settings.serviceAddress = undefined;
  const address = String(push.mock.calls[0]?.[1]);
  expect(address).toMatch(
    /^https:\/\/help\.test\/mobile1\/identity\/login\/\?areaId=1&level=1&gameId=14&userId=a%26b%3Dc&password=[0-9A-F]+&nickName=player$/,
  );
  const password = new URL(address).searchParams.get('password')!;
  expect(JSON.stringify(log.mock.calls).toUpperCase()).not.toContain(password);
});
