import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { adventure } from '../adventure';
import { AudioSystem } from '../core/device/AudioSystem';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { joinRooms, type Room } from '../core/room';
import { Item } from '../core/tables/Item';
import { ItemId } from '../core/tables/ItemId';
import type { UserBlock } from '../core/tables/User_base';
import { provideLayouts } from '../core/test/layouts';
import { provideView, runBareScene } from '../core/test/scene';
import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { ResourceAction } from '../core/widgets/ResourceAction';
import { seekNode } from '../core/zorv';
import { Button, Component, director, Label, Node, type Vec } from '../engine';
import { touchEnd, touchMove, touchStart } from '../engine/touch';
import { Charactar } from '../hero/Charactar';
import { host } from '../host/host';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import type { TestHost } from '../host/test/TestHost';
import { UserSystem } from '../net/UserSystem';
import { Vit } from '../net/Vit';
import { stage } from '../stage';
import { home } from '.';
import { HomeToggleType } from './HomeToggleType';
import homeLayout from './HomeView.layout';
import { PageMan } from './PageMan';

const views = ViewMan.share();
const toggle = (type: number) => views.responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type } });
const node = (path: string) => seekNode(path, views.activedView('HomeView')!)!;
const chosen = () =>
  seekNode('back.menu.float.group', views.activedView('HomeView')!)!
    .children.filter((tab) => tab.child('on')!.active)
    .map((tab) => tab.name);

/** A room with a feature that has a screen, and with an offer. */
const gifts: Room = {
  components: { MessageView: class extends Component {} },
  entrances: [
    {
      view: 'MessageView',
      at: ['HomeView/back/right/float/help'],
      picture: 'texture/ui#home',
      words: 'TID_HOMEVIEW_SQUARE',
    },
    {
      at: ['HomeView/back/right/float/popup/grid/offer'],
      picture: 'texture/ui#home',
      words: 'TID_HOMEVIEW_SQUARE',
      press: () => claimed(),
      shows: () => left > 0,
      note: () => `${left--}s`,
    },
    {
      view: 'MessageView',
      at: ['HomeView/back/menu/float/group/backpack'],
      tab: HomeToggleType.Backpack,
      picture: 'texture/ui#home',
      words: 'TID_HOMEVIEW_SQUARE',
    },
  ],
  greet: () => greetings.splice(0),
  square: () => furnished(),
};
const [claimed, furnished] = [vi.fn(), vi.fn()];
const greetings: PlainView[] = [];
let left = 0;

beforeEach(async () => {
  hush();
  joinRooms([home, stage, adventure, gifts]);
  await newGame();
  runBareScene();
  views.clear();
  views.popViewByName('HomeView');
  provideLayouts({ HomeView: homeLayout });
  provideView('ScrollMapView', class extends Component {});
  provideView('MessageView', class extends Component {});
  provideView('AdventureView', class extends Component {});
  views.pushView('HomeView');
  await playUntil(() => views.activedView('HomeView'));
  await play(0.3);
});

test('tabs open their screen below the frame, and the first one shows the home scene', async () => {
  expect(chosen()).toEqual(['square']);
  toggle(HomeToggleType.Scroll);
  await play(0.3);
  expect(views.activedView('ScrollMapView')).not.toBeNull();
  expect([chosen(), node('info.has.vit').active]).toEqual([['scroll'], true]);
  toggle(HomeToggleType.Square);
  await play(0.3);
  expect(views.activedView('ScrollMapView')).toBeNull();
  expect([chosen(), node('info.has.vit').active]).toEqual([['square'], false]);
});

