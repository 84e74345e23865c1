import { expect, test, vi } from 'vitest';
import { enterGame, isOpen, tap, view } from '../../account/test/client';
import type { MoreGameEntry } from '../../core/app/ThirdWrapper';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import rewardLayout from '../../core/popups/RewardItemView.layout';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { Button, Label } from '../../engine';
import { play } from '../../host/test/play';
import { playerGems, UserSystem } from '../../net/UserSystem';
import { SignIn } from '../../rewards/SignIn';
import { platform } from '..';
import { settings } from '../wechat/settings';
import { wechatGame } from '../wechat/test/wechatGame';
import { transferOf } from '../wechat/transfer';
import type { AddMiniProgramView } from './AddMiniProgramView';
import addLayout from './AddMiniProgramView.layout';
import type { InviteQQView } from './InviteQQView';
import inviteLayout from './InviteQQView.layout';
import type { MoreGameView } from './MoreGameView';
import moreLayout from './MoreGameView.layout';
import type { TransferView } from './TransferView';
import transferLayout from './TransferView.layout';

const layouts = {
  AddMiniProgramView: addLayout,
  InviteQQView: inviteLayout,
  MoreGameView: moreLayout,
  TransferView: transferLayout,
  RewardItemView: rewardLayout,
};
/** WeChat's scene for a player who comes from the list of his own mini programs. */
const FROM_HIS_LIST = 1089;

/** A player in WeChat. */
async function inWeChat() {
  const client = await wechatGame({ layouts });
  return { ...client, ...(await client.enter()) };
}

const entrance = () => platform.entrances![0]!;

/** Before the screen that shows how the game is added. */
async function adding() {
  const client = await inWeChat();
  platform.enter!();
  const comeBack = async () => {
    client.wechat.show({ scene: FROM_HIS_LIST, query: {} });
    await play(0.2);
  };
  entrance().press!();
  const screen = await view<AddMiniProgramView>('AddMiniProgramView');
  const button = () => [screen.btnGet.label.text, screen.btnGet.node.getComponent(Button)!.interactable];
  /** Taps the button twice. */
  const claim = async () => {
    for (let times = 0; times < 2; times++) tap(screen, 'back.root.top.btnGet');
    await play(0.5);
  };
  return { ...client, comeBack, button, claim };
}

test('a player who comes back from the list of his mini programs gets gems for it, once', async () => {
  const { server, toasts, comeBack, button, claim } = await adding();
  expect(button()).toEqual(['TID_NOT_FINISHED', false]);
  await comeBack();
  expect(button()).toEqual(['TID_GET', true]);

  server.faults.set('sign/small/op', { refuse: 5 }, 1);
  await claim();
  expect([button(), toasts, entrance().shows!()]).toEqual([['TID_GET', true], ['TID_ERROR_TIPS_5'], true]);

  const gems = playerGems();
  await claim();
  expect([button(), playerGems() - gems, isOpen('RewardItemView')]).toEqual([['TID_RECEIVED', false], 50, true]);
  expect(entrance().shows!()).toBe(false);

  const account = String(zorvPlatform.idByUser());
  UserSystem.share().leave(() => {});
  await enterGame(zorvPlatform.getThirdId(), account, 'token');
  SignIn.share().load();
  await play(0.2);
  expect(entrance().shows!()).toBe(false);
});

test.each([
  ['was not told of', 'drop'],
  ['has refused', { refuse: 5 }],
] as const)('an addition that the server %s is reported again at the next return', async (_, fault) => {
  const { server, comeBack, button } = await adding();
  server.faults.set('sign/small/op', fault, 1);
  await comeBack();
  await play(16);
  expect(button()).toEqual(['TID_NOT_FINISHED', false]);
  await comeBack();
  expect(button()).toEqual(['TID_GET', true]);
});

