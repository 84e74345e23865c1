import { expect, test, vi } from 'vitest';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import { BasicConfig } from '../../core/tables/BasicConfig';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { play } from '../../host/test/play';
import { wechatGame } from './test/wechatGame';

test('a new player touches the button that asks who he is, until he says it, and is known from then on', async () => {
  const { wechat, events } = await wechatGame();
  const [entered, authorize, touched, zones] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  ViewMan.share().registeGlobalEvent({ type: game.evts.SERVER_LIST, handler: zones });
  zorvPlatform.login(entered, authorize);
  await play(0.1);
  expect(authorize).toHaveBeenCalledOnce();
  authorize.mock.calls[0]![0](touched);
  wechat.tapUserInfoButton(false);
  expect(touched).not.toHaveBeenCalled();
  wechat.tapUserInfoButton();
  await play(0.1);
  expect(entered).toHaveBeenCalledExactlyOnceWith(29, '42', expect.stringMatching(/^[0-9a-f]{32}$/));
  expect([touched.mock.calls.length, zones.mock.calls.length, authorize.mock.calls.length]).toEqual([1, 1, 1]);
  const { nameByUser, avatarBy, openIdBy } = zorvPlatform;
  expect([nameByUser, avatarBy, openIdBy].map((asked) => asked.call(zorvPlatform))).toEqual([
    ...['小安', 'https://heads.test/ann?aa=aa.jpg', 'open-ann'],
  ]);
  zorvPlatform.uploadUserData({ UserName: '小安' }, true);
  await play(0.1);
  expect(events.at(-1)).toMatchObject({ player: 'open-ann', type: 'user_set_once', data: { UserName: '小安' } });
});

test('a login that fails after the touch brings the buttons back, and the next one needs no other touch', async () => {
  const { wechat, hosts, toasts } = await wechatGame();
  const [entered, zones] = [vi.fn(), vi.fn()];
  ViewMan.share().registeGlobalEvent({ type: game.evts.SERVER_LIST, handler: zones });
  zorvPlatform.login(entered);
  await play(0.1);
  hosts.faults.wxjsauth = { result: 0 };
  wechat.tapUserInfoButton();
  await play(0.1);
  expect([entered.mock.calls.length, zones.mock.calls.length, toasts]).toEqual([0, 1, ['TID_NET_ERROR_DESC']]);
  delete hosts.faults.wxjsauth;
  zorvPlatform.login(entered);
  await play(0.1);
  expect(entered).toHaveBeenCalledOnce();
});

test('without ids of the game the login screen goes on, and nobody waits for an answer', async () => {
  const { toasts } = await wechatGame({ change: { wxAppId: '' } });
  const [authorize, shared] = [vi.fn(), vi.fn()];
  zorvPlatform.login(vi.fn(), authorize);
  zorvPlatform.login(vi.fn());
  expect([authorize.mock.calls, toasts]).toEqual([[[undefined]], ['TID_NET_ERROR_DESC']]);
  expect([zorvPlatform.shareById(1, null, true, shared), zorvPlatform.serverBy(true)]).toEqual([false, false]);
  expect(shared).toHaveBeenCalledExactlyOnceWith(false);
});

test('a logout forgets who was logged in', async () => {
  const { host, enter } = await wechatGame();
  await enter();
  expect(host.stored.has('kvo_user')).toBe(true);
  const left = vi.fn();
  zorvPlatform.logout(left);
  expect([left.mock.calls, host.stored.has('kvo_user')]).toEqual([[[true]], false]);
});

const LINK = { img: 'https://ads.test/a.png', wxid: 'wx-cat', channel: '7' };
test.each([
  [1037, LINK, true],
  [1037, { ...LINK, wxid: '' }, false],
  [1037, { ...LINK, wxid: 'wx-unknown' }, false],
  [1001, LINK, false],
])('opened by scene %i with %o it leads to another game: %s', async (scene, query, leads) => {
  await wechatGame({ launch: { scene, query } });
  expect([zorvPlatform.isTransfer(), zorvPlatform.launchQuery(false)]).toEqual([leads, query]);
});

test('other games open by their id or by a picture to scan', async () => {
  const { wechat, hosts } = await wechatGame();
  expect([zorvPlatform.validByMoregame(), zorvPlatform.mMoreGameList]).toEqual([true, hosts.ads.homeList]);
  const [cat] = hosts.ads.homeList!;
  const scanned = { img: '', appName: '', qrcode: 'https://ads.test/code.png' };
  zorvPlatform.mMoreGameList = [cat!, scanned, { img: '', appName: '' }];
  const opened = vi.fn();
  for (const index of [0, 1, 2, 3]) zorvPlatform.moreGame(index, opened);
  await play(0.1);
  wechat.faults.navigateToMiniProgram = { errMsg: 'cancel' };
  zorvPlatform.moreGame(0, opened);
  await play(0.1);
  expect(opened.mock.calls).toEqual([
    [true, 'wx-cat'],
    [false, 'wx-cat'],
  ]);
  expect(wechat.previewed).toEqual([{ current: scanned.qrcode, urls: [scanned.qrcode] }]);

  delete wechat.faults.navigateToMiniProgram;
  zorvPlatform.goToKvo('wx-cat', 'a&b');
  const path = 'pages/index/index?channel=a%26b&kvofrom=wx-game';
  expect(wechat.visited.at(-1)).toEqual({ appId: 'wx-cat', path });
});

test('who comes back by a list of games is noticed once', async () => {
  const { wechat } = await wechatGame();
  const [first, second, later] = [vi.fn(), vi.fn(), vi.fn()];
  zorvPlatform.onShow(first);
  zorvPlatform.onShow(second);
  for (const scene of [1037, 1104, 1001]) wechat.show({ scene, query: {} });
  expect([first, second].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  zorvPlatform.onShow(later);
  wechat.show();
  expect(later).toHaveBeenCalledOnce();
});

test.each([
  ['ios', '15|8899', 15, true, '8899'],
  ['ios', '15|8899', 14, false, '8899'],
  ['ios', '0|8899', 0, false, '8899'],
  ['android', '15|8899', 15, false, '8899'],
  ['ios', null, 15, false, undefined],
] as const)('%s, "%s", level %i: the players\' group stands for the shop: %s', async (os, told, ca, stands, qq) => {
  const { enter } = await wechatGame({ os });
  const { user } = await enter();
  user.sysncContent({ ca });
  BasicConfig.share().sysncContent({ is: { ...(told && { sdm_prams: told }), sdm_text: '来吧' } });
  expect(zorvPlatform.showDialogByQQGroup(true)).toBe(stands);
  const push = vi.spyOn(ViewMan.share(), 'pushView').mockReturnValue(undefined as never);
  zorvPlatform.showDialogByQQGroup();
  expect(push.mock.calls).toEqual(qq ? [['InviteQQView', { qq, text: '来吧' }]] : []);
});

test('customer service is a talk of the host', async () => {
  const { wechat } = await wechatGame();
  expect([zorvPlatform.serverBy(true), wechat.conversations.length]).toEqual([true, 0]);
  zorvPlatform.serverBy();
  expect(wechat.conversations).toEqual([expect.objectContaining({ sendMessageTitle: '联系我们' })]);
});