test('a tab whose screen could not be loaded opens it at the next tap', async () => {
  const { files } = host as TestHost;
  const place = 'widget/AdventureView.json';
  const layout = files.get(place)!;
  files.set(place, 'cut off');
  toggle(HomeToggleType.Adventure);
  await play(30);
  expect([chosen(), views.activedView('AdventureView')]).toEqual([['adventure'], null]);
  files.set(place, layout);
  toggle(HomeToggleType.Adventure);
  await playUntil(() => views.activedView('AdventureView'));
  const screen = views.activedView('AdventureView');
  toggle(HomeToggleType.Adventure);
  await play(0.3);
  expect(views.activedView('AdventureView')).toBe(screen);
});

test('gold in the top bar rises within a second, and falls at once', async () => {
  const user = UserSystem.share().hostUser()!;
  const change = (su: UserBlock) => {
    user.sysncContent(su);
    views.responseEvent({ type: game.evts.USER_DIRTY, data: su });
  };
  const text = (path: string) => node(path).getComponent(Label)!.text;
  change({ gd: 5000, gm: 7, na: '小满', ca: 100, dm: 5 });
  await play(0.5);
  expect(Number(text('info.has.gold.number'))).toBeLessThan(5000);
  await play(0.7);
  expect(['has.gold.number', 'has.gem.number', 'who.name', 'who.expValue'].map((path) => text(`info.${path}`))).toEqual(
    [...['5000', '7', '小满'], 'TID_REFINING_12'],
  );
  change({ gd: 40 });
  await play(0.05);
  expect(text('info.has.gold.number')).toBe('40');
  change({ gd: 9000 });
  views.responseEvent({ type: game.evts.LEVEL_UPGRADE });
  expect(text('info.has.gold.number')).toBe('9000');
});

test('full stamina is shown on tabs where it can be spent, and a tap on it opens the adventures', async () => {
  Charactar.main = new Node().addComponent(Charactar);
  Charactar.main.setProperty('castle_level', 3);
  const user = UserSystem.share().hostUser()!;
  const tip = () => [node('info.has.vit').live, node('info.has.vit.vitTip').live];
  const fill = (ht: number) => {
    user.sysncContent({ ca: 3, ht });
    return play(0.05);
  };
  await fill(900_000);
  expect(tip()).toEqual([false, false]);
  toggle(HomeToggleType.Scroll);
  await play(0.3);
  expect(tip()).toEqual([true, true]);
  await fill(10);
  expect(tip()).toEqual([true, false]);
  user.sysncContent({ ca: 60 });
  await play(0.05);
  expect(node('info.has.vit.vitValue').getComponent(Label)!.text).toBe(`10/${Vit.share().getMaxByLevel(60)}`);
  await fill(900_000);
  for (const path of ['info.has.vit', 'info.has.vit.vitTip']) {
    const at = node(path).toWorld();
    touchStart(99, at);
    touchEnd(99, at);
    await play(0.3);
    expect(chosen()).toEqual(['adventure']);
    toggle(HomeToggleType.Scroll);
    await play(0.3);
  }
  Charactar.main = null;
});

test('gold rises when the server reports it, and not again when its pictures have arrived', async () => {
  const gold = () => Number(node('info.has.gold.number').getComponent(Label)!.text);
  UserSystem.share().hostUser()!.sysncContent({ gd: 900 });
  views.responseEvent({ type: game.evts.USER_DIRTY, data: { gd: 900 } });
  await play(1.5);
  views.responseEvent({ type: game.evts.GAINED, data: { items: [{ id: 1, nm: 500 }], from: { x: 0, y: 0 } } });
  for (let time = 0; time < 2; time += 0.25) {
    expect(gold()).toBe(900);
    await play(0.25);
  }
});

test('new items fly to the tab of the bag one after the other, while the tab is there', async () => {
  Item.loadJSON();
  await playUntil(() => Item.loaded);
  const flights = vi.spyOn(ResourceAction.share(), 'run').mockImplementation(() => {});
  const gain = async () => {
    const items = [ItemId.Gold, ItemId.PetFood, ItemId.LifeDust].map((id) => ({ id, nm: 700 }));
    views.responseEvent({ type: game.evts.GAINED, data: { items, from: { x: 0, y: 0 } } });
    await play(0.05);
    const first = flights.mock.calls.length;
    await play(1);
    return [first, flights.mock.calls.length];
  };
  expect(await gain()).toEqual([2, 3]);
  flights.mockClear();
  views.responseEvent({ type: game.evts.HOME_VIEW_INFOMATION_ONLY });
  expect(await gain()).toEqual([1, 1]);
  flights.mockRestore();
});

