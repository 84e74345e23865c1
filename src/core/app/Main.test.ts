import { beforeEach, expect, test, vi } from 'vitest';
import { Component, director, registerComponents, touchEnd, touchStart } from '../../engine';
import { host } from '../../host/host';
import { hush } from '../../host/test/hush';
import { play, playUntil } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { core } from '..';
import { get } from '../texts/LocalizeService';
import { game } from '../views/game';
import { holdBusy } from '../views/Overlays';
import { ViewMan } from '../views/ViewMan';
import { seekNode } from '../zorv';
import { App } from './App';
import { start } from './Main';
import scene from './Scene.layout';
import { ThirdWrapper } from './ThirdWrapper';
import { wrappers } from './zorvPlatform';

const { files } = host as TestHost;
const opened = (name: string) => ViewMan.share().activedView(name);

beforeEach(() => {
  hush();
  registerComponents({
    ...core.components,
    LoginView: class extends Component {},
    TransferView: class extends Component {},
  });
  ViewMan.share().clear();
  game.toast = null;
  files.set('data/zh.json', '{"TID_SURE":"确定"}');
  files.set('widget/Scene.json', JSON.stringify(scene));
  for (const name of ['LoginView', 'TransferView', 'FadeView']) files.set(`widget/${name}.json`, '{}');
});

test('the client starts with its texts, its toast and the login', async () => {
  start();
  await playUntil(() => opened('LoginView'));
  expect(get('TID_SURE')).toBe('确定');
  expect(game.toast).not.toBeNull();
  expect((host as TestHost).awake).toBe(true);
  expect(director.scene?.child('PreloadView')?.child('GameClub')).toBeNull();
});

test.each([
  ['is brought up to date', false, 'Loading'],
  ['shows a store its game at once', true, 'Scene'],
])('the native app %s', async (_, isJudge, scene) => {
  vi.spyOn(App.share(), 'isJudge').mockReturnValue(isJudge);
  files.set('widget/Loading.json', '{"name":"Loading"}');
  Object.assign(host.facts, { platform: 'native' });
  director.run(null);
  start();
  await playUntil(() => director.scene);
  Object.assign(host.facts, { platform: 'browser' });
  vi.restoreAllMocks();
  expect(director.scene?.name).toBe(scene);
});

test('who has lost the connection can press the button, whatever else is under way', async () => {
  start();
  // The splash goes by.
  await play(2);
  const views = ViewMan.share();
  const letGo = holdBusy();
  views.openNetError();
  const button = seekNode('PreloadView.NetErrorView.background.try')!;
  const pressed = vi.fn();
  button.on('touchend', pressed);
  touchStart(1, button.toWorld({ x: 0, y: 0 }));
  touchEnd(1, button.toWorld({ x: 0, y: 0 }));
  expect(pressed).toHaveBeenCalledTimes(1);
  letGo();
});

test('it waits for a network that is away, and loads the page anew when its files may be gone for good', async () => {
  const renew = vi.fn();
  Object.assign(host, { renew });
  files.set('widget/Scene.json', 'cut off');
  start();
  await play(3);
  expect([opened('LoginView'), renew.mock.calls]).toEqual([null, []]);
  await play(3);
  expect(renew.mock.calls).toEqual([[false]]);
  files.set('widget/Scene.json', JSON.stringify(scene));
  await playUntil(() => opened('LoginView'), 3);
});

test('a build that leads on to another game never starts its own', async () => {
  wrappers.ThirdWrapper = class extends ThirdWrapper {
    override isTransfer() {
      return true;
    }
  };
  start();
  await playUntil(() => opened('TransferView'));
  await play(1);
  expect(opened('LoginView')).toBeNull();
  expect(game.toast).toBeNull();
  wrappers.ThirdWrapper = ThirdWrapper;
});
