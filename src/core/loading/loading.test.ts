import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Button, ProgressBar, registerComponents } from '../../engine';
import { host } from '../../host/host';
import { play, playUntil } from '../../host/test/play';
import { core } from '..';
import { SceneSession } from '../app/SceneSession';
import { features } from '../features';
import { LOGIN_ORDER, type LoginStep, loginSteps } from '../loginSteps';
import alertLayout from '../popups/AlertDialogView.layout';
import { provideLayouts } from '../test/layouts';
import { runBareScene } from '../test/scene';
import { ViewMan } from '../views/ViewMan';
import { ZIndex } from '../views/ZIndex';
import { seekNode } from '../zorv';
import { Loader } from './Loader';
import type { Work } from './LoaderBase';
import loadingLayout from './LoadingView.layout';

const views = ViewMan.share();
const names: LoginStep[] = LOGIN_ORDER.flat();
let begun: LoginStep[];

const opened = (name: string) => views.activedView(name);
const progress = () => seekNode('loading.p', opened('LoadingView')!)!.getComponent(ProgressBar)!.progress;
const answer = (button: 'button1' | 'button2') =>
  seekNode(`back.back.root.${button}`, opened('AlertDialogView')!)!.getComponent(Button)!.click();

/** Lets one step end as it likes; all others succeed at once. */
const replace = (name: LoginStep, work: Work) => {
  loginSteps[name] = (done) => {
    begun.push(name);
    work(done);
  };
};

beforeAll(() => {
  registerComponents(core.components);
});

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  provideLayouts({
    AlertDialogView: alertLayout,
    LoadingView: loadingLayout,
    HomeView: {},
    SlingshotFightView: {},
  });
  SceneSession.share().closeWorld();
  views.clear();
  views.popViewByName('HomeView');
  runBareScene();
  begun = [];
  for (const name of names) replace(name, (done) => done());
});

test('all steps are taken in order, and lead home', async () => {
  views.pushView('LoadingView');
  await playUntil(() => opened('HomeView'), 3);
  expect(begun).toEqual(names);
  expect(opened('HomeView')!.z).toBe(ZIndex.HomeView);
  expect(opened('LoadingView')).toBeNull();
});

test('an unfinished raid goes on first', async () => {
  replace('raid', (done) => {
    Loader.share().mRestore = true;
    done();
  });
  views.pushView('LoadingView');
  await playUntil(() => opened('SlingshotFightView'), 3);
  expect(opened('HomeView')).toBeNull();
});

test('a step that fails stops the way, and can be tried again', async () => {
  let there = false;
  replace('pets', (done) => done(there));
  views.pushView('LoadingView');
  await playUntil(() => opened('AlertDialogView'), 3);
  expect(progress()).toBe(0.32);
  expect(begun.at(-1)).toBe('pets');
  there = true;
  answer('button2');
  await playUntil(() => opened('HomeView'), 3);
});

test('the question comes again, however soon the next attempt fails', async () => {
  replace('pets', (done) => done(false));
  views.pushView('LoadingView');
  for (const attempts of [1, 2, 3]) {
    await playUntil(() => opened('AlertDialogView'), 3);
    expect(begun.filter((name) => name === 'pets')).toHaveLength(attempts);
    answer('button2');
    await play(0.5);
  }
});

test('a step without an answer offers a way back to the login', async () => {
  const logout = vi.fn();
  features.Account = () => ({ logout });
  let late = () => {};
  replace('hero', (done) => {
    late = done;
  });
  views.pushView('LoadingView');
  await playUntil(() => opened('AlertDialogView'), 40);
  late();
  await play(0.2);
  expect(begun).not.toContain('pets');
  answer('button1');
  expect(logout).toHaveBeenCalledOnce();
});

test('of works side by side only those that failed are repeated, and news can be done without', async () => {
  replace('travel', (done) => done(begun.filter((name) => name === 'travel').length > 1));
  replace('slaves', (done) => done(false));
  views.pushView('LoadingView');
  await playUntil(() => opened('AlertDialogView'), 3);
  answer('button2');
  await playUntil(() => opened('HomeView'), 3);
  const times = (wanted: LoginStep) => begun.filter((name) => name === wanted).length;
  expect([times('travel'), times('slaves'), times('rebate')]).toEqual([2, 2, 1]);
});

test('an open world is not opened again, and a native build shows no screens in advance', async () => {
  SceneSession.share().openWorld();
  vi.spyOn(host, 'facts', 'get').mockReturnValue({ ...host.facts, native: true });
  views.pushView('LoadingView');
  await playUntil(() => opened('HomeView'), 3);
  expect(names.filter((name) => !begun.includes(name))).toEqual(['world', 'likelyScreens']);
});
