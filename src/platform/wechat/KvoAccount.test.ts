import { expect, test, vi } from 'vitest';
import { play } from '../../host/test/play';
import { KVOMiniSDK } from './KVOMiniSDK';
import type { KvoReply } from './records';
import { settings } from './settings';
import { ask, kvoPhone } from './test/kvoPhone';

const ASKED = expect.objectContaining({ code: -1 });

test('a new player is asked who he is, and all callers are told of the login', async () => {
  const { wechat, start } = kvoPhone();
  wechat.launch = { scene: 1037, query: {}, referrerInfo: { extraData: 'gift' } };
  const kit = start();
  const { success, fail } = await ask(kit);
  expect(fail).toHaveBeenCalledExactlyOnceWith(ASKED);
  kit.reAuth(wechat.user);
  await play(0.1);
  expect(fail).toHaveBeenCalledOnce();
  const who = { uid: 42, nick: '小安', wxopenid: 'open-ann', avatarUrl: wechat.user.avatarUrl };
  const way = { wxScene: 1037, wxExtraData: 'gift' };
  expect(success).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ ...who, ...way }));
});

test('all callers are told of the login, and before that each of them once that the player must be asked', async () => {
  const { wechat, hosts, start } = kvoPhone();
  const kit = start();
  const first = await ask(kit);
  const second = await ask(kit);
  kit.reAuth(wechat.user);
  const third = await ask(kit);
  expect(
    [first, second, third].map(({ success, fail }) => [success, fail].map(({ mock }) => mock.calls.length)),
  ).toEqual([
    [1, 1],
    [1, 1],
    [1, 0],
  ]);
  expect(hosts.askedOf('wxjsauth')).toHaveLength(1);
});

test('the next start needs no login by WeChat, and no secret was stored for it', async () => {
  const { phone, hosts, start, login } = kvoPhone();
  const { user } = await login();
  expect(user).toMatchObject({ otoken: expect.any(String), session_key: expect.any(String) });
  const stored = phone.stored.get('kvo_user');
  expect(stored).not.toMatch(/token-|key-/);

  const kit = start();
  const early = vi.fn();
  kit.getAuthInfo({ success: early });
  const { uid, token, nick, avatarUrl, wxopenid } = user;
  const who = expect.objectContaining({ uid, token, nick, avatarUrl, wxopenid, sign: 'verified' });
  for (const { success } of [await ask(kit), await ask(kit)]) expect(success).toHaveBeenCalledExactlyOnceWith(who);
  expect(early).toHaveBeenCalledExactlyOnceWith(who);
  expect(['wxjsauth', 'wxjsverify'].map((name) => hosts.askedOf(name).length)).toEqual([1, 1]);
});

test.each<[string, KvoReply | null, boolean]>([
  ['rejects the login of an earlier start, the player is asked again', { result: 0 }, false],
  ['does not answer, the login has failed but is kept', null, true],
])('when the platform %s', async (_, reply, isKept) => {
  const { phone, hosts, start, login } = kvoPhone();
  await login();
  hosts.faults.wxjsverify = reply;
  const kit = start();
  const { success, fail } = await ask(kit);
  await play(16);
  expect(fail).toHaveBeenCalledOnce();
  expect(fail.mock.calls[0]![0].code).toBe(isKept ? undefined : -1);
  expect([success.mock.calls.length, phone.stored.has('kvo_user')]).toEqual([0, isKept]);

  delete hosts.faults.wxjsverify;
  expect((await ask(kit)).success).toHaveBeenCalledTimes(Number(isKept));
});

test('a player who must be asked is not logged in by an earlier login that is still being verified', async () => {
  const { phone, wechat, start, login } = kvoPhone();
  await login();
  phone.latency = 200;
  const kit = start();
  const first = await ask(kit);
  wechat.faults.checkSession = { errMsg: 'expired' };
  const second = await ask(kit);
  await play(1);
  for (const { success, fail } of [first, second]) {
    expect(fail).toHaveBeenCalledExactlyOnceWith(ASKED);
    expect(success).not.toHaveBeenCalled();
  }
});

test("a player's picture on the platform is preferred to that of WeChat", async () => {
  const { hosts, login } = kvoPhone();
  hosts.faults.wxjsauth = { result: 1, id: 7, token: 'token', openid: 'open', avatar: 'https://kvo.test/head' };
  expect((await login()).user).toMatchObject({ avatar: 'https://kvo.test/head', avatarUrl: 'https://kvo.test/head' });
});

test("the login ends with WeChat's own", async () => {
  const { phone, wechat, start, login } = kvoPhone();
  await login();
  wechat.faults.checkSession = { errMsg: 'expired' };
  expect((await ask(start())).fail).toHaveBeenCalledExactlyOnceWith(ASKED);
  expect(phone.stored.has('kvo_user')).toBe(false);
});

