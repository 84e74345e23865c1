import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { md5 } from 'js-md5';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { items } from '../resources/data/items';
import { joinRooms } from '../src/core/room';
import { User_base } from '../src/core/tables/User_base';
import { DAY } from '../src/core/time';
import { FIRST_FIND } from '../src/equipment/ids';
import { play } from '../src/host/test/play';
import { net } from '../src/net';
import { decodeFrame, encodeFrame } from '../src/net/codec';
import { Network } from '../src/net/Network';
import { settings } from '../src/net/settings';
import { EQUIPMENT_CHAPTER } from './features/account';
import { GameServer } from './GameServer';
import { listen } from './listen';
import { newGame } from './onTestHost';
import { wireClient } from './wireClient';

vi.spyOn(console, 'log').mockReturnValue();
const warn = vi.spyOn(console, 'warn').mockReturnValue();

/** A client's end of a line on which nothing is heard. */
const deaf = { onOpen() {}, onMessage() {}, onError() {}, onClose() {} };

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'game-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a restart loses nothing, and a damaged file only its own player', () => {
  const before = new GameServer({ folder });
  wireClient(before, 'a').begin('小满');
  wireClient(before, 'b').begin('青禾');

  vi.spyOn(console, 'error').mockReturnValueOnce();
  writeFileSync(join(folder, readdirSync(folder).sort()[1] as string), '{"id":');
  const after = new GameServer({ folder });
  expect(wireClient(after, 'a').login()).toMatchObject({ na: '小满', h: 1 });
  expect(wireClient(after, 'b').login()).toMatchObject({ na: '', h: 0, id: 10_003 });
});

test('two servers with one folder give no two players the same place', () => {
  const [one, other] = [new GameServer({ folder }), new GameServer({ folder })];
  wireClient(one, 'a').begin('小满');
  wireClient(other, 'b').begin('青禾');
  expect([...new GameServer({ folder }).players.all()].map(({ user }) => user.na)).toEqual(['小满', '青禾']);
});

test('whoever plays while the folder is thrown away is kept anew', () => {
  const client = wireClient(new GameServer({ folder }), 'a');
  client.begin('小满');
  rmSync(folder, { recursive: true });
  client.login();
  expect(wireClient(new GameServer({ folder }), 'a').login().na).toBe('小满');
});

test('a player who cannot be kept costs nobody else the game', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const server = new GameServer({ folder });
  const { sk } = wireClient(server, 'a').login();
  rmSync(folder, { recursive: true });
  writeFileSync(folder, 'no folder');
  const line = server.connect(sk, deaf);
  server.skip(DAY);
  line.close();
  expect(wireClient(server, 'b').login().rs).toBe(4);
  expect(server.isEmpty()).toBe(true);
});

test('who was in the game when the server ended has not been there since', () => {
  let now = Date.now();
  const client = wireClient(new GameServer({ folder }), 'a');
  const start = () => {
    const server = new GameServer({ folder, now: () => now });
    client.reach(server);
    const { id, sk } = client.login();
    server.connect(sk, deaf);
    return server.players.get(id)!.parts.presence;
  };
  start();
  now += 60_000;
  expect(start()).toMatchObject({ since: now, before: 0 });
});

test('only who knows the session and signs is answered', () => {
  const server = new GameServer({ folder: null });
  const { send, ask, login } = wireClient(server, 'a');
  expect(ask('goods_info', {}).rs).toBe(6);
  expect(ask('user_login', { w: '1', d: 'a' }).rs).toBe(22);
  login();
  expect(ask('goods_info', {}, { sign: 'wrong' }).rs).toBe(2);
  expect(ask('goods_info', {}).rs).toBe(0);
  expect(send('goods_info', 'msg={"i":').rs).toBe(2);
  expect(ask('no_such_command', {}).rs).toBe(3);
  expect(warn).toHaveBeenCalledWith('unknown operation: no_such_command');
});

test.each([
  ...['hero_info', 'goods_info', 'pet_info', 'travel_info', 'mail_info', 'achieve_info', 'activity_info', 'task_info'],
  ...['friend_slave_info', 'friend_slave_op_info', 'activity/list', 'turn_gold_info', 'vip/first/recharge/info'],
  ...['luck_draw_info', 'new_server_task_info', 'test_recharge_reward', 'sign/info', 'daily_task_info'],
  ...['novice_goal_info', 'main_task_info', 'conf_list', 'stage_pro_get', 'rand_hero_info', 'adv_field', 'adv_title'],
  'user/info',
])('on the way to the home screen, %s is answered', async (name) => {
  const { player } = await newGame();
  const done = vi.fn();
  const address = Network.addresses.getLobbyAddress() + name;
  if (name.includes('/')) Network.simpleHttp(address, { sn: player().session }, done);
  else Network.httpByCmd(name, 1, null, done);
  await play(0.05);
  expect(done).toHaveBeenCalledExactlyOnceWith(200, expect.objectContaining({ rs: 0 }));
});

