import { expect, test, vi } from 'vitest';
import { App } from '../core/app/App';
import { SceneSession } from '../core/app/SceneSession';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { DungeonSystem } from '../dungeon/DungeonSystem';
import { Button, type NodeData, Toggle } from '../engine';
import { Charactar } from '../hero/Charactar';
import { askForHero, placeHero } from '../hero/login';
import { HomeScene } from '../home/HomeScene';
import hostLayout from '../home/HostScene.layout';
import { play, playUntil } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';
import type { AvatarHeadView } from './AvatarHeadView';
import avatarLayout from './AvatarHeadView.layout';
import type { RenameView } from './RenameView';
import renameLayout from './RenameView.layout';
import type { SettingView } from './SettingView';
import settingLayout from './SettingView.layout';
import { isOpen, newClient, tap, view } from './test/client';

const RENAME_CARD = 3004;
const FIGURE_CARD = 3005;

const layouts: Record<string, NodeData> = {
  SettingView: settingLayout,
  RenameView: renameLayout,
  AvatarHeadView: avatarLayout,
  ExchangeView: {},
  LoginView: {},
  HostScene: hostLayout,
};

/** A player with a hero and some cards. */
async function enter(...cards: number[]) {
  const client = newClient(layouts);
  const { server } = client;
  UserSystem.share().login(null, null, null, () => NetProtocol.share().selectHero(1, '小满', 1, 2, 3), vi.fn());
  await play(0.1);
  const user = UserSystem.share().hostUser()!;
  const [{ id }] = server.players.all() as unknown as [{ id: number }];
  user.sysncItems([]);
  server.change(id, (act) => act.give(...cards.map((card) => ({ id: card, nm: 1 }))));
  user.sysncItems(cards.map((card) => ({ id: card, nm: 1 })));
  return { ...client, user, player: () => server.players.get(id)! };
}

async function rename(name: string) {
  ViewMan.share().pushView('RenameView');
  const screen = await view<RenameView>('RenameView');
  screen.editBox.text = name;
  tap(screen, 'back.root.answers.sure');
  await play(0.5);
}

test('a new name costs a card; without one the shop opens, and afterwards the name can be confirmed', async () => {
  const { player, toasts } = await enter();
  await rename('青禾');
  expect([isOpen('ExchangeView'), isOpen('RenameView'), player().user.na]).toEqual([true, true, '小满']);
  const rich = await enter(RENAME_CARD);
  await rename(' 青 禾 ');
  expect([isOpen('RenameView'), rich.player().user.na, rich.toasts]).toEqual([false, '青禾', ['TID_RENAME_SUCCESS']]);
  expect(toasts).toEqual([]);
});

test.each([
  ['the same name closes the screen and costs nothing', '小满', null, [], false],
  ['a refused name keeps it open', '青禾', { refuse: 21 }, ['TID_ERROR_TIPS_21'], true],
  ['a lost line keeps it open', '青禾', { status: 500 }, ['TID_NET_ERROR_DESC'], true],
  ['a name that is too long is not even sent', '太阳月亮星星云', null, ['TID_NAME_LONG'], true],
] as const)('%s', async (_, name, fault, told, stays) => {
  const { server, toasts, player } = await enter(RENAME_CARD);
  if (fault) server.faults.set('hero_up_image', fault, 1);
  await rename(name);
  expect([toasts, isOpen('RenameView'), player().items[RENAME_CARD]]).toEqual([told, stays, 1]);
});

/** Puts the hero on the home scene, and opens the choice of another figure. */
async function openFigures() {
  SceneSession.share().openWorld();
  await new Promise<void>((resolve) => HomeScene.share().init(() => resolve()));
  for (const step of [askForHero, placeHero]) {
    step(vi.fn());
    await play(0.2);
  }
  ViewMan.share().pushView('AvatarHeadView');
  return view<AvatarHeadView>('AvatarHeadView');
}

test.each([
  ['another figure', 2, (screen: AvatarHeadView) => screen.onGirl()],
  ['another hair alone', 1, () => {}],
])('%s costs a card, and the hero at home changes with it', async (_, hid, choose) => {
  const { player } = await enter(FIGURE_CARD);
  const screen = await openFigures();
  tap(screen, 'background.bg.start');
  await play(0.5);
  expect(player().items[FIGURE_CARD]).toBe(1);
  choose(screen);
  tap(screen, 'background.bg.figure.sub1');
  await play(0.2);
  tap(screen, 'background.bg.start');
  await playUntil(() => !isOpen('AvatarHeadView'));
  expect(player().hero).toMatchObject({ hid, h: 6, e: 2, m: 3 });
  expect(player().items[FIGURE_CARD]).toBe(0);
  expect(Charactar.main?.propertyByName('id')).toBe(hid);
});

test('switches and the scale are kept, and opening the settings changes none of them', async () => {
  const { host } = await enter();
  const heard = vi.fn();
  ViewMan.share().registeGlobalEvent({ type: game.evts.UI_SCALE, handler: heard });
  const save = vi.spyOn(LocalDataSystem.share(), 'save');
  ViewMan.share().pushView('SettingView');
  const screen = await view<SettingView>('SettingView');
  expect(save).not.toHaveBeenCalled();
  expect([screen.nickname.text, screen.id.text]).toEqual(['小满', `UID: ${screen.id.text.slice(5)}`]);
  for (const toggle of [screen.sound, screen.players, screen.barrage]) {
    toggle.getComponent(Toggle)!.click();
  }
  const slider = screen.scale.control;
  slider.progress = 0.4;
  screen.onScaleSlide(slider);
  tap(screen, 'back.root.quit');
  expect(heard).toHaveBeenCalledExactlyOnceWith(0.4);
  expect(JSON.parse(host.stored.get('setting.ptd')!)).toMatchObject({
    sound_volume: 0,
    show_players: 0,
    show_chat_danmaku: 0,
    ui_scale_progress: 0.4,
  });
});

test('the next player finds nothing of the one before', async () => {
  const { user, host } = await enter(RENAME_CARD);
  const heard = vi.fn();
  ViewMan.share().registeGlobalEvent({ type: game.evts.ITEMS_DIRTY, handler: heard });
  await openFigures();
  Network.createCommonSocket(user.contentBy(game.User_base.socket_address));
  DungeonSystem.share().setTrialDungeon(17);
  ViewMan.share().pushView('SettingView');
  const screen = await view<SettingView>('SettingView');
  const logout = screen.logout.getComponent(Button)!;
  logout.click();
  logout.click();
  await playUntil(() => isOpen('LoginView'));
  expect([isOpen('SettingView'), Network.connectedBySocket()]).toEqual([false, false]);
  expect([Charactar.main, UserSystem.share().hostUser()]).toEqual([null, null]);
  heard.mockClear();
  ViewMan.share().responseEvent({ type: game.evts.ITEMS_DIRTY, data: [] });
  expect(heard).not.toHaveBeenCalled();

  host.stored.delete('deviceId');
  App.share().setup();
  UserSystem.share().login(null, null, null, vi.fn(), vi.fn());
  await play(0.1);
  const next = UserSystem.share().hostUser()!;
  expect(next.contentBy(game.User_base.id)).not.toBe(user.contentBy(game.User_base.id));
  expect([next.numByItem(RENAME_CARD), DungeonSystem.share().getCurTrialPassStageId()]).toEqual([0, 0]);
});
