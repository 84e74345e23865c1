import { expect, onTestFinished, test, vi } from 'vitest';
import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { DungeonSystem } from '../dungeon/DungeonSystem';
import { Label } from '../engine';
import { play, playUntil } from '../host/test/play';
import type { ServerPart } from '../net/operations/account';
import { settings } from '../net/settings';
import { playerId, UserSystem } from '../net/UserSystem';
import type { LoginView } from './LoginView';
import loginLayout from './LoginView.layout';
import noticeLayout from './NoticeView.layout';
import { isOpen, newClient, tap, view } from './test/client';

const layouts = { LoginView: loginLayout, NoticeView: noticeLayout, LoadingView: {}, SelectRoleView: {} };

/** Opens the first screen, and waits for its button. */
async function openLogin(fromLogout?: true) {
  ViewMan.share().translateView('LoginView', fromLogout);
  const screen = await view<LoginView>('LoginView');
  await playUntil(() => screen.login.active, 40);
  return screen;
}

const textAt = (screen: LoginView, path: string) => seekNode(path, screen.node)?.getComponent(Label)?.text;

test('a new player is led to the making of a hero, one with a hero into the game', async () => {
  const { server } = newClient(layouts);
  let screen = await openLogin();
  expect([textAt(screen, 'below.part.name'), textAt(screen, 'below.part.state')]).toEqual([
    '晨风谷(1区)',
    'TID_SERVICE_3',
  ]);
  // There is no customer service here.
  expect(screen.server.valid).toBe(false);
  tap(screen, 'below.login');
  await playUntil(() => isOpen('SelectRoleView'));
  const [player] = server.players.all();
  server.change(player!.id, (act) => Object.assign(act.player.user, { h: 1 }));
  screen = await openLogin();
  tap(screen, 'below.login');
  await playUntil(() => isOpen('LoadingView'));
});

test('the first screen says who publishes the game once the build knows it', async () => {
  newClient(layouts);
  const shown = async () => {
    const { legal } = await openLogin();
    return [legal.rights, legal.approvals].map(({ node, text }) => node.active && text);
  };
  expect(await shown()).toEqual([false, false]);
  settings.approvals = 'ISBN 1';
  onTestFinished(() => {
    settings.approvals = undefined;
  });
  expect(await shown()).toEqual([false, 'ISBN 1']);
});

test('the notices open each time that the player comes to the first screen', async () => {
  newClient(layouts);
  for (const _ of ['first', 'second']) {
    await openLogin();
    tap(await view('NoticeView'), 'back.root.quit');
    await playUntil(() => !isOpen('NoticeView'));
  }
});

test('the login works without pictures that do not load, and asks for the zones once', async () => {
  const { host } = newClient({ ...layouts });
  vi.spyOn(host.resources, 'picture').mockRejectedValue(new Error('offline'));
  const { answer } = host;
  const asked: string[] = [];
  host.answer = (request) => {
    asked.push(request.address);
    return answer(request);
  };
  await openLogin();
  expect(asked.filter((address) => address.includes('server/list'))).toHaveLength(1);
});

test.each<[string, Partial<ServerPart>, object, string[]]>([
  ['in maintenance', { st: 1 }, {}, ['TID_SERVER_MAINTAINING']],
  ['for another version', { cu: '1|9.9.9' }, {}, ['TID_UPDATED']],
  ['for this version, whatever its state', { st: 1, cu: '1|1.1.16' }, {}, []],
  ['that demands nothing, whatever its state', { st: 1, cu: '0|9.9.9' }, {}, []],
  ['closed to a banned player', { st: 1 }, { stop: 1 }, ['TID_SERVER_MAINTAINING', 'TID_BANNED']],
])('a zone %s', async (_, zone, more, refusals) => {
  const { list, toasts } = newClient(layouts);
  expect(App.share().version()).toBe('1.1.16');
  list([{ id: 5, ...zone }], more);
  const screen = await openLogin();
  tap(screen, 'below.login');
  await play(0.5);
  expect(toasts).toEqual(refusals);
  expect(isOpen('SelectRoleView')).toBe(!refusals.length);
});