test('a reply tells what has changed, and a refusal changes nothing', () => {
  const server = new GameServer({ folder: null });
  const { ask, begin } = wireClient(server, 'a');
  const id = begin('小满');
  expect(ask('hero_up_image', { na: '长安' })).toEqual({ rs: 11 });
  server.change(id, (act) => act.give({ id: 3004, nm: 2 }));
  expect(ask('hero_up_image', { na: '长安' })).toEqual({
    rs: 0,
    su: { na: '长安', nn: 1 },
    sh: { na: '长安' },
    sg: [{ id: 3004, nm: 1 }],
  });
  // Whoever asks again because the answer was lost has it already.
  server.faults.set('hero_up_image', 'repeat', 1);
  expect(ask('hero_up_image', { na: '南星' }).rs).toBe(0);
  expect(server.players.get(id)?.items[3004]).toBe(0);
});

test('who asks once more with the same mark gets the same answer, and nothing is done twice', () => {
  const before = new GameServer({ folder });
  const client = wireClient(before, 'a');
  const id = client.begin('小满');
  before.change(id, (act) => act.give({ id: 3004, nm: 5 }));
  const first = client.ask('use_item', { id: 3004 }, { mark: '7' });
  expect(first.sg).toEqual([{ id: 3004, nm: 4 }]);
  for (const server of [before, new GameServer({ folder })]) {
    client.reach(server);
    expect(client.ask('use_item', { id: 3004 }, { mark: '7' })).toEqual(first);
    expect(server.players.get(id)?.items[3004]).toBe(4);
  }
  expect(client.ask('use_item', { id: 3004 }, { mark: '8' }).sg).toEqual([{ id: 3004, nm: 3 }]);
  // The next login counts its requests from the start.
  client.login();
  expect(client.ask('use_item', { id: 3004 }, { mark: '7' }).sg).toEqual([{ id: 3004, nm: 2 }]);
});

test.each([
  ['a name that somebody has', { na: '长安Ann' }, 21],
  ['a name that looks like that of somebody', { na: '长安ａｎｎ' }, 21],
  ['a name with a sign that nobody sees', { na: '长\u200b安' }, 45],
  ['a name that is too long', { na: '太阳月亮星星云' }, 46],
  ['a blank name', { na: ' 　' }, 45],
  ['a name with marks', { na: '<b>' }, 45],
  ['a figure that there is not', { hid: 7 }, 12],
  ['half a pair of eyes', { e: 1.5 }, 12],
])('%s is refused', (_, wrong, rs) => {
  const server = new GameServer({ folder: null });
  wireClient(server, 'a').begin('长安Ann');
  const { ask, login } = wireClient(server, 'b');
  login();
  expect(ask('hero_choice', { hid: 1, h: 1, e: 2, m: 3, na: '石头', ...wrong })).toEqual({ rs });
});

test('what everybody begins with comes once', () => {
  const server = new GameServer({ folder: null, leadsNewcomers: true });
  const { ask, begin } = wireClient(server, 'a');
  const id = begin('小满');
  expect(ask('hero_choice', { hid: 2, h: 1, e: 2, m: 3, na: '青禾' })).toEqual({ rs: 1 });
  for (const step of [1, 2]) ask('user_base_up', { spd: EQUIPMENT_CHAPTER + step });
  expect(server.players.get(id)!.items[FIRST_FIND]).toBe(1);
});

test('experience raises the level, and the bag takes no more kinds than it has places', async () => {
  const { server, id, player } = await newGame();
  server.change(id, (act) => act.give({ id: 9, nm: 3000 + 3300 + 5 }));
  expect(player().user).toMatchObject({ ca: 3, dm: 5 });
  const fill = () => {
    for (const row of items) if (row.pageType) server.change(id, (act) => act.give({ id: row.id, nm: 1 }));
  };
  expect(fill).toThrow('72');
  expect(Object.keys(player().items)).toHaveLength(500);
});

test('a new day begins for who is online, with all its counters at zero', async () => {
  const { server, id, user, player } = await newGame();
  const dayUpdate = vi.fn();
  joinRooms([net, { components: {}, pushes: { 17: dayUpdate } }]);
  Network.createCommonSocket(user.contentBy(User_base.socket_address));
  await play(0.05);
  server.change(id, ({ player }) => {
    player.user.gn = 4;
    player.idle.yn = 2;
  });
  await play(0.05);
  const counters = () => [user.contentBy(User_base.buy_gold_times_today), user.quickedTimes, player().idle.yn];
  expect(counters()).toEqual([4, 2, 2]);
  server.skip(DAY);
  await play(0.05);
  expect(counters()).toEqual([0, 0, 0]);
  expect(dayUpdate).toHaveBeenCalledTimes(1);
});

