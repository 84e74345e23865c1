import { expect, test, vi } from 'vitest';
import { AssistSystem } from '../assist/AssistSystem';
import { PetHelp } from '../assist/PetHelp';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { DAY, HOUR } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { director } from '../engine';
import { host } from '../host/host';
import { play, playUntil } from '../host/test/play';
import { Network } from '../net/Network';
import type { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { StoreSystem } from '../shop/StoreSystem';
import { ScrollMapMan } from '../stage/ScrollMapMan';
import { NetErrorView } from './NetErrorView';
import { isOpen, newClient } from './test/client';

const isBusy = () => seekNode('PreloadView.NetPromptView')!.active;

/** A player whose connection has just been lost. */
async function lost() {
  const client = newClient({ OfflineCombatIncomeView: {}, LoginView: {} });
  const overlay = seekNode('PreloadView.NetErrorView')!.addComponent(NetErrorView);
  UserSystem.share().login(null, null, null, vi.fn(), vi.fn());
  await play(0.1);
  const user = UserSystem.share().hostUser()!;
  user.sysncItems([{ id: 9, nm: 4 }]);
  const heard: number[] = [];
  for (const type of [game.evts.NET_DISCONNECT, game.evts.NET_RECONNECT_OK])
    ViewMan.share().registeGlobalEvent({ type, handler: () => heard.push(type) });
  Network.createCommonSocket(user.contentBy(game.User_base.socket_address));
  await play(0.1);
  const { connect } = client.host;
  client.host.connect = (_, events) => {
    queueMicrotask(() => events.onError());
    queueMicrotask(() => events.onClose());
    return { state: 'closed', send() {}, close() {} };
  };
  client.server.dropLines();
  await playUntil(() => ViewMan.share().isOpenNetError());
  await play(0.1);
  client.host.connect = connect;
  return { ...client, overlay, user, heard };
}

test('one tap brings the connection back, and with it all that has changed', async () => {
  const { overlay, user, heard, server, toasts } = await lost();
  const [player] = server.players.all();
  server.change(player!.id, (act) => {
    act.give({ id: 9001, nm: 2 });
    act.player.user.lv = 3;
    act.player.idle.gt = act.now - HOUR;
  });
  overlay.onTryClick();
  expect(isBusy()).toBe(true);
  await playUntil(() => !ViewMan.share().isOpenNetError());
  const { NET_DISCONNECT, NET_RECONNECT_OK } = game.evts;
  expect(heard).toEqual([NET_DISCONNECT, NET_RECONNECT_OK]);
  ViewMan.share().openNetError();
  expect(heard).toEqual([NET_DISCONNECT, NET_RECONNECT_OK, NET_DISCONNECT]);
  ViewMan.share().closeNetError();
  expect([user.numByItem(9001), isBusy(), Network.connectedBySocket()]).toEqual([2, false, true]);
  await playUntil(() => ScrollMapMan.share().wasAway(), 1);
  expect(toasts).toEqual(['TID_RECONNECT', 'TID_RECONNECTION_SUCCESS']);
  director.step(11);
  expect(toasts).toHaveLength(2);
});

test('after a connection that was lost overnight the counters of the new day are shown', async () => {
  const { overlay, server, host } = await lost();
  const [store, assist] = [StoreSystem.share(), AssistSystem.share()];
  const [player] = server.players.all();
  server.change(player!.id, ({ player }) => {
    player.user.ca = 50;
  });
  assist.info();
  await play(0.1);
  while (assist.isFree()) {
    assist.flush(PetHelp[0]!.id);
    await play(0.1);
  }
  store.updateCountData(1, 5, 0);
  const counters = () => [store.getCountData(1, 0), assist.isFree()];
  expect(counters()).toEqual([5, false]);
  host.time += DAY;
  overlay.onTryClick();
  await play(3);
  expect(counters()).toEqual([0, true]);
});

test.each([
  ['a login without an answer', 'user_login', 'drop', 'TID_RECONNECT_OVERTIME'],
  ['a refused login', 'user_login', { refuse: 5 }, 'TID_RECONNECTION_FAIL'],
  ['a bag that does not come', 'goods_info', { refuse: 4 }, 'TID_RECONNECTION_FAIL'],
] as const)('after %s the player can tap again', async (_, command, fault, told) => {
  const { overlay, heard, server, toasts } = await lost();
  server.faults.set(command, fault, 1);
  overlay.onTryClick();
  await playUntil(() => toasts.includes(told), 20);
  expect(ViewMan.share().isOpenNetError()).toBe(true);
  expect(heard).not.toContain(game.evts.NET_RECONNECT_OK);
  overlay.onTryClick();
  await playUntil(() => !ViewMan.share().isOpenNetError(), 20);
});

test('tapping again and again does not delay the connection', async () => {
  const { overlay, host } = await lost();
  host.latency = 800;
  for (let taps = 0; taps < 12; taps++) {
    if (ViewMan.share().isOpenNetError()) overlay.onTryClick();
    await play(0.3);
  }
  expect([ViewMan.share().isOpenNetError(), isBusy()]).toEqual([false, false]);
});

test('a login that was given up does no harm to the next one', async () => {
  const { overlay, server, host, toasts } = await lost();
  server.faults.set('user_login', { delay: 12_000 }, 1);
  overlay.onTryClick();
  await playUntil(() => toasts.includes('TID_RECONNECT_OVERTIME'), 20);
  overlay.onTryClick();
  await playUntil(() => !ViewMan.share().isOpenNetError());
  host.advance(20_000);
  await play(0.1);
  const [player] = server.players.all();
  expect([Network.session(), isBusy(), Network.connectedBySocket()]).toEqual([player!.session, false, true]);
});

test('a player whom the platform no longer knows can try again after 10 seconds, and is not logged in by device', async () => {
  const { overlay, host, toasts } = await lost();
  Object.assign(host.facts, { platform: 'native' });
  vi.spyOn(zorvPlatform, 'login').mockImplementation((done) => done(null, null, null));
  const login = vi.spyOn(UserSystem.share(), 'login');
  overlay.onTryClick();
  await play(9);
  expect([toasts, isBusy()]).toEqual([['TID_RECONNECT'], true]);
  await play(2);
  expect([login.mock.calls.length, toasts.at(-1), isBusy()]).toEqual([0, 'TID_RECONNECT_OVERTIME', false]);
});

/** The platform brings another account. */
const bringBob = () => vi.spyOn(zorvPlatform, 'login').mockImplementation((done) => done(29, 'bob', 'token'));

test('in a browser a player returns by his device, whomever the platform around the page knows', async () => {
  const { overlay, server } = await lost();
  bringBob();
  overlay.onTryClick();
  await playUntil(() => !ViewMan.share().isOpenNetError());
  expect([...server.players.all()]).toHaveLength(1);
});

test.each<[string, (user: User) => unknown]>([
  [
    'with another account of the platform',
    () => {
      Object.assign(host.facts, { platform: 'native' });
      bringBob();
    },
  ],
  ['to a server that has begun anew', (user) => user.setContentBy(game.User_base.have_hero, 1)],
])('a player who reconnects %s has to log in anew, and sees nothing of before', async (_, change) => {
  const { overlay, user } = await lost();
  change(user);
  overlay.onTryClick();
  await playUntil(() => isOpen('LoginView'));
  expect([UserSystem.share().hostUser(), ViewMan.share().isOpenNetError(), isBusy()]).toEqual([null, false, false]);
});
