import { md5 } from 'js-md5';
import { beforeEach, expect, test, vi } from 'vitest';
import { computerPlayers } from '../../gameserver/computerPlayers';
import { heightOf, timesOf } from '../../gameserver/deeds';
import type { GameServer } from '../../gameserver/GameServer';
import { onTestHost } from '../../gameserver/onTestHost';
import { wireClient } from '../../gameserver/wireClient';
import { DAY } from '../core/time';
import { TestHost } from '../host/test/TestHost';
import { deliver, letters } from './letters.server';

vi.spyOn(console, 'log').mockReturnValue();

const GIFT = 600;
const [someone, another] = computerPlayers.map(({ uid }) => uid!) as [number, number];

let clock: TestHost;
let server: GameServer;
type Client = ReturnType<typeof wireClient> & { id: number };
let ann: Client;
let ben: Client;

const join = (name: string): Client => {
  const client = wireClient(server, name);
  return { ...client, id: client.begin(name) };
};
const player = ({ id }: Client) => server.players.get(id)!;
const friendsOf = (client: Client): { fuid: number; gv: number; bgv: number }[] => client.ask('friend_info').is;
const idsOf = (client: Client) => friendsOf(client).map(({ fuid }) => fuid);

/** The first asks, and the second agrees. */
function befriend(one: Client, other: Client) {
  one.ask('friend_apply', { fuid: other.id });
  return other.ask('friend_apply_do', { uid: one.id, op: 0 }).rs;
}

beforeEach(() => {
  clock = new TestHost();
  server = onTestHost(clock, { leavesOut: 'nothing' });
  ann = join('小满');
  ben = join('青禾');
});

test('a request by code waits for an answer, and makes both friends of each other', () => {
  expect(ann.ask('friend_apply', { cd: String(ben.id) }).rs).toBe(0);
  expect(ann.ask('friend_apply', { cd: ben.id }).rs).toBe(0);
  expect(ben.ask('friend_apply_info').is).toMatchObject([{ fuid: ann.id, na: '小满' }]);
  expect([idsOf(ann), idsOf(ben)]).toEqual([[], []]);
  expect(ben.ask('friend_apply_do', { uid: ann.id, op: 0 }).rs).toBe(0);
  expect([idsOf(ann), idsOf(ben)]).toEqual([[ben.id], [ann.id]]);
  expect(ben.ask('friend_apply_info').is).toEqual([]);
  for (const one of [ann, ben]) {
    expect([timesOf(player(one), 'friend'), heightOf(player(one), 'friends')]).toEqual([1, 1]);
  }
});

test('two players who have asked each other are friends at once', () => {
  ann.ask('friend_apply', { fuid: ben.id });
  ben.ask('friend_apply', { fuid: ann.id });
  expect([idsOf(ann), idsOf(ben)]).toEqual([[ben.id], [ann.id]]);
});

test.each<[string, object, number]>([
  ['nobody', { cd: 77 }, 6],
  ['oneself', { cd: 10_001 }, 6],
  ['words', { cd: '小满' }, 12],
])('to ask %s comes to nothing', (_, message, rs) => {
  expect(ann.ask('friend_apply', message).rs).toBe(rs);
});

test('nobody becomes a friend unasked, twice, or beyond the limit', () => {
  expect(ben.ask('friend_apply_do', { uid: ann.id, op: 0 }).rs).not.toBe(0);
  befriend(ann, ben);
  expect(ann.ask('friend_apply', { fuid: ben.id }).rs).toBe(24);
  server.change(ann.id, ({ player }) => {
    player.parts.friends = { ids: Array.from({ length: 50 }, (_, index) => 1001 + index) };
  });
  const cid = join('晚风');
  expect(ann.ask('friend_apply', { fuid: cid.id }).rs).toBe(31);
  expect(cid.ask('friend_apply', { fuid: ann.id }).rs).toBe(32);
});

test('requests can be turned down, one or all', () => {
  const cid = join('晚风');
  for (const one of [ann, cid]) one.ask('friend_apply', { fuid: ben.id });
  ben.ask('friend_apply_do', { uid: ann.id, op: 1 });
  expect(ben.ask('friend_apply_info').is).toMatchObject([{ fuid: cid.id }]);
  ben.ask('friend_apply_do', { op: 2 });
  expect([ben.ask('friend_apply_info').is, idsOf(ben)]).toEqual([[], []]);
});

