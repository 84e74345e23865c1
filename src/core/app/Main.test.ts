import { beforeEach, expect, test } from 'vitest';
import { Component, director, registerComponents } from '../../engine';
import { host } from '../../host/host';
import { hush } from '../../host/test/hush';
import { play, playUntil } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { core } from '..';
import { get } from '../texts/LocalizeService';
import { game } from '../views/game';
import { ViewMan } from '../views/ViewMan';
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

test('it waits for a network that is away', async () => {
  files.set('widget/Scene.json', 'cut off');
  start();
  await play(3);
  expect(opened('LoginView')).toBeNull();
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
