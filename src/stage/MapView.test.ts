import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { core } from '../core';
import { joinRooms, resetRooms } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button, director, Label, type Node, ScrollView } from '../engine';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { stage } from '.';
import { CastleSystem } from './CastleSystem';
import { CastlesNew } from './CastlesNew';
import { Chapters } from './Chapters';
import map2 from './Map2.layout';
import map3 from './Map3.layout';
import map4 from './Map4.layout';
import { MapNode } from './MapNode';
import { MapSpecialNode } from './MapSpecialNode';
import mapLayout from './MapView.layout';

const views = ViewMan.share();
let world: Awaited<ReturnType<typeof newGame>>;

beforeAll(() => {
  joinRooms([core, stage]);
  director.resize({ pixels: 1 });
});

beforeEach(async () => {
  hush();
  views.clear();
  resetRooms();
  world = await newGame();
  provideLayouts({ MapView: mapLayout, Map2: map2, Map3: map3, Map4: map4 });
  runBareScene();
  game.toast = { show: vi.fn(), close() {} };
});

/** Opens the map for a player who has won so many stages; `since` is 0 while he has not begun the next one. */
async function openMap(passed: number, since = 1) {
  world.server.change(world.id, ({ player }) => {
    player.user.lv = passed;
    player.idle.gt = since;
  });
  world.user.sysncContent({ lv: passed });
  world.user.hangingTime = since;
  CastleSystem.share().castlesInformation();
  await play(0.1);
  views.pushView('MapView');
  await playUntil(() => views.activedView('MapView'), 1);
  await play(0.5);
  return views.activedView('MapView')!;
}
async function tap(path: string) {
  seekNode(path, views.activedView('MapView'))!.getComponent(Button)!.click();
  await play(0.1);
}

const shownMap = (view: Node) => {
  const maps = seekNode('back.pageView.content', view)!.children.flatMap((page) => page.children);
  return maps.filter(({ active }) => active);
};
const nodesOf = (map: Node) =>
  seekNode('scrollView.content', map)!
    .children.flatMap((page) => page.children.flatMap((node) => node.getComponent(MapNode) ?? []))
    .filter(({ state, node }) => node.active && state !== 3);

test.each([0, 1, 2, 3])('scrolling through chapter %d shows each of its stages once, in its place', async (index) => {
  const { before, stages } = Chapters[index]!;
  const [map] = shownMap(await openMap(before));
  const scroll = seekNode('scrollView', map!)!.getComponent(ScrollView)!;
  const places = new Map<number, number>();
  const castles = new Set<number>();
  for (const way of [-200, 200]) {
    for (let last = Number.NaN; scroll.offset.y !== last; ) {
      last = scroll.offset.y;
      const shown = nodesOf(map!);
      expect(new Set(shown.map(({ stageId }) => stageId)).size).toBe(shown.length);
      for (const { stageId, node } of shown) {
        const y = Math.round(node.parent!.y + node.y);
        expect(places.get(stageId) ?? y).toBe(y);
        places.set(stageId, y);
        if (node.getComponent(MapSpecialNode)) castles.add(stageId);
      }
      scroll.scrollTo({ x: 0, y: last + way });
      await play(0.2);
    }
  }
  expect([...places.keys()].sort((a, b) => a - b)).toEqual(Array.from({ length: stages }, (_, i) => before + i + 1));
  const own = Object.values(CastlesNew).filter(({ sid }) => sid > before && sid <= before + stages);
  expect([...castles].sort((a, b) => a - b)).toEqual(own.map(({ sid }) => sid));
});

test.each([1, 64, 65, 241, 352])('the map opens at stage %d', async (current) => {
  const view = await openMap(current - 1);
  const [map, ...others] = shownMap(view);
  expect(others).toEqual([]);
  const node = nodesOf(map!).find(({ stageId }) => stageId === current)!.node;
  const window = seekNode('scrollView', map!)!;
  const { y } = window.toLocal(node.toWorld());
  expect(y).toBeGreaterThan(-window.height / 2);
  // Above it is the player's head, and then the title.
  expect(y).toBeLessThan(window.height / 4);
  expect(seekNode('back.header.previous', view)!.active).toBe(current > 64);
  expect(seekNode('back.header.next', view)!.active).toBe(current <= 240);
});

test('after a quick change of chapters and back the first one is shown', async () => {
  const view = await openMap(10);
  await tap('back.header.next');
  await tap('back.header.previous');
  await play(1);
  expect(shownMap(view).map(({ name }) => name)).toEqual(['Map1']);
});

const textAt = (view: Node, path: string) => seekNode(path, view)!.getComponent(Label)!.text;
const giveOre = (count: number) =>
  world.server.change(world.id, ({ player }) => {
    player.items[2007] = count;
  });
const castle = 'back.pageView.content.chapter1.Map1.scrollView.content.page0.castle_1';

test('a castle can be raised to its last level, and then shows that', async () => {
  const view = await openMap(10);
  const panels = () => ['Lock', 'Unlock', 'Max'].filter((name) => view.child(name)!.active);
  await tap(castle);
  expect([panels(), seekNode(`${castle}.selected`, view)!.active]).toEqual([['Unlock'], true]);
  await tap('Unlock.upgrade');
  expect(game.toast!.show).toHaveBeenCalledExactlyOnceWith('TID_MAP_3');
  await play(0.5);
  giveOre(50_000);
  for (let level = 1; level < 5; level++) {
    expect(panels()).toEqual(['Unlock']);
    await tap('Unlock.upgrade');
    await play(0.5);
  }
  expect([panels(), CastleSystem.share().getCastleByStageId(4)]).toEqual([['Max'], { cid: 1, lv: 5 }]);
});

const levelAndOre = () => {
  const { parts, items } = world.player();
  return [(parts.castles as Record<number, number>)?.[1] ?? 1, items[2007]];
};

test('a double tap raises a castle once', async () => {
  const view = await openMap(10);
  giveOre(50_000);
  await tap(castle);
  for (let taps = 0; taps < 3; taps++) await tap('Unlock.upgrade');
  expect([levelAndOre(), textAt(view, 'Unlock.layout.consume')]).toEqual([[2, 45_000], '/8000']);
});

test('after a lost answer the map shows the present level of the castle, or closes', async () => {
  const view = await openMap(10);
  giveOre(50_000);
  await tap(castle);
  world.server.faults.set('castle_new_upgrade', 'empty', 99);
  await tap('Unlock.upgrade');
  await playUntil(() => !view.child('Unlock')!.active, 60);
  await play(0.5);
  expect(levelAndOre()).toEqual([2, 45_000]);
  await tap(castle);
  expect(textAt(view, 'Unlock.layout.consume')).toBe('/8000');
  world.server.faults.set('castle_new_info', { status: 500 }, 99);
  await tap('Unlock.upgrade');
  await playUntil(() => !views.activedView('MapView'), 60);
});

test.each([
  [3, 1],
  [4, 0],
])(
  'a castle only tells what it would give until the road goes on behind it: stage %d, since %d',
  async (won, since) => {
    const view = await openMap(won, since);
    await tap(castle);
    expect([view.child('Lock')!.active, seekNode(`${castle}.selected`, view)!.active]).toEqual([true, false]);
  },
);