test('a friend gives once a day, also to a player who has not come yet that day, and it is taken once', () => {
  befriend(ann, ben);
  clock.advance(DAY);
  ann.ask('goods_info');
  for (let times = 0; times < 2; times++)
    expect(ann.ask('give_give', { uids: [ben.id, someone] }).uids).toEqual([ben.id]);
  expect(friendsOf(ann)).toMatchObject([{ gv: 1, bgv: 0 }]);
  expect(friendsOf(ben)).toMatchObject([{ gv: 0, bgv: 1 }]);
  const before = player(ben).user.ht;
  expect(ben.ask('give_get', { uids: [ann.id] })).toMatchObject({ uids: [ann.id], gh: [GIFT, 20 * GIFT] });
  expect(ben.ask('give_get', { uids: [ann.id] }).uids).toEqual([]);
  expect(player(ben).user.ht).toBe(before + GIFT);
  clock.advance(DAY);
  expect([friendsOf(ben)[0], ben.ask('friend_info').gh]).toMatchObject([{ gv: 0, bgv: 0 }, [0, 20 * GIFT]]);
});

test('a day brings no more than its limit', () => {
  befriend(ann, ben);
  ann.ask('give_give', { uids: [ben.id] });
  server.change(ben.id, ({ player }) => {
    Object.assign((player.parts.gifts as { today: object }).today, { taken: 19.5 * GIFT });
  });
  expect(ben.ask('give_get', { uids: [ann.id] })).toMatchObject({ rs: 0, uids: [] });
});

test('a friendship ends for both, and the lines are deleted', () => {
  befriend(ann, ben);
  server.change(ben.id, ({ player }) => {
    player.parts.letters = { lines: [{ sid: ann.id, rid: ben.id, cn: '在吗', ct: 1 }] };
  });
  expect(ann.ask('friend_del', { fuid: ben.id }).rs).toBe(0);
  expect([idsOf(ann), idsOf(ben), player(ben).parts.letters]).toEqual([[], [], { lines: [] }]);
  // A renewed friendship does not count again.
  befriend(ann, ben);
  expect(timesOf(player(ann), 'friend')).toBe(1);
});

test('a friend who writes many lines does not push out those of others', () => {
  befriend(ann, ben);
  const write = (sid: number, ct: number) => deliver(server, { sid, rid: ann.id, cn: '在吗', ct });
  write(someone, 1);
  for (let ct = 1; ct <= 150; ct++) write(ben.id, ct);
  const { lines } = letters.of(player(ann));
  expect([lines.length, lines[0], lines[1]]).toMatchObject([101, { sid: someone }, { sid: ben.id, ct: 51 }]);
});

test("the computer's players accept a request after a moment, greet, and return presents", () => {
  ann.ask('friend_apply', { fuid: someone });
  expect(player(ann).parts.friends).toEqual({ ids: [] });
  clock.advance(12_000);
  expect(player(ann).parts).toMatchObject({ friends: { ids: [someone] }, letters: { lines: [{ sid: someone }] } });
  ann.ask('give_give', { uids: [someone] });
  clock.advance(6000);
  expect(friendsOf(ann)).toMatchObject([{ gv: 1, bgv: 1 }]);
  expect(player(ann).parts).toMatchObject({ letters: { lines: [{}, { sid: someone }] } });
});

test("of the computer's players one a day writes unasked, however many are new friends or have been given something", () => {
  for (const uid of [someone, another]) ann.ask('friend_apply', { fuid: uid });
  clock.advance(60_000);
  ann.ask('give_give', { uids: [someone, another] });
  clock.advance(60_000);
  expect(friendsOf(ann)).toMatchObject([{ bgv: 1 }, { bgv: 1 }]);
  const writers = () => new Set(letters.of(player(ann)).lines.map(({ sid }) => sid)).size;
  expect(writers()).toBe(1);
});

test("a request to a computer's player that a restart has interrupted is accepted at the next visit", () => {
  ann.ask('friend_apply', { fuid: another });
  expect(idsOf(ann)).toEqual([another]);
});

test('some strangers are recommended, and never oneself or a friend', () => {
  befriend(ann, ben);
  ann.ask('friend_apply', { fuid: someone });
  const seen = Array.from({ length: 20 }, () =>
    ann.ask('friend_recommend_info').is.map((one: { fuid: number }) => one.fuid),
  );
  expect(seen.every((ids) => ids.length === 6 && new Set(ids).size === 6)).toBe(true);
  for (const id of [ann.id, ben.id, someone]) expect(seen.flat()).not.toContain(id);
});

test('friends always come by the square, strangers now and then', () => {
  befriend(ann, ben);
  ann.ask('friend_apply', { fuid: another });
  friendsOf(ann);
  const seen = () => ann.ask('rand_hero_info').r.map(({ cd }: { cd: number }) => cd);
  for (let times = 0; times < 20; times++) expect(seen()).toEqual(expect.arrayContaining([ben.id, another]));
  expect(seen()).toHaveLength(10);
});

test('an invited player counts once for the one who has invited him', () => {
  const body = `msg=${JSON.stringify({ t: 30, u: 'new', k: 'token', iid: String(ann.id) })}`;
  const login = () =>
    server.answer({
      method: 'POST',
      address: 'http://game.test/lobby/user_login/2',
      headers: { sign: md5(body) },
      body,
      timeout: 0,
    });
  login();
  login();
  expect(timesOf(player(ann), 'invitation')).toBe(1);
});
