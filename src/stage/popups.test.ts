import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { core } from '../core';
import { joinRooms, resetRooms } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { i18n } from '../core/texts/i18n';
import { MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan, type ViewName } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button, Label, type Node } from '../engine';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import { syncReply } from '../net/syncReply';
import { stage } from '.';
import incomeLayout from './OfflineCombatIncomeView.layout';
import quickLayout from './QuickBattlePanel.layout';
import { ScrollMapMan } from './ScrollMapMan';
import previewLayout from './StageOutputPreviewView.layout';
import { Stages } from './Stages';

const views = ViewMan.share();
let world: Awaited<ReturnType<typeof newGame>>;

beforeAll(() => {
  joinRooms([core, stage]);
  i18n.curLang = 'zh';
  i18n.languages = {
    zh: { TID_OFFLINE_6: '%d天%d小时%d分%d秒', TID_HOMEVIEW_1: '%d/%d', TID_SCROLL_MAP_8: '%d' },
  };
});

beforeEach(async () => {
  hush();
  views.clear();
  resetRooms();
  world = await newGame();
  provideLayouts({
    ...{ QuickBattlePanel: quickLayout, OfflineCombatIncomeView: incomeLayout, StageOutputPreviewView: previewLayout },
    ...{ ExchangeView: {}, UpgradeView: {} },
  });
  runBareScene();
  game.toast = { show: vi.fn(), close() {} };
});

const isOpen = (name: ViewName) => !!views.activedView(name);
const textAt = (panel: Node, path: string) => seekNode(path, panel)!.getComponent(Label)!.text;

async function panelOf(name: ViewName) {
  await playUntil(() => views.activedView(name), 1);
  await play(0.5);
  return seekNode('back.root', views.activedView(name)!)!;
}
async function tap(panel: Node, button: string) {
  seekNode(button, panel)!.getComponent(Button)!.click();
  await play(0.5);
}

async function quickBattles(used: number, tickets = 0) {
  world.server.change(world.id, ({ player }) => {
    player.idle.yn = used;
    player.items[2009] = tickets;
  });
  world.user.quickedTimes = used;
  world.user.sysncItems([{ id: 2009, nm: tickets }]);
  views.pushView('QuickBattlePanel');
  return panelOf('QuickBattlePanel');
}

test.each([
  { used: 0, tickets: 0, left: '10', free: 'x2', opens: 'OfflineCombatIncomeView' },
  { used: 1, tickets: 0, left: '9', free: 'x1', opens: 'OfflineCombatIncomeView' },
  { used: 2, tickets: 1, left: '8', cost: '1/1', opens: 'OfflineCombatIncomeView' },
  { used: 2, tickets: 0, left: '8', cost: '0/1', opens: 'ExchangeView', says: 'TID_PET_PROP_LESS' },
  { used: 10, tickets: 5, left: '0', cost: '5/1', opens: 'QuickBattlePanel', says: 'TID_SCROLL_MAP_7' },
] as const)(
  'after $used quick battles, with $tickets tickets: $opens',
  async ({ used, tickets, left, opens, ...seen }) => {
    const panel = await quickBattles(used, tickets);
    expect(textAt(panel, 'today.free')).toBe(left);
    for (const [path, text] of [
      ['answers.start.free', 'free' in seen && seen.free],
      ['ticket.goods', 'cost' in seen && seen.cost],
    ] as const) {
      expect(seekNode(path, panel)!.live && textAt(panel, path)).toBe(text);
    }
    await tap(panel, 'answers.start');
    expect(isOpen(opens)).toBe(true);
    expect(isOpen('QuickBattlePanel')).toBe(opens !== 'OfflineCombatIncomeView');
    expect(vi.mocked(game.toast!.show).mock.calls).toEqual('says' in seen ? [[seen.says]] : []);
  },
);

test('quick battles on another device show as soon as the client has the latest data', async () => {
  const panel = await quickBattles(0);
  world.server.change(world.id, ({ player }) => Object.assign(player.idle, { yn: 3 }));
  NetProtocol.share().userInfo();
  await play(0.1);
  expect(textAt(panel, 'today.free')).toBe('7');
});

test('new quick battles are available at midnight, also while the panel is open', async () => {
  const panel = await quickBattles(10);
  syncReply({ yn: 0 });
  await play();
  expect([textAt(panel, 'today.free'), textAt(panel, 'answers.start.free')]).toEqual(['10', 'x2']);
});

test('a double tap starts only one quick battle, also with the last ticket', async () => {
  const panel = await quickBattles(2, 1);
  const button = seekNode('answers.start', panel)!.getComponent(Button)!;
  button.click();
  await play(0.05);
  button.click();
  await play(1);
  expect([world.player().idle.yn, isOpen('OfflineCombatIncomeView'), isOpen('ExchangeView')]).toEqual([3, true, false]);
});

test('a quick battle that fails leaves the panel and the last income as they are', async () => {
  const man = ScrollMapMan.share();
  man.offlineTime = 99;
  const panel = await quickBattles(0);
  world.server.faults.set('stage_pro_get', { status: 500 }, 9);
  await tap(panel, 'answers.start');
  await play(30);
  expect([isOpen('QuickBattlePanel'), man.offlineTime, seekNode('PreloadView.NetPromptView')!.active]).toEqual([
    true,
    99,
    false,
  ]);
});

