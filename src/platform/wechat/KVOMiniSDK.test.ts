import { expect, test, vi } from 'vitest';
import { play } from '../../host/test/play';
import { settings } from './settings';
import { ask, kvoPhone } from './test/kvoPhone';

test.each([
  [true, 'a=b', 7, 'a=b&kvorfid=42&shareId=7'],
  [true, undefined, undefined, 'kvorfid=42'],
  [false, 'a=b', 7, 'a=b'],
])('a share (logged in: %s) of "%s" with the id %s carries "%s"', async (isLoggedIn, query, shareId, expected) => {
  const { wechat, start, login } = kvoPhone();
  const kit = isLoggedIn ? (await login()).kit : start();
  const content = { title: '来玩', imageUrl: 'https://ads.test/share.png' };
  kit.onSetShareOperate({ ...content, query, shareId });
  expect(wechat.shared).toEqual([]);
  expect(wechat.shareByMenu()).toMatchObject({ ...content, query: expected });
  kit.onSetShareOperate({ ...content, query, shareId, fastShare: true });
  expect(wechat.shared[1]).toMatchObject({ ...content, query: expected });
});

test('the platform is told of shares, and of logins that come from one', async () => {
  const { phone, wechat, hosts, start, login } = kvoPhone();
  const counted = () =>
    hosts.asked
      .splice(0)
      .filter(({ name }) => name === 'shareupload')
      .map(({ fields }) => `${fields.shareId}:${fields.eventType}`);
  const { kit } = await login();
  wechat.show();
  await play(0.1);
  expect(counted()).toEqual([]);

  const [success, fail] = [vi.fn(), vi.fn()];
  kit.onSetShareOperate({ shareId: 7, fastShare: true, success, fail });
  wechat.shared[0]!.success?.();
  wechat.shared[0]!.fail?.();
  wechat.show({ scene: 1007, query: { shareId: '3' } });
  await play(0.1);
  expect([success.mock.calls.length, fail.mock.calls.length]).toEqual([1, 1]);
  expect(counted()).toEqual(['7:3', '7:0', '3:1']);

  wechat.player = 'bob';
  wechat.launch = { scene: 1007, query: { shareId: '4' } };
  phone.stored.clear();
  await login();
  phone.stored.clear();
  await login();
  await ask(start());
  expect(counted()).toEqual(['4:2', '4:1', '4:1']);
});

test('the ads of the platform are asked for with a signature', async () => {
  const { hosts, start } = kvoPhone();
  hosts.ads.home = { img: 'a,b' as never };
  const [success, fail] = [vi.fn(), vi.fn()];
  start().getKvoAdInfo({ id: '77', success, fail });
  await play(0.1);
  expect(success).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ home: { img: ['a', 'b'] }, homeList: hosts.ads.homeList, share: hosts.ads.share }),
  );
  hosts.faults.tinyadc = null;
  start().getKvoAdInfo({ success, fail });
  await play(16);
  expect(fail).toHaveBeenCalledExactlyOnceWith({ msg: '[fail]data数据获取失败' });
});

test.each([
  [{}, { appId: 'wx-kvo', path: 'pages/main/main?kvofrom=wx-game' }],
  [
    { appId: 'wx-cat', path: 'pages/index/index?channel=7', data: { a: 'b&c' }, envVersion: 'trial' },
    { appId: 'wx-cat', path: 'pages/index/index?channel=7&a=b%26c&kvofrom=wx-game', envVersion: 'trial' },
  ],
] as const)('a jump by %j opens %j', (options, opened) => {
  const { wechat, start } = kvoPhone();
  start().goToKvo(options);
  expect(wechat.visited).toEqual([opened]);
});

test.each([
  ['GET', 'https://a.test/?v=1', 'https://a.test/?v=1&text=a%26b&none=&channel=11186', undefined],
  ['POST', 'https://a.test/', 'https://a.test/', 'text=a%26b&none=&channel=11186'],
] as const)('in a browser a %s request to %s is a form', async (method, address, expected, body) => {
  const { phone, start } = kvoPhone();
  phone.wechat = undefined;
  const [kit, answered, asked] = [start(), vi.fn(), vi.fn()];
  const replies = [
    { status: 200, text: '{"result":1}' },
    { status: 500, text: '{"result":1}' },
  ];
  phone.answer = (request) => {
    asked(request.method, request.address, request.body);
    return replies.shift()!;
  };
  for (let times = 0; times < 2; times++) {
    kit[method === 'GET' ? 'getData' : 'postData'](address, { text: 'a&b', none: undefined }, answered);
    await play(0.1);
  }
  expect(asked).toHaveBeenCalledWith(method, expected, body);
  expect(answered.mock.calls).toEqual([[{ result: 1 }], [{ msg: '[Ajax Error]，请检查网络接口' }]]);
});

test('without an address nothing is sent, and the caller is told that it failed', async () => {
  const { hosts, start } = kvoPhone();
  settings.kvoServiceAddress = '';
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const fail = vi.fn();
  start().getKvoAdInfo({ fail });
  expect([fail.mock.calls.length, hosts.asked.length]).toEqual([1, 0]);
});
