import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { battle } from '../battle';
import { FightSystem } from '../battle/FightSystem';
import { core } from '../core';
import loadingLayout from '../core/loading/LoadingView.layout';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { joinRooms, resetRooms } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { i18n } from '../core/texts/i18n';
import { game } from '../core/views/game';
import { Overlays } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button, Label, Node, touchEnd, touchStart } from '../engine';
import { Charactar } from '../hero/Charactar';
import { Charactars } from '../hero/Charactars';
import { SpineCreator } from '../hero/SpineCreator';
import { prepareFigures, record } from '../hero/test/figures';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { Network } from '../net/Network';
import type { HeroBlock } from '../net/records';
import { stage } from '.';
import { CastleSystem } from './CastleSystem';
import { ScrollMapMan } from './ScrollMapMan';
import layout from './ScrollMapView.layout';
import { type StageRow, Stages } from './Stages';

const views = ViewMan.share();
let world: Awaited<ReturnType<typeof newGame>>;

beforeAll(() => {
  joinRooms([core, battle, stage]);
  i18n.curLang = 'zh';
  i18n.languages = { zh: { TID_HOMEVIEW_1: '%d/%d', TID_SCROLL_MAP_8: '%d', TID_LACK_CASTLE: 'level %d' } };
});

beforeEach(async () => {
  vi.restoreAllMocks();
  hush();
  views.clear();
  resetRooms();
  world = await newGame();
  // The server lets the first stage begin.
  CastleSystem.share();
  await play(0.1);
  await prepareFigures();
  runBareScene();
  provideLayouts({ ScrollMapView: layout });
  Charactar.main = SpineCreator.share().createHero(record(), new Node(), world.user);
  game.toast = { show: vi.fn(), close() {} };
});

const longStage = (nodes: number) => Stages.find(({ num }) => num === nodes)!;

/** Opens the road of a stage after some of its nodes. Without a number the stage is won and the next one not begun. */
async function openRoad(row: StageRow, passed?: number) {
  const between = passed === undefined;
  world.user.sysncContent({ lv: row.id - (between ? 0 : 1), ca: 100 });
  world.user.hangingTime = between ? 0 : Network.time() - passed * row.cdTime * 1000 - 1000;
  views.translateView('ScrollMapView');
  await playUntil(() => views.activedView('ScrollMapView'));
  ScrollMapMan.share().update(Network.time());
  await play(0.2);
  return views.activedView('ScrollMapView')!;
}
const at = (view: Node, path: string) => seekNode(`back.${path}`, view)!;
const textAt = (view: Node, path: string) => at(view, path).getComponent(Label)!.text;

test.each([
  [0, '0/5', 'countdown'],
  [4, '4/5', 'boss'],
  [undefined, '5/5', 'next'],
])('after %s of five nodes the road shows %s and the %s', async (passed, progress, shown) => {
  const row = longStage(5);
  const view = await openRoad(row, passed);
  expect(textAt(view, 'bottom.progress')).toBe(progress);
  expect(['countdown', 'boss', 'next'].filter((name) => at(view, `bottom.${name}`).active)).toEqual([shown]);
  // Between two stages the last one still brings its income.
  expect(textAt(view, 'top.gold.number')).toBe(String(10 * row.proItems[2].nm));
});

test('the castle burns once for each node, at most five times, and in the same places when the road opens again', async () => {
  const fires = (view: Node) =>
    at(view, 'scene.castle.fires').children.map(({ x, y }) => [Math.round(x), Math.round(y)]);
  const long = longStage(8);
  expect(fires(await openRoad(long, 2))).toHaveLength(2);
  const before = fires(await openRoad(long, 7));
  expect(before).toHaveLength(5);
  expect(fires(await openRoad(long, 7))).toEqual(before);
});

test('a monster falls at the last of the hits that it can take, and the next one comes', async () => {
  await openRoad(longStage(5), 1);
  const man = ScrollMapMan.share();
  const hits = vi.spyOn(man, 'monsterAttacked');
  for (let monster = 0; monster < 2; monster++) {
    const last = man.currentMonster;
    await playUntil(() => man.currentMonster && man.currentMonster !== last, 30);
    const { maxBlood } = man.currentMonster!;
    hits.mockClear();
    await playUntil(() => man.currentMonster!.blood === 0, 60);
    expect(hits).toHaveBeenCalledTimes(maxBlood);
  }
}, 20_000);

test('the hero fights on when his figure changes in the middle of a blow', async () => {
  await openRoad(longStage(5), 1);
  const man = ScrollMapMan.share();
  await playUntil(() => man.currentMonster && man.currentMonster.blood < man.currentMonster.maxBlood, 30);
  const last = man.currentMonster;
  const data: HeroBlock = { hid: 2 };
  Charactar.main!.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data });
  views.responseEvent({ type: game.evts.CHARS_PROPS_DIRTY, data });
  await playUntil(() => man.currentMonster !== last, 10);
  await playUntil(() => man.currentMonster!.blood < man.currentMonster!.maxBlood, 30);
}, 20_000);

