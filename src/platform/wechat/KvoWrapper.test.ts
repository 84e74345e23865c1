import { md5 } from 'js-md5';
import { expect, test, vi } from 'vitest';
import type { LoginView } from '../../account/LoginView';
import loginLayout from '../../account/LoginView.layout';
import { ServerSystem } from '../../account/ServerSystem';
import { isOpen, tap, view } from '../../account/test/client';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import { BasicConfig } from '../../core/tables/BasicConfig';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { play, playUntil } from '../../host/test/play';
import { wechatGame } from './test/wechatGame';

test('a new player gets the button that asks who he is until he agrees, and is known from then on', async () => {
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
  zorvPlatform.login(entered);
  await play(0.1);
  expect([entered.mock.calls.length, zones.mock.calls.length]).toEqual([2, 1]);
  zorvPlatform.uploadUserData({ UserName: '小安' }, true);
  zorvPlatform.uploadUserData({ tutorial_step: 3 });
  await play(0.1);
  expect(events.slice(-2)).toMatchObject([
    { player: 'open-ann', type: 'user_set_once', data: { UserName: '小安' } },
    { player: 'open-ann', type: 'user_set', data: { tutorial_step: 3 } },
  ]);
});

test.each([
  [false, 'comes first, and then that of the game'],
  [true, 'waits for who taps that of the game too early'],
])("on the login screen (tapped at once: %s) WeChat's button %s", async (isEarly) => {
  const layouts = { LoginView: loginLayout, SelectRoleView: {} };
  const { wechat, server } = await wechatGame({ layouts });
  ViewMan.share().translateView('LoginView');
  const screen = await view<LoginView>('LoginView');
  await playUntil(() => screen.login.active);
  if (isEarly) tap(screen, 'below.login');
  await play(0.5);
  wechat.tapUserInfoButton();
  expect(screen.login.active).toBe(isEarly);
  await play(0.5);
  expect(screen.login.active).toBe(true);
  expect(() => wechat.tapUserInfoButton()).toThrow();
  tap(screen, 'below.login');
  await playUntil(() => isOpen('SelectRoleView'));
  expect([...server.players.all()]).toHaveLength(1);
});

test('a player who has told who he is gets no second button', async () => {
  const { wechat } = await wechatGame();
  const [authorize, entered] = [vi.fn(), vi.fn()];
  zorvPlatform.login(vi.fn(), authorize);
  await play(0.1);
  zorvPlatform.login(entered);
  await play(0.1);
  wechat.tapUserInfoButton();
  await play(0.1);
  expect(entered).toHaveBeenCalledOnce();
  // The list of zones comes late, and would now open a second button.
  authorize.mock.calls[0]![0]();
  expect(() => wechat.tapUserInfoButton()).toThrow();
});

test('when the login after the first tap fails at the platform, a second tap logs the player in', async () => {
  const { wechat, hosts } = await wechatGame();
  const entered = vi.fn();
  zorvPlatform.login(entered, (install) => install?.(() => {}));
  await play(0.1);
  hosts.faults.wxjsauth = { result: 0, code: -1 };
  wechat.tapUserInfoButton();
  await play(0.1);
  delete hosts.faults.wxjsauth;
  wechat.tapUserInfoButton();
  await play(0.1);
  expect(entered.mock.calls).toEqual([[29, '42', expect.any(String)]]);
});

test('after a failed login the buttons are back, and the next one needs no further tap of the player', async () => {
  const { wechat, hosts, toasts } = await wechatGame();
  const [entered, zones] = [vi.fn(), vi.fn()];
  ViewMan.share().registeGlobalEvent({ type: game.evts.SERVER_LIST, handler: zones });
  zorvPlatform.login(entered, (install) => install?.(() => {}));
  await play(0.1);
  hosts.faults.wxjsauth = { result: 0 };
  wechat.tapUserInfoButton();
  await play(0.1);
  expect([entered.mock.calls, zones.mock.calls.length]).toEqual([[[null, null, null]], 1]);
  expect(toasts).toEqual(['TID_NET_ERROR_DESC']);
  delete hosts.faults.wxjsauth;
  zorvPlatform.login(entered);
  await play(0.1);
  expect(entered.mock.calls.slice(1)).toEqual([[29, '42', expect.any(String)]]);
});

test('without the ids of the game the login screen works, and all calls end', async () => {
  const { toasts } = await wechatGame({ change: { wxAppId: '' } });
  const [authorize, shared] = [vi.fn(), vi.fn()];
  zorvPlatform.login(vi.fn(), authorize);
  zorvPlatform.login(vi.fn());
  expect([authorize.mock.calls, toasts]).toEqual([[[undefined]], ['TID_NET_ERROR_DESC']]);
  expect([zorvPlatform.shareById(1, null, true, shared), zorvPlatform.serverBy(true)]).toEqual([false, false]);
  expect(shared).toHaveBeenCalledExactlyOnceWith(false);
});

test.each([
  ['ios', `77|42|dev|1|${md5('771dev42')}`],
  ['android', null],
] as const)('%s: a code for purchases elsewhere is "%s"', async (os, code) => {
  const { enter } = await wechatGame({ os });
  await new Promise<void>((known) => {
    ServerSystem.share().serverList(() => known());
    play(0.2);
  });
  await enter();
  expect(zorvPlatform.codeByPurchase()).toBe(code);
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
  zorvPlatform.mMoreGameList = [{ ...cat!, qrcode: 'https://ads.test/cat.png' }, scanned, { img: '', appName: '' }];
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

test('a return from a list of games is reported once', async () => {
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
  ['ios', '15', 15, false, undefined],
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

test('without an address for the statistics nothing is sent', async () => {
  const { host } = await wechatGame({ change: { analyticsAddress: '' } });
  const sent = vi.spyOn(host, 'http');
  zorvPlatform.trackEvent('create_hero');
  expect(sent).not.toHaveBeenCalled();
});

test('customer service opens as a chat of the host', async () => {
  const { wechat } = await wechatGame();
  expect([zorvPlatform.serverBy(true), wechat.conversations.length]).toEqual([true, 0]);
  zorvPlatform.serverBy();
  expect(wechat.conversations).toEqual([expect.objectContaining({ sendMessageTitle: '联系我们' })]);
});