test.each([
  ['WeChat gives no code', true],
  ['the platform refuses it', false],
])('when %s, the login fails, and the next one gets only its own result', async (_, isWeChat) => {
  const { wechat, hosts, login } = kvoPhone();
  const { kit } = await login();
  if (isWeChat) wechat.faults.login = { errMsg: 'no' };
  else hosts.faults.wxjsauth = { result: 0 };
  const refused = await ask(kit);
  delete wechat.faults.login;
  delete hosts.faults.wxjsauth;
  const accepted = await ask(kit);
  expect([refused, accepted].map(({ success, fail }) => [success, fail].map(({ mock }) => mock.calls.length))).toEqual([
    [0, 1],
    [1, 0],
  ]);
});

test.each([
  ['ad-7', 'ad-7'],
  ['', '11186'],
  ['a b&uid=1', '11186'],
])('a link to the game with the channel "%s" makes it %s', async (channel, expected) => {
  const { wechat, hosts, start, login } = kvoPhone();
  wechat.launch = { scene: 1007, query: { channel, kvorfid: '9', kvofrom: 'wx-other' } };
  const { kit } = await login();
  expect([kit.getChannel(), kit.getLaunchQuery().kvorfid, kit.getLaunchQuery(true).scene]).toEqual([
    expected,
    '9',
    1007,
  ]);
  expect(hosts.asked.at(-1)?.fields).toMatchObject({ channel: expected, rfid: '9', from: 'wx-other' });
  expect((await ask(start())).success).toHaveBeenCalledOnce();

  wechat.show({ scene: 1001, query: { channel: 'back' } });
  expect(kit.getChannel()).toBe('back');
});

test('a login sends the id of the device, which is made anew only when it is damaged', async () => {
  const { phone, start, login } = kvoPhone('ios');
  phone.stored.set('KVO_GUID', 'short');
  const { user } = await login();
  expect(user).toMatchObject({ os: 2, imei: expect.stringMatching(/^[0-9a-f]{32}$/) });
  expect(start().createGUI(8)).toBe(user.imei);
});

test('there is no kit without its ids', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(KVOMiniSDK.create({ wxAppId: 'wx-game', channel: '', appId: '' })).toBeNull();
  expect(warn).toHaveBeenCalledExactlyOnceWith('请填入channel（Kvo平台提供的渠道ID）');
});

/** A browser with the game in the platform's page, which can say something. */
function inFrame() {
  const { phone, start } = kvoPhone();
  const told = vi.fn();
  let say = (_text: string) => {};
  phone.wechat = undefined;
  settings.kvoFrameOrigin = 'https://kvo.test';
  phone.parentFrame = (origin, hear) => {
    if (origin !== 'https://kvo.test') return null;
    say = hear;
    return told;
  };
  return { phone, start, told, say: (text: string) => say(text) };
}
const ANSWER = { postKvoData: true, operate: 'kvoMiniSDK_getKVOUserInfo_callback' };

test('in a browser the page around the game tells who the player is', async () => {
  const { start, told, say } = inFrame();
  const kit = start();
  const { success, fail } = await ask(kit);
  expect(JSON.parse(told.mock.calls[0]![0])).toEqual({ postKvoData: true, operate: 'kvoMiniSDK_getKVOUserInfo' });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  for (const text of ['null', '{', JSON.stringify({ ...ANSWER, operate: 'else', data: { uid: 1 } })]) say(text);
  expect(success).not.toHaveBeenCalled();
  say(JSON.stringify({ ...ANSWER, data: { uid: 7 } }));
  const who = expect.objectContaining({ uid: 7, appid: '77', channel: '11186' });
  expect(success).toHaveBeenCalledExactlyOnceWith(who);

  await play(14);
  const later = await ask(kit);
  await play(14);
  say(JSON.stringify({ ...ANSWER, data: { uid: 7 } }));
  expect(later.success).toHaveBeenCalledExactlyOnceWith(who);
  expect([fail, later.fail].map(({ mock }) => mock.calls)).toEqual([[], []]);
});

test.each<[string, (frame: ReturnType<typeof inFrame>) => void]>([
  ['that does not know him', ({ say }) => say(JSON.stringify({ ...ANSWER, data: {} }))],
  ['that says nothing', () => {}],
])('a page around the game %s ends the login', async (_, answer) => {
  const frame = inFrame();
  const { fail } = await ask(frame.start());
  answer(frame);
  await play(16);
  expect(fail).toHaveBeenCalledExactlyOnceWith({ msg: '用户信息获取失败' });
});

test('in a browser without such a page nobody can log in', async () => {
  const { phone, start } = inFrame();
  phone.parentFrame = () => null;
  expect((await ask(start())).fail).toHaveBeenCalledOnce();
});