/** Opens the screen with the income of an absence. */
async function income(seconds: number, reward: readonly { id: number; nm: number }[]) {
  const man = ScrollMapMan.share();
  man.offlineTime = seconds;
  man.offlineReward = reward;
  ViewMan.share().pushView('OfflineCombatIncomeView');
  const panel = await panelOf('OfflineCombatIncomeView');
  await play(1);
  return panel;
}

test('the income screen shows the time, the amounts and the finds', async () => {
  const panel = await income(90_061, [
    { id: 9, nm: 500 },
    { id: 3301, nm: 3 },
    { id: 1, nm: 1234 },
    { id: 3301, nm: 2 },
  ]);
  expect(
    ['duration.value', 'rates.gold.number', 'rates.exp.number', 'rates.vit.number'].map((path) => textAt(panel, path)),
  ).toEqual([...['1天1小时1分1秒', '1234', '500', '0']]);
  const found = seekNode('items.content', panel)!.children;
  expect(found.map((item) => [textAt(item, 'slot.number'), textAt(item, 'words')])).toEqual([
    ['3', 'TID_ITEM_3301'],
    ['2', 'TID_ITEM_3301'],
  ]);
  found[0]!.getComponent(Button)!.click();
  await playUntil(() => isOpen('ItemInfoView'), 1);
});

/** Opens and closes the income of an absence, which may celebrate a new level. */
async function celebrates(experience: number) {
  await tap(await income(7200, [{ id: 9, nm: experience }]), 'ok');
  await play(1);
}

test.each([
  ['beyond the end of the level', 99, 300, 500, [['UpgradeView', { pre: 98, current: 99 }]]],
  ['up to just there', 99, 300, 300, []],
  ['at the last level', 100, 300, 500, []],
])('a new level is shown when an income is large enough to bring one: %s', async (_, level, within, gained, shown) => {
  world.user.sysncContent({ ca: level, dm: within });
  const pushView = vi.spyOn(views, 'pushView');
  await celebrates(gained);
  expect(pushView.mock.calls.filter(([name]) => name === 'UpgradeView')).toEqual(shown);
  pushView.mockRestore();
});

test('the income shows after a login, but not before the first stage or during a guide', () => {
  const road = ScrollMapMan.share();
  road.offlineTime = 60;
  world.user.sysncContent({ lv: 0 });
  expect(stage.greet!()).toEqual([]);
  world.user.sysncContent({ lv: 1 });
  expect(stage.greet!()).toEqual(['OfflineCombatIncomeView']);
  joinRooms([core, stage, { components: {}, guide: { state: () => 'leads', deedDone() {} } }]);
  expect(stage.greet!()).toEqual([]);
  joinRooms([core, stage]);
  road.offlineTime = 59;
  expect(stage.greet!()).toEqual([]);
});

test('absences of which the player could not hear yet are told of together, and once', async () => {
  const since = world.host.now();
  world.server.change(world.id, ({ player }) => {
    player.user.lv = 20;
    player.idle.gt = since;
  });
  world.user.sysncContent({ lv: 20 });
  world.user.hangingTime = since;
  const away = async (minutes: number) => {
    world.host.advance(minutes * MINUTE);
    stage.reconnect!();
    await play(0.5);
  };
  const told = async () => {
    const panel = await panelOf('OfflineCombatIncomeView');
    const seen = [textAt(panel, 'duration.value'), Number(textAt(panel, 'rates.gold.number'))] as const;
    await tap(panel, 'ok');
    await play(2);
    return seen;
  };
  await away(30);
  // He does not close what he reads: the line breaks for hours, and then for a moment.
  await away(60);
  await away(120);
  await away(0.2);
  const [first, second] = [await told(), await told()];
  expect([first[0], second[0]]).toEqual([
    expect.stringMatching(/^0天0小时30分/),
    expect.stringMatching(/^0天3小时0分/),
  ]);
  expect(second[1] / first[1]).toBeCloseTo(6, 1);
  expect(isOpen('OfflineCombatIncomeView')).toBe(false);
  await away(0.2);
  expect(isOpen('OfflineCombatIncomeView')).toBe(false);
});

test('the preview shows the next stage on its second tab, or the last one when there is none', async () => {
  const rates = async (passed: number) => {
    world.user.sysncContent({ lv: passed });
    world.user.hangingTime = 1;
    views.pushView('StageOutputPreviewView');
    const panel = await panelOf('StageOutputPreviewView');
    const seen = [textAt(panel, 'rates.gold.number')];
    await tap(panel, 'tabs.next');
    seen.push(textAt(panel, 'rates.gold.number'));
    expect([seekNode('current', panel)!.active, seekNode('following', panel)!.active]).toEqual([false, true]);
    await tap(panel, 'quit');
    return seen;
  };
  const gold = (stage: number) => String(10 * Stages[stage - 1]!.proItems[2].nm);
  expect(await rates(4)).toEqual([gold(5), gold(6)]);
  expect(await rates(352)).toEqual([gold(352), gold(352)]);
});
