import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { core } from '../core';
import type { Work } from '../core/loading/LoaderBase';
import loadingLayout from '../core/loading/LoadingView.layout';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { joinRooms, LOGIN, type LoginStretch, type Room } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { seekNode } from '../core/zorv';
import { Button, ProgressBar, registerComponents } from '../engine';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { Loader } from './Loader';
import * as account from './logout';

const views = ViewMan.share();
let begun: string[];

const opened = (name: string) => views.activedView(name);
const progress = () => seekNode('loading.p', opened('LoadingView')!)!.getComponent(ProgressBar)!.progress;
const answer = (button: 'button1' | 'button2') =>
  seekNode(`back.back.root.answers.${button}`, opened('AlertDialogView')!)!.getComponent(Button)!.click();

/** Two rooms that both have work in each stretch; single works can be replaced. */
function login(replaced: Partial<Record<`${LoginStretch} ${'a' | 'b'}`, Work>> = {}, more: Partial<Room> = {}) {
  const room = (name: 'a' | 'b') => {
    const works = LOGIN.map((stretch) => {
      const work: Work = (done) => {
        begun.push(`${stretch} ${name}`);
        (replaced[`${stretch} ${name}`] ?? ((end) => end()))(done);
      };
      return [stretch, [work]];
    });
    return { components: {}, login: Object.fromEntries(works), enter: () => void begun.push(`enter ${name}`) };
  };
  joinRooms([room('a'), { ...room('b'), ...more }]);
  views.pushView('LoadingView', { loader: Loader.share() });
}
const times = (wanted: string) => begun.filter((name) => name === wanted).length;

beforeAll(() => registerComponents(core.components));
beforeEach(() => {
  vi.restoreAllMocks();
  hush();
  provideLayouts({ AlertDialogView: alertLayout, LoadingView: loadingLayout, HomeView: {}, SlingshotFightView: {} });
  views.clear();
  views.popViewByName('HomeView');
  runBareScene();
  begun = [];
});

test('each stretch begins when all rooms are done with the one before, and at the end the home screen opens', async () => {
  login();
  await playUntil(() => opened('HomeView'), 3);
  expect(begun).toEqual([...LOGIN.flatMap((stretch) => [`${stretch} a`, `${stretch} b`]), 'enter a', 'enter b']);
  expect(opened('HomeView')!.z).toBe(ZIndex.HomeView);
  expect(opened('LoadingView')).toBeNull();
});

test('a screen that was left unfinished opens before home', async () => {
  login({}, { resumes: () => 'SlingshotFightView' });
  await playUntil(() => opened('SlingshotFightView'), 3);
  expect(opened('HomeView')).toBeNull();
});

test('a work that fails is tried again, without those that have succeeded', async () => {
  let there = false;
  login({ 'player b': (done) => done(there) });
  for (const attempts of [1, 2]) {
    await playUntil(() => opened('AlertDialogView'), 3);
    expect([progress(), times('player b'), begun.includes('scene a')]).toEqual([0.3, attempts, false]);
    there = attempts === 2;
    answer('button2');
    await play(0.5);
  }
  await playUntil(() => opened('HomeView'), 3);
  expect(times('player a')).toBe(1);
});

test('when a work does not end, the player can go back to the login', async () => {
  const logout = vi.spyOn(account, 'logout').mockImplementation(() => {});
  let late = () => {};
  login({
    'player a': (done) => {
      late = done;
    },
  });
  await playUntil(() => opened('AlertDialogView'), 40);
  late();
  await play(0.2);
  expect(begun).not.toContain('scene a');
  answer('button1');
  expect(logout).toHaveBeenCalledOnce();
});

test.each<[string, Work, seconds: number]>([
  ['that the server refuses', (done) => done(false), 1],
  ['that do not come', () => {}, 9],
])('news %s keep nobody from the game', async (_, work, seconds) => {
  login({ 'news b': work });
  await playUntil(() => opened('HomeView'), seconds);
  expect(times('news b')).toBe(1);
});
