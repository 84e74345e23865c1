import { md5 } from 'js-md5';
import { expect, test, vi } from 'vitest';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { play } from '../../host/test/play';
import { Network } from '../../net/Network';
import { playerGems } from '../../net/UserSystem';
import { GemStore, ProductKind } from '../../shop/GemStore';
import { KVOMiniSDK } from './KVOMiniSDK';
import { wechatGame } from './test/wechatGame';

const PACK = GemStore.find(({ storeName, tp }) => storeName === 'weixin' && tp === ProductKind.Gems)!;

type Game = Awaited<ReturnType<typeof wechatGame>>;

/** Buys a pack; the result is what the caller has heard. */
async function buy() {
  const answered = vi.fn();
  zorvPlatform.purchase(PACK.pid, '一袋钻石', 6, answered);
  await play(20);
  return answered.mock.calls;
}

test('a payment brings the gems, and is signed by all that it says', async () => {
  const { hosts, tracked, enter, host } = await wechatGame();
  await enter();
  const recharged = vi.fn();
  ViewMan.share().registeGlobalEvent({ type: game.evts.RECHARGE_EVENT, handler: recharged });
  const log = vi.spyOn(console, 'log');
  const gems = playerGems();
  expect(await buy()).toEqual([[true, PACK.pid]]);
  expect([playerGems() > gems, recharged.mock.calls.length]).toEqual([true, 1]);
  const about = { item: '一袋钻石', amount: 600 };
  expect(tracked()).toEqual([
    ['purchase_start', about],
    ['purchase_success', about],
  ]);

  const { sign, memo, cpOrderId, timestamp } = JSON.parse(hosts.askedOf('NotifyCallBack')[0]!.memo!);
  const page = 'https://kvo.test/m/game/?gid=7&channel=1';
  const signed =
    `accountId=42&amount=600&appId=77&call_back_url=${page}&channel=dev&cpOrderId=${cpOrderId}` +
    `&merchant_url=${page}&subject=一袋钻石&timestamp=${timestamp}&wxopenid=open-ann`;
  expect([sign, memo]).toEqual([md5(`${signed}key-of-payments`), Network.session()]);
  expect(Math.abs(timestamp * 1000 - host.now())).toBeLessThan(60_000);
  for (const secret of [sign, memo]) expect(JSON.stringify(log.mock.calls)).not.toContain(secret);
});

test.each<[string, (game: Game) => void, RegExp]>([
  [
    'no order is made',
    ({ server }) => server.faults.set('pay/pay/kvo/create', { refuse: 1 }, 1),
    /^TID_NET_ERROR_DESC$/,
  ],
  [
    'nobody takes the order',
    ({ server }) => server.faults.set('pay/pay/kvo/create', 'drop', 1),
    /^TID_NET_ERROR_DESC$/,
  ],
  ['the player breaks it off', ({ wechat }) => (wechat.faults.requestMidasPayment = { errMsg: 'cancel' }), /^cancel$/],
  ['the platform refuses', ({ hosts }) => (hosts.faults.NotifyCallBack = { ret: 2, message: '不行' }), /^不行$/],
  ['the platform does not answer', ({ hosts }) => (hosts.faults.NotifyCallBack = null), /./],
])('when %s, the payment has failed and the player knows', async (_, fail, told) => {
  const running = await wechatGame();
  await running.enter();
  fail(running);
  expect(await buy()).toEqual([[false, PACK.pid]]);
  expect([...running.toasts, ...running.wechat.toasts]).toEqual([expect.stringMatching(told)]);
});

test('a payment that ends without a word of money has failed', async () => {
  const { enter } = await wechatGame();
  await enter();
  vi.spyOn(KVOMiniSDK.prototype, 'chooseKVOPay').mockImplementation((record) => record.complete());
  expect(await buy()).toEqual([[false, PACK.pid]]);
});

test.each([
  ['on an iPhone', { os: 'ios' }, /^iOS暂未开放充值$/, [['purchase_ios_disable', { item: '一袋钻石', amount: 600 }]]],
  ['without a key to sign with', { change: { appkey: '' } }, /^TID_NO_PAYMENT$/, []],
] as const)('%s nothing is sold', async (_, options, toast, events) => {
  const { toasts, hosts, tracked, enter } = await wechatGame(options);
  await enter();
  expect(await buy()).toEqual([]);
  expect([toasts, hosts.askedOf('NotifyCallBack'), tracked()]).toEqual([[expect.stringMatching(toast)], [], events]);
});