test('who comes back on another day finds its counters at zero', () => {
  const server = new GameServer({ folder: null });
  const { login } = wireClient(server, 'a');
  server.change(login().id, ({ player }) => Object.assign(player.user, { gn: 4 }));
  expect(login().gn).toBe(4);
  server.skip(DAY);
  expect(login().gn).toBe(0);
});

test('two clients far apart read each other', async () => {
  const server = new GameServer({ folder: null });
  const { port, close } = await listen(server, 0);
  const lines: string[] = [];
  const join = async (device: string) => {
    const body = `msg=${JSON.stringify({ w: settings.devicePassword, d: device })}`;
    const address = `http://localhost:${port}/lobby/user_login/1`;
    const { id, sk } = await (await fetch(address, { method: 'POST', headers: { sign: md5(body) }, body })).json();
    server.change(id, ({ player }) => {
      player.user.ca = 5;
    });
    const socket = new WebSocket(sk);
    await new Promise((resolve) => socket.once('open', resolve));
    socket.on('message', (frame) => {
      const { m, n, cn } = decodeFrame(String(frame)) as { m: number; n: number; cn?: string };
      lines.push(`${device} ${m} ${cn ?? n}`);
    });
    return socket;
  };
  const [a] = [await join('a'), await join('b')];
  a.send(encodeFrame({ v: 1, m: 3, cn: '大家好', mtp: 1 }));
  await vi.waitUntil(() => lines.length === 3);
  close();
  expect(lines.sort()).toEqual(['a 3 0', 'a 4 大家好', 'b 4 大家好']);
});

test('who dials anew is online on the new line, and the old one ends', async () => {
  const server = new GameServer({ folder: null });
  const { id, sk } = wireClient(server, 'a').login();
  const dial = () => {
    const onClose = vi.fn();
    server.connect(sk, { ...deaf, onClose });
    return onClose;
  };
  const [old, present] = [dial(), dial()];
  await vi.waitUntil(() => old.mock.calls.length);
  expect([present.mock.calls.length, server.isOnline(id)]).toEqual([0, true]);
});

test('a phone that has silently lost its network is not online for long', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const server = new GameServer({ folder: null });
  const { port, close } = await listen(server, 0);
  const dial = async (device: string, autoPong: boolean) => {
    const { id, sn } = wireClient(server, device).login();
    const socket = new WebSocket(`ws://localhost:${port}/socket?sn=${sn}`, { autoPong });
    await new Promise((resolve) => socket.once('open', resolve));
    return { id, socket, pinged: new Promise((resolve) => socket.once('ping', resolve)) };
  };
  const [here, gone] = [await dial('a', true), await dial('b', false)];
  vi.advanceTimersByTime(30_000);
  await Promise.all([here.pinged, gone.pinged]);
  // Once this is answered, the pong before it has arrived.
  here.socket.send(encodeFrame({ v: 1, m: 1 }));
  await new Promise((resolve) => here.socket.once('message', resolve));
  vi.advanceTimersByTime(30_000);
  await vi.waitUntil(() => !server.isOnline(gone.id));
  expect(server.isOnline(here.id)).toBe(true);
  close();
  vi.useRealTimers();
});

test('only this machine reaches the server', async () => {
  const { port, close } = await listen(new GameServer({ folder: null }), 0);
  // Another address of this machine stands for the network around it.
  await expect(fetch(`http://127.0.0.2:${port}/auth/bulletin/list`, { method: 'POST' })).rejects.toThrow();
  close();
});

test('a caller that makes no sense harms nobody else', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const files = ({ url = '' }: IncomingMessage) => !decodeURIComponent(url);
  const { port, close } = await listen(new GameServer({ folder: null }), 0, files);
  const upgrade = 'Connection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\nSec-WebSocket-Key: eA==';
  const host = (name: string) => `HTTP/1.1\r\nHost: ${name}\r\n`;
  for (const request of [
    `GET /socket ${host('[')}${upgrade}\r\n\r\n`,
    `GET /res/% ${host('a')}Connection: close\r\n\r\n`,
    `POST /lobby/goods_info/1 ${host('[')}Connection: close\r\n\r\n`,
    `POST /lobby/goods_info/1 ${host('a')}Content-Length: 9000000\r\n\r\n${'x'.repeat(200_000)}`,
  ]) {
    const line = connect(port, 'localhost').resume();
    line.on('error', () => {});
    line.write(request);
    await new Promise((resolve) => line.on('close', resolve));
  }
  const { status } = await fetch(`http://localhost:${port}/auth/bulletin/list`, { method: 'POST' });
  expect(status).toBe(200);
  close();
});