test('a button on the square opens its feature', async () => {
  const buttons = node('back.right.float').children.filter(({ active }) => active);
  expect(buttons.map(({ name }) => name)).toEqual(['welfare', 'help']);
  const open = vi.spyOn(views, 'open').mockImplementation(() => {});
  buttons[1]!.getComponent(Button)!.click();
  expect(open.mock.calls.map(([{ view }]) => view)).toEqual(['MessageView']);
  open.mockRestore();
  toggle(HomeToggleType.Scroll);
  expect(node('back.right').active).toBe(false);
});

test('an offer in the welfare popup counts down and disappears', async () => {
  const [welfare, popup] = [node('back.right.float.welfare'), node('back.right.float.popup')];
  const offer = popup.child('grid')!.child('offer')!;
  expect([popup.active, offer.active]).toEqual([false, false]);
  left = 3;
  await play(1);
  welfare.getComponent(Button)!.click();
  expect([popup.active, offer.active]).toEqual([true, true]);
  await play(1);
  expect(offer.child('note')!.getComponent(Label)!.text).toBe('2s');
  offer.getComponent(Button)!.click();
  expect(claimed).toHaveBeenCalledOnce();
  await play(2);
  expect([popup.active, offer.active]).toEqual([true, false]);
  welfare.getComponent(Button)!.click();
  expect(popup.active).toBe(false);
});

test('the login opens all screens that are due one by one, and each return to the square calls the rooms', async () => {
  const other: Room = { components: {}, greet: () => ['ShortcutView', 'NotifyView'] };
  joinRooms([home, stage, adventure, gifts, other]);
  for (const name of ['ShortcutView', 'NotifyView'] as const) provideView(name, class extends Component {});
  greetings.push('MessageView');
  views.popViewByName('HomeView');
  const opened = vi.spyOn(views, 'notifyViewOpened');
  views.pushView('HomeView');
  await play(2);
  const names = () => opened.mock.calls.map(([{ name }]) => name);
  expect(names()).toEqual(['HomeView', 'MessageView', 'ShortcutView', 'NotifyView']);
  furnished.mockClear();
  toggle(HomeToggleType.Scroll);
  views.responseEvent({ type: game.evts.EXHALE_MAIN_TASK });
  expect(furnished).not.toHaveBeenCalled();
  toggle(HomeToggleType.Square);
  await play(2);
  expect(furnished).toHaveBeenCalledOnce();
  expect(names()).toHaveLength(4);
  opened.mockRestore();
});

test('the upper panels stay where the player has moved them, also after a restart', async () => {
  const heights = () => ['info', 'back.right', 'back.left'].map((path) => node(path).toWorld().y);
  const before = heights();
  views.responseEvent({ type: game.evts.UI_SCALE, data: 0.5 });
  expect(heights().map((y, i) => before[i]! - y)).toEqual([50, 50, 0]);
  LocalDataSystem.share().save('ui_scale_progress', 0.5);
  const moved = heights();
  views.popViewByName('HomeView');
  views.pushView('HomeView');
  await playUntil(() => views.activedView('HomeView'));
  await play(0.3);
  expect(heights()).toEqual(moved);
});

