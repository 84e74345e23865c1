import { expect, test, vi } from 'vitest';
import type { Fault } from '../../gameserver/Faults';
import { newGame } from '../../gameserver/onTestHost';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { User_base } from '../core/tables/User_base';
import { Overlays } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import { type Call, command, type Shape } from './operation';
import { operations } from './operations';
import { code } from './shapes';

hush();

type Row = {
  transport: string;
  shape: Shape<() => void>;
  message?: { length: number };
  rest?: { length: number };
};
const rows = Object.entries(operations) as [keyof typeof operations, Row][];

/** How often an operation without a good answer calls back. */
function callbacks({ transport, shape }: Row, isRefused: boolean) {
  if (transport === 'socket') return Number(isRefused);
  const callback = vi.fn();
  shape.hand(callback, { status: 0, reply: isRefused ? { rs: 1 } : null, sent: null });
  return callback.mock.calls.length;
}

test.each<[string, Fault]>([
  ['no answer', 'drop'],
  ['a late answer', { delay: 40_000 }],
  ['status 500', { status: 500 }],
  ['an empty answer', 'empty'],
  ['an answer that is not JSON', 'garble'],
  ['a refusal', { refuse: 1 }],
])('with %s, each operation ends once, and its callback runs as its shape says', async (_, fault) => {
  const { host, server, user } = await newGame();
  Network.createCommonSocket(user.contentBy(User_base.socket_address));
  await play();
  server.faults.set('*', fault);

  const seen: Record<string, { callbacks: number; ends: boolean[] }> = {};
  const ask = ([name, row]: (typeof rows)[number]) => {
    const count = { callbacks: 0, ends: [] as boolean[] };
    seen[name] = count;
    const given = (values?: { length: number }) => Array.from({ length: values?.length ?? 0 }, () => 1);
    const before = name === 'login' ? [] : given(row.message);
    const method = NetProtocol.share()[name] as (...values: unknown[]) => Call;
    const call = method.call(NetProtocol.share(), ...before, () => count.callbacks++, ...given(row.rest));
    call.ended((ok) => count.ends.push(ok));
  };
  for (const row of rows) if (row[0] !== 'login') ask(row);
  await play(0.05);
  // A login ends the session that the other operations need.
  ask(['login', operations.login]);
  await play();
  host.advance(60_000);
  await play();

  const refused = typeof fault === 'object' && 'refuse' in fault;
  const expected = rows.map(([name, row]) => [name, { callbacks: callbacks(row, refused), ends: [false] }]);
  expect(seen).toEqual(Object.fromEntries(expected));
});

/** Answers every request with one reply, and keeps what was asked. */
async function answering(reply: object) {
  const { host, user } = await newGame();
  const asked: string[] = [];
  host.answer = ({ address, body = '' }) => {
    asked.push(`${address.replace(/^.*\/lobby\//, '')} ${body.replace(/&?sn=.*/, '')}`.trim());
    return { status: 200, text: JSON.stringify(reply) };
  };
  return { asked, user };
}
const net = () => NetProtocol.share();

test.each<[string, object, (callback: () => void) => unknown, unknown[][]]>([
  ['status and reply', { rs: 8 }, (c) => net().forgeItem(3, c), [[200, { rs: 8 }]]],
  ['the flag', { rs: 8 }, (c) => net().upgradeEqu(1, c), [[false]]],
  ['the flag and reply', { rs: 0 }, (c) => net().rankList(c, 1), [[true, { rs: 0, is: [], ism: [] }]]],
  ['the code', { rs: 21 }, (c) => net().modifyUserName('小满', c), [[21]]],
  ['nothing about another task', { rs: 0, tp: 2 }, (c) => net().finishPetsBorn(1, 0, c), []],
  ['no offer to recharge', { rs: 0, op: 0 }, (c) => net().displayRecharge(c), [[false]]],
  ['nothing of a refusal', { rs: 1 }, (c) => net().getFirstFlushInfo(c), []],
])('a callback receives %s', async (_, reply, ask, received) => {
  await answering(reply);
  const callback = vi.fn();
  ask(callback);
  await play(0.05);
  expect(callback.mock.calls).toEqual(received);
});

test('arguments become the fields of the message', async () => {
  const { asked } = await answering({ rs: 0 });
  net().infoByHero();
  net().startTravel();
  net().costItem(5001);
  net().costItem(5001, 1, undefined, true);
  net().askFriend(null, '10001');
  net().handleAskFriend(7, 2);
  net().sendVitToFriend(7);
  net().uploadTutorial(1002, 0);
  net().getVitByFriend(null);
  await play(0.05);
  expect(asked).toEqual([
    'hero_info/1',
    'travel_begin/1 msg={}',
    'use_item/1 msg={"id":5001}',
    'use_item/1 msg={"id":5001,"nm":1,"d":1}',
    'friend_apply/1 msg={"cd":"10001","fuid":null}',
    'friend_apply_do/1 msg={"op":2}',
    'give_give/1 msg={"uids":[7]}',
    'user_base_up/1 msg={"spd":1002}',
  ]);
});

test('the callback is found although arguments before it are left out', async () => {
  await newGame();
  const answered = vi.fn();
  const buy = command('buy_item', code, (id: number, way = 0) => ({ id, way }));
  (NetProtocol.share().ask as (...values: unknown[]) => Call)(buy, 1, answered);
  (NetProtocol.share().ask as (...values: unknown[]) => Call)(buy, 1, 0, answered);
  await play(0.1);
  expect(answered).toHaveBeenCalledTimes(2);
});

test('a platform account needs all its parts, and a session needs a socket', async () => {
  const { asked } = await answering({ rs: 0, sn: 'abc' });
  vi.spyOn(zorvPlatform, 'openIdBy').mockReturnValue('open id');
  net().login(undefined, 29, 'user', 'token', { iid: 7 });
  net().login(undefined, 29, 'user');
  await play(0.05);
  const fields = (request?: string) => Object.keys(JSON.parse(request?.split('msg=')[1] ?? '')).join(' ');
  expect(asked.map((request) => [request.slice(0, 12), fields(request)])).toEqual([
    ['user_login/2', 'w d p c s cou lan dn ds t u k o iid'],
    ['user_login/1', 'w d p c s cou lan dn ds'],
  ]);
  expect(Network.session()).toBeNull();
});

test.each<[string, (callback: () => void) => Call, string]>([
  ['is hidden before the callback', (c) => net().assignBySkill(1, 1, c), 'show hide callback end'],
  ['covers the callback', (c) => net().selectHero(1, '小满', 1, 1, 1, c), 'show callback hide end'],
  ['that the caller has shown is hidden', (c) => net().modifyHeroFigure(1, 1, 1, 1, c), 'hide callback end'],
  ['does not come by itself', (c) => net().forgeItem(1, c), 'callback end'],
])('the busy sign %s', async (_, ask, order) => {
  await answering({ rs: 0 });
  const seen: string[] = [];
  vi.spyOn(Overlays.share(), 'hold').mockImplementation(() => {
    seen.push('show');
    return () => void seen.push('hide');
  });
  vi.spyOn(ViewMan.share(), 'closeNetBusy').mockImplementation(() => void seen.push('hide'));
  ask(() => seen.push('callback')).ended(() => seen.push('end'));
  await play(0.05);
  expect(seen.join(' ')).toBe(order);
});
