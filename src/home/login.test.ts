import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { Loader } from '../account/Loader';
import { core } from '../core';
import { SceneSession } from '../core/app/SceneSession';
import { WorldScene } from '../core/app/WorldScene';
import loadingLayout from '../core/loading/LoadingView.layout';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { joinRooms, resetRooms } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { ViewMan } from '../core/views/ViewMan';
import { releasePrefab, seekNode } from '../core/zorv';
import { Button } from '../engine';
import { equipment } from '../equipment';
import { hero } from '../hero';
import { hush } from '../host/test/hush';
import { playUntil } from '../host/test/play';
import { net } from '../net';
import { stage } from '../stage';
import { home } from '.';
import { HomeScene } from './HomeScene';
import homeLayout from './HostScene.layout';

const views = ViewMan.share();
const opened = (name: string) => views.activedView(name);

/** Logs a player in, with the loading screen still open. */
async function enter() {
  SceneSession.share().closeWorld();
  resetRooms();
  views.clear();
  views.popViewByName('HomeView');
  const game = await newGame();
  provideLayouts({
    AlertDialogView: alertLayout,
    LoadingView: loadingLayout,
    HostScene: homeLayout,
    HomeView: {},
  });
  for (const table of ['Item', 'Skin', 'Refining']) game.host.files.set(`data/${table}.json`, '{}');
  runBareScene();
  return game;
}

beforeAll(() => {
  joinRooms([core, net, home, hero, equipment, stage]);
});
beforeEach(() => {
  hush();
});

test('a login reaches the home screen whichever of its requests fails', async () => {
  const { host } = await enter();
  const { answer } = host;
  const asked = new Set<string>();
  host.answer = (request) => {
    asked.add(request.address.replace(/^.*\/lobby\/|\?.*|\/1$/g, ''));
    return answer(request);
  };
  views.pushView('LoadingView', { loader: Loader.share() });
  await playUntil(() => opened('HomeView'));
  expect(WorldScene.share().mLogicScene).toBe(HomeScene.share());
  expect(HomeScene.share().root()?.live).toBe(true);
  expect(asked.size).toBeGreaterThan(6);

  const held: string[] = [];
  for (const command of asked) {
    const { server } = await enter();
    server.faults.set(command, command === 'hero_info' ? 'drop' : { status: 500 }, 1);
    views.pushView('LoadingView', { loader: Loader.share() });
    await playUntil(() => opened('HomeView') || opened('AlertDialogView'));
    if (opened('HomeView')) continue;
    held.push(command);
    seekNode('back.back.root.answers.button2', opened('AlertDialogView')!)!.getComponent(Button)!.click();
    expect(opened('AlertDialogView')).toBeNull();
    await playUntil(() => opened('HomeView'));
  }
  expect(held).toEqual(expect.arrayContaining(['hero_info', 'castle_new_info']));
  expect(held).not.toContain('conf_list');
});

test('a home scene that is loaded after the player has left does not appear', async () => {
  await enter();
  releasePrefab('widget/HostScene');
  SceneSession.share().openWorld();
  const done = vi.fn();
  HomeScene.share().init(done);
  SceneSession.share().closeWorld();
  resetRooms();
  await playUntil(() => done.mock.calls.length);
  expect([HomeScene.share().root(), WorldScene.share().mLogicScene]).toEqual([null, null]);
});