test('the wheel follows the next finger after each tap on a tab', async () => {
  provideLayouts({ HostScenePage1: {}, HostScenePage2: {}, HostScenePage3: {}, HostScenePage4: {} });
  director.resize({ pixels: 1 });
  const wheel = PageMan.share();
  wheel.init(director.scene!.addChild(new Node()));
  await wheel.ready;
  let finger = 0;
  /** Each finger has its own id, as on a phone. */
  const touches = async (...places: Vec[]) => {
    touchStart(++finger, places[0]!);
    await play(0.1);
    for (const place of places) touchMove(finger, place);
    touchEnd(finger, places.at(-1)!);
    await play(1);
  };
  for (const tabs of [['square'], ['scroll', 'square'], ['scroll', 'scroll', 'square']]) {
    const before = wheel.mPageIdx;
    for (const tab of tabs) await touches(node(`back.menu.float.group.${tab}`).toWorld());
    await touches({ x: 200, y: 900 }, { x: 700, y: 900 });
    expect(wheel.mPageIdx).toBe((before + 3) % 4);
  }
  wheel.destroy();
});

test('the screen of a tab gets the data of the event, except for the bag, and the tower gets the rest', async () => {
  provideView('DungeonTrialView', class extends Component {});
  const open = vi.spyOn(views, 'open');
  const send = async (type: HomeToggleType, view: number) => {
    const callback = vi.fn();
    views.responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type, view, callback } });
    await play(0.5);
    return [open.mock.lastCall![0].view, open.mock.lastCall![0].data, callback.mock.calls.length];
  };
  expect(await send(HomeToggleType.Scroll, 7)).toEqual(['ScrollMapView', 7, 1]);
  // The tab is open already.
  expect(await send(HomeToggleType.Scroll, 8)).toEqual(['ScrollMapView', 7, 0]);
  expect(await send(HomeToggleType.Backpack, 9)).toEqual(['MessageView', undefined, 0]);
  views.responseEvent({ type: game.evts.DUNGEON_TRAIL_FIGHT_WIN, data: { view: 'DungeonTrialView' } });
  await play(0.5);
  expect(open).toHaveBeenLastCalledWith(expect.objectContaining({ view: 'DungeonTrialView', data: 9, alone: true }));
  expect([views.activedView('MessageView'), chosen()]).toEqual([null, ['backpack']]);
  open.mockRestore();
});

test('a fight hides the frame, and after it the tab opens again, with the music of the home screen', async () => {
  toggle(HomeToggleType.Scroll);
  await play(0.3);
  const before = views.activedView('ScrollMapView');
  views.responseEvent({ type: game.evts.HOME_VIEW_NONE });
  expect([node('back.menu').active, node('info').active]).toEqual([false, false]);
  const music = vi.spyOn(AudioSystem.share(), 'playMusic');
  const callback = vi.fn();
  views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE, data: { callback } });
  await play(0.3);
  expect([node('back.menu').active, node('info').active]).toEqual([true, true]);
  expect(views.activedView('ScrollMapView')).not.toBe(before);
  expect(callback).toHaveBeenCalledOnce();
  expect(music).toHaveBeenLastCalledWith('login');
});

test('all buttons are there when the player is back on the road after a fight', async () => {
  toggle(HomeToggleType.Scroll);
  views.responseEvent({ type: game.evts.HOME_VIEW_NONE });
  expect(node('back.left').active).toBe(false);
  views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE, data: { arrived: true } });
  expect([node('back.left').active, node('back.right').active]).toEqual([true, false]);
});

test('income of the road shows at the amount of its kind, and a find shows until another tab opens', async () => {
  const data = [
    { id: 3301, nm: 2 },
    { id: ItemId.Gold, nm: 50 },
  ];
  views.responseEvent({ type: game.evts.STAGE_ONLINE_REWARD, data });
  const floats = ['has.animGold', 'who.animExp', 'has.animVit', 'finds.onLineReward'].map((name) =>
    node(`info.${name}`),
  );
  const seen = floats.map((float) => float.active && float.child('label')!.getComponent(Label)!.text);
  expect(seen).toEqual(['+50', '+0', false, '+2']);
  toggle(HomeToggleType.Scroll);
  expect(floats[3]!.active).toBe(false);
});