test('after a win the player can go on, even if the next boss needs a higher level or an answer is lost', async () => {
  const harder = Stages.find(({ id, castle }) => id > 1 && castle > Stages[id - 2]!.castle)!;
  const won = Stages[harder.id - 2]!;
  world.server.change(world.id, ({ player }) => {
    Object.assign(player.user, { lv: won.id, ca: won.castle });
    player.idle.gt = 0;
  });
  const view = await openRoad(won);
  world.user.sysncContent({ ca: won.castle });
  world.server.faults.set('stage_begin', 'empty', 1);
  const next = at(view, 'bottom.next');
  for (let tap = 0; tap < 2; tap++) {
    if (next.active) next.getComponent(Button)!.click();
    await play(0.5);
  }
  expect(textAt(view, 'bottom.progress')).toBe(`0/${harder.num}`);
  expect(game.toast!.show).not.toHaveBeenCalled();
});

test('the next castle rises also when the answer to the first step was lost', async () => {
  const won = longStage(5);
  world.server.change(world.id, ({ player }) => {
    Object.assign(player.user, { lv: won.id, ca: 100 });
    player.idle.gt = 0;
  });
  const view = await openRoad(won);
  const name = () => textAt(view, 'top.stageName');
  world.server.faults.set('stage_begin', 'empty', 1);
  at(view, 'bottom.next').getComponent(Button)!.click();
  await play(0.1);
  expect([name(), at(view, 'scene.castle.fires').children]).toEqual([`TID_STAGE_NAME_${won.id}`, []]);
  await playUntil(() => at(view, 'scene.castle.site').active, 2);
  expect(name()).toBe(`TID_STAGE_NAME_${won.id + 1}`);
});

test('another land begins behind a castle', async () => {
  const last = Stages[3]!;
  world.server.change(world.id, ({ player }) => {
    player.user.lv = last.id;
    player.idle.gt = 0;
  });
  const view = await openRoad(last);
  const land = () => ['background', 'scenery', 'road'].map((name) => at(view, `scene.${name}`).color);
  const behind = land();
  at(view, 'bottom.next').getComponent(Button)!.click();
  await playUntil(() => at(view, 'scene.castle.site').active, 2);
  for (const [i, colour] of land().entries()) expect(colour).not.toBe(behind[i]);
});

test('the busy sign goes when the road is closed before the castles are known', async () => {
  world.host.latency = 500;
  const view = await openRoad(longStage(5), 1);
  const letGo = vi.fn();
  vi.spyOn(Overlays.share(), 'hold').mockReturnValue(letGo);
  at(view, 'bottom.map').getComponent(Button)!.click();
  views.clear();
  expect(letGo).not.toHaveBeenCalled();
  await play(1);
  expect(letGo).toHaveBeenCalled();
  expect(views.activedView('MapView')).toBeNull();
});

test('a double tap on the way to the next stage does not begin its boss fight', async () => {
  world.server.change(world.id, ({ player }) => {
    player.user.lv = 1;
    player.idle.gt = 0;
  });
  const view = await openRoad(Stages[0]!);
  at(view, 'bottom.next').getComponent(Button)!.click();
  await playUntil(() => textAt(view, 'bottom.progress') === '0/1');
  await play(0.3);
  expect(at(view, 'bottom.boss').active).toBe(false);
  await play(0.3);
  expect(at(view, 'bottom.boss').active).toBe(true);
});

test('behind the last castle the player is told that the road ends', async () => {
  const button = at(await openRoad(Stages.at(-1)!), 'bottom.next').toWorld();
  touchStart(1, button);
  touchEnd(1, button);
  expect(game.toast!.show).toHaveBeenCalledExactlyOnceWith('TID_SCROLL_MAP_17');
});

test('a stage beyond the level of the player says which level it takes', async () => {
  const row = Stages.find(({ castle }) => castle > 1)!;
  const view = await openRoad(row, row.num);
  world.user.sysncContent({ ca: row.castle - 1 });
  at(view, 'bottom.boss').getComponent(Button)!.click();
  expect(game.toast!.show).toHaveBeenCalledExactlyOnceWith(`level ${row.castle}`);
});

test('a boss that cannot be shown leads back to the road, with home around it', async () => {
  // No other test has shown its monsters.
  const row = Stages[200]!;
  provideLayouts({ LoadingView: loadingLayout, AlertDialogView: alertLayout, HomeView: {} });
  views.pushView('HomeView');
  const view = await openRoad(row, row.num);
  world.host.files.set(`spines/${Charactars[row.easy.at(-1)!]!.spine}.json`, 'broken');
  at(view, 'bottom.boss').getComponent(Button)!.click();
  await playUntil(() => views.activedView('AlertDialogView'));
  expect(views.activedView('HomeView')!.active).toBe(false);
  seekNode('back.back.root.answers.button1', views.activedView('AlertDialogView')!)!.getComponent(Button)!.click();
  await playUntil(() => views.activedView('ScrollMapView'));
  expect([views.activedView('HomeView')!.active, FightSystem.share().activeFight()]).toEqual([true, null]);
});