test.each([
  ['as a text', '[{"id":2,"nm":50}]', true],
  ['not at all', undefined, false],
])('the reward may come %s', async (_, rw, isShown) => {
  const { host, comeBack, button, claim } = await adding();
  await comeBack();
  const heard = vi.fn();
  ViewMan.share().registeGlobalEvent({ type: game.evts.ADD_MINI_GET, handler: heard });
  host.answer = () => ({ status: 200, text: JSON.stringify({ rs: 0, scl: 2, rw }) });
  await claim();
  expect([button(), isOpen('RewardItemView'), heard.mock.calls.length]).toEqual([
    ['TID_RECEIVED', false],
    isShown,
    Number(isShown),
  ]);
});

test('only WeChat has a list of mini programs', async () => {
  const { host } = await inWeChat();
  expect(entrance().shows!()).toBe(true);
  Object.assign(host.facts, { platform: 'oppo' });
  expect(entrance().shows!()).toBe(false);
});

test("the number of the players' group can be copied", async () => {
  const { host } = await inWeChat();
  ViewMan.share().pushView('InviteQQView', { qq: '123456', text: '来<b>玩</b>' });
  tap(await view<InviteQQView>('InviteQQView'), 'back.back.root.copy');
  expect(host.copied).toBe('123456');
});

const GAMES: MoreGameEntry[] = [
  { img: 'http://pictures.test/unsafe.png', appName: '农场', qrcode: 'https://pictures.test/code.png' },
  { img: 'https://pictures.test/stars.png', appName: '星海', wxAppid: 'wx-stars' },
];

test.each([
  ['opened', {}, 1],
  ['refused', { navigateToMiniProgram: { errMsg: 'cancel' } }, 0],
])('a game that was %s is reported, and one is named as soon as it can be seen', async (_, faults, op) => {
  const { host, id, wechat } = await inWeChat();
  vi.spyOn(host, 'remotePicture').mockImplementation(async () => ({ width: 20, height: 10 }));
  Object.assign(wechat.faults, faults);
  zorvPlatform.mMoreGameList = GAMES;
  ViewMan.share().pushView('MoreGameView');
  const { content } = (await view<MoreGameView>('MoreGameView')).scrollView;
  expect(content.children.map((cell) => cell.child('name')?.getComponent(Label)?.text)).toEqual(['', '星海']);

  const asked = vi.spyOn(host, 'http');
  for (const cell of content.children) cell.getComponent(Button)!.click();
  await play(0.1);
  expect(wechat.previewed.map(({ current }) => current)).toEqual([GAMES[0]!.qrcode]);
  const reports = asked.mock.calls.map(([{ address }]) => address.split('test/gamemore?')[1]);
  expect(reports).toEqual([`appid=wx-stars&op=${op}&uid=${id}`]);
});

const LINK = { img: 'https://pictures.test/poster.png', wxid: 'wx-cat', channel: 'a_1-b' };

test.each([
  ['with its channel', LINK, 'a_1-b'],
  ['with a channel that would be more than that', { ...LINK, channel: '7&path=pay' }, ''],
])('a link hands the player over to another mini program %s', async (_, query, channel) => {
  const { host, wechat } = await wechatGame({ layouts, launch: { scene: 1037, query } });
  const picture = vi.spyOn(host, 'remotePicture');
  ViewMan.share().pushView('TransferView');
  (await view<TransferView>('TransferView')).getComponent(Button)!.click();
  expect(picture).toHaveBeenCalledExactlyOnceWith(query.img);
  expect(wechat.visited).toMatchObject([
    { appId: 'wx-cat', path: `pages/index/index?channel=${channel}&kvofrom=wx-game` },
  ]);
});

test.each([
  ['an unsafe picture', { img: 'http://pictures.test/poster.png' }],
  ['an unknown mini program', { wxid: 'wx-dog' }],
  ['none', { wxid: '' }],
])('a link with %s leads nowhere', (_, more) => {
  Object.assign(settings, { transferApps: 'wx-bird,wx-cat' });
  expect([transferOf(LINK)?.app, transferOf({ ...LINK, ...more })]).toEqual(['wx-cat', null]);
});
