import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { md5 } from 'js-md5';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { items } from '../resources/data/items';
import { User_base } from '../src/core/User_base';
import { play } from '../src/host/test/play';
import { decodeFrame, encodeFrame } from '../src/net/codec';
import { Network } from '../src/net/Network';
import { receivers } from '../src/net/receivers';
import { settings } from '../src/net/settings';
import { GameServer } from './GameServer';
import { listen } from './listen';
import { newGame } from './onTestHost';

vi.spyOn(console, 'log').mockReturnValue();
const warn = vi.spyOn(console, 'warn').mockReturnValue();

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'game-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/** A client that speaks the wire by itself. */
function client(server: GameServer, device: string) {
  let sn = '';
  const ask = (name: string, message: object, sign: (text: string) => string = md5) => {
    const body = `msg=${JSON.stringify(message)}${sn && `&sn=${sn}`}`;
    const answer = server.answer({
      method: 'POST',
      address: `http://game.test/lobby/${name}/1`,
      headers: { sign: sign(body) },
      body,
      timeout: 0,
    });
    return JSON.parse(answer?.text ?? 'null');
  };
  const login = () => {
    const reply = ask('user_login', { w: settings.devicePassword, d: device });
    sn = reply.sn;
    return reply;
  };
  return { ask, login };
}

const looks = { hid: 1, h: 1, e: 2, m: 3 };

test('a restart loses nothing, and a damaged file only its own player', () => {
  const before = new GameServer({ folder });
  const first = client(before, 'a');
  const second = client(before, 'b');
  first.login();
  second.login();
  first.ask('hero_choice', { ...looks, na: '小满' });
  second.ask('hero_choice', { ...looks, na: '青禾' });

  vi.spyOn(console, 'error').mockReturnValueOnce();
  writeFileSync(join(folder, readdirSync(folder).sort()[1] as string), '{"id":');
  const after = new GameServer({ folder });
  expect(client(after, 'a').login()).toMatchObject({ na: '小满', h: 1 });
  expect(client(after, 'b').login()).toMatchObject({ na: '', h: 0, id: 10_003 });
});

test('only who knows the session and signs is answered', () => {
  const server = new GameServer({ folder: null });
  const { ask, login } = client(server, 'a');
  expect(ask('goods_info', {}).rs).toBe(6);
  expect(ask('user_login', { w: '1', d: 'a' }).rs).toBe(22);
  login();
  expect(ask('goods_info', {}, () => 'wrong').rs).toBe(2);
  expect(ask('goods_info', {}).rs).toBe(0);
  expect(ask('no_such_command', {}).rs).toBe(3);
  expect(warn).toHaveBeenCalledWith('unknown operation: no_such_command');
});

test.each([
  ...['hero_info', 'goods_info', 'pet_info', 'travel_info', 'mail_info', 'achieve_info', 'activity_info', 'task_info'],
  ...['friend_slave_info', 'friend_slave_op_info', 'activity/list', 'turn_gold_info', 'vip/first/recharge/info'],
  ...['luck_draw_info', 'new_server_task_info', 'test_recharge_reward', 'sign/info', 'daily_task_info'],
  ...['novice_goal_info', 'conf_list', 'stage_pro_get', 'rand_hero_info', 'adv_field', 'adv_title', 'user/info'],
])('on the way to the home screen, %s is answered', async (name) => {
  const { player } = await newGame();
  const done = vi.fn();
  if (name.includes('/')) Network.simpleHttpByCmd(name, { sn: player().session }, done);
  else Network.httpByCmd(name, 1, null, done);
  await play(0.05);
  expect(done).toHaveBeenCalledExactlyOnceWith(200, expect.objectContaining({ rs: 0 }));
});

test('a reply tells what has changed, and a refusal changes nothing', () => {
  const server = new GameServer({ folder: null });
  const { ask, login } = client(server, 'a');
  const { id } = login();
  ask('hero_choice', { ...looks, na: '小满' });
  expect(ask('hero_up_image', { na: '长安' })).toEqual({ rs: 11 });
  server.change(id, (act) => act.give({ id: 3004, nm: 2 }));
  expect(ask('hero_up_image', { na: '长安' })).toEqual({
    rs: 0,
    su: { na: '长安', nn: 1 },
    sh: { na: '长安' },
    sg: [{ id: 3004, nm: 1 }],
  });
  // The line carries the request twice: the last card is paid only once, and the answer says so
  server.faults.set('hero_up_image', 'repeat', 1);
  expect(ask('hero_up_image', { na: '长安' }).rs).toBe(11);
  expect(server.players.get(id)?.items[3004]).toBe(0);
  const other = client(server, 'b');
  other.login();
  expect(other.ask('hero_choice', { ...looks, na: '长安' }).rs).toBe(21);
  expect(other.ask('hero_choice', { ...looks, hid: 7, na: '石头' }).rs).toBe(12);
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
  receivers.NewServerSystem = () => ({ dayUpdate, updateTaskData() {} });
  Network.createCommonSocket(user.contentBy(User_base.socket_address));
  await play(0.05);
  server.change(id, ({ player }) => {
    player.user.gn = 4;
    player.idle.yn = 2;
  });
  await play(0.05);
  const counters = () => [user.contentBy(User_base.buy_gold_times_today), user.quickedTimes, player().idle.yn];
  expect(counters()).toEqual([4, 2, 2]);
  server.skip(24 * 60 * 60 * 1000);
  await play(0.05);
  expect(counters()).toEqual([0, 0, 0]);
  expect(dayUpdate).toHaveBeenCalledTimes(1);
});

test('who comes back on another day finds its counters at zero', () => {
  const server = new GameServer({ folder: null });
  const { login } = client(server, 'a');
  server.change(login().id, ({ player }) => Object.assign(player.user, { gn: 4 }));
  expect(login().gn).toBe(4);
  server.skip(24 * 60 * 60 * 1000);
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
