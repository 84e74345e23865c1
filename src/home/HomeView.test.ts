import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { joinRooms } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { provideView, runBareScene } from '../core/test/scene';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Component } from '../engine';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { home } from '.';
import { HomeToggleType } from './HomeToggleType';
import homeLayout from './HomeView.layout';

const views = ViewMan.share();
const toggle = (type: number) => views.responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type } });
const node = (path: string) => seekNode(path, views.activedView('HomeView')!)!;
const chosen = () =>
  seekNode('back.menu.float.group', views.activedView('HomeView')!)!
    .children.filter((tab) => tab.child('on')!.active)
    .map((tab) => tab.name);

beforeEach(async () => {
  hush();
  joinRooms([home]);
  await newGame();
  runBareScene();
  views.clear();
  views.popViewByName('HomeView');
  provideLayouts({ HomeView: homeLayout });
  provideView('ScrollMapView', class extends Component {});
  views.pushView('HomeView');
  await playUntil(() => views.activedView('HomeView'));
  await play(0.3);
});

test('tabs open their screen under the frame, and the first one shows home itself', async () => {
  expect(chosen()).toEqual(['square']);
  toggle(HomeToggleType.Scroll);
  await play(0.3);
  expect(views.activedView('ScrollMapView')).not.toBeNull();
  expect([chosen(), node('info.vit').active]).toEqual([['scroll'], true]);
  toggle(HomeToggleType.Square);
  await play(0.3);
  expect(views.activedView('ScrollMapView')).toBeNull();
  expect([chosen(), node('info.vit').active]).toEqual([['square'], false]);
});

test('a fight hides the frame, and its end opens the tab anew', async () => {
  toggle(HomeToggleType.Scroll);
  await play(0.3);
  const before = views.activedView('ScrollMapView');
  views.responseEvent({ type: game.evts.HOME_VIEW_NONE });
  expect([node('back.menu').active, node('info').active]).toEqual([false, false]);
  const callback = vi.fn();
  views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE, data: { callback } });
  await play(0.3);
  expect([node('back.menu').active, node('info').active]).toEqual([true, true]);
  expect(views.activedView('ScrollMapView')).not.toBe(before);
  expect(callback).toHaveBeenCalledOnce();
});