test.each([
  ['no answer', 'drop', 'TID_NET_ERROR_DESC'],
  ['a refusal', { refuse: 7 }, 'TID_ERROR_TIPS_7'],
] as const)('after %s the player can try again', async (_, fault, told) => {
  const { server, toasts } = newClient(layouts);
  const screen = await openLogin();
  server.faults.set('user_login', fault, 1);
  tap(screen, 'below.login');
  await playUntil(() => toasts.length, 20);
  expect(toasts).toEqual([told]);
  expect(seekNode('PreloadView.NetPromptView')?.active).toBe(false);
  tap(screen, 'below.login');
  await playUntil(() => isOpen('SelectRoleView'));
});

test.each([
  ['panel', 'part', 'ServiceSelect'],
  ['start button', 'login', 'SelectRoleView'],
] as const)('without the list of zones nobody can log in, and the %s asks for it again', async (_, control, next) => {
  const { server, toasts } = newClient({ ...layouts, ServiceSelect: {} });
  server.faults.set('auth/bulletin/server/list', 'empty', 2);
  const screen = await openLogin();
  tap(screen, `below.${control}`);
  await play(0.5);
  expect(toasts).toEqual(['TID_NET_ERROR_DESC', 'TID_NET_ERROR_DESC']);
  expect([...server.players.all()]).toEqual([]);
  tap(screen, `below.${control}`);
  await playUntil(() => isOpen(next));
  expect(textAt(screen, 'below.part.name')).toBe('晨风谷(1区)');
});

test('after a logout on a platform, the first tap signs in there, and the second logs in', async () => {
  const { host } = newClient(layouts);
  Object.assign(host.facts, { platform: 'wechat' });
  const signIn = vi.spyOn(zorvPlatform, 'login').mockImplementation((done) => done(29, 'someone', 'token'));
  const login = vi.spyOn(UserSystem.share(), 'login');
  const screen = await openLogin(true);
  expect(signIn).not.toHaveBeenCalled();
  tap(screen, 'below.login');
  await play(0.5);
  expect([signIn.mock.calls.length, login.mock.calls.length]).toEqual([1, 0]);
  tap(screen, 'below.login');
  await playUntil(() => isOpen('SelectRoleView'));
  expect(login.mock.calls[0]?.slice(0, 3)).toEqual([29, 'someone', 'token']);
});

test.each<[string, () => unknown]>([
  ['as soon as he has logged in', () => {}],
  ['while he makes his hero', () => playUntil(() => isOpen('SelectRoleView'))],
  [
    'when he has lost the connection',
    async () => {
      await playUntil(() => isOpen('SelectRoleView'));
      ViewMan.share().openNetError();
    },
  ],
])('after a change of the platform account %s the player goes on with the new one', async (_, goOn) => {
  const { host, server, toasts } = newClient(layouts);
  Object.assign(host.facts, { platform: 'wechat' });
  let account = 'ann';
  vi.spyOn(zorvPlatform, 'login').mockImplementation((done) => done(29, account, 'token'));
  tap(await openLogin(), 'below.login');
  await goOn();
  account = 'bob';
  ViewMan.share().responseEvent({ type: game.evts.SWITCH_ACCOUNT });
  await play(0.1);
  const views = ViewMan.share();
  expect([UserSystem.share().hostUser(), isOpen('SelectRoleView'), views.isOpenNetError()]).toEqual([
    null,
    false,
    false,
  ]);

  const screen = await view<LoginView>('LoginView');
  await playUntil(() => screen.login.active);
  tap(screen, 'below.login');
  await playUntil(() => isOpen('SelectRoleView'));
  const bob = [...server.players.all()].find((player) => player.account.includes('bob'))!;
  expect(Number(playerId())).toBe(bob.id);
  expect(toasts).toEqual([]);
});

test('a login sets the progress in the dungeons to that of its player', async () => {
  const { server } = newClient(layouts);
  let screen = await openLogin();
  tap(screen, 'below.login');
  await playUntil(() => isOpen('SelectRoleView'));
  const [player] = server.players.all();
  server.change(player!.id, (act) => {
    Object.assign(act.player.user, { dd: { 2: 205 }, dt: 17 });
  });
  screen = await openLogin();
  tap(screen, 'below.login');
  await play(1);
  const dungeons = DungeonSystem.share();
  expect([1, 2].map((type) => dungeons.getDailyPassStageId(type as 1))).toEqual([100, 205]);
  expect(dungeons.getCurTrialPassStageId()).toBe(17);
});
