import { beforeEach, expect, test, vi } from 'vitest';
import { Code } from '../../gameserver/codes';
import { computerPlayers } from '../../gameserver/computerPlayers';
import { timesOf } from '../../gameserver/deeds';
import type { GameServer } from '../../gameserver/GameServer';
import { mails, sendMail } from '../../gameserver/mails';
import { onTestHost } from '../../gameserver/onTestHost';
import { itemRows } from '../../gameserver/tables';
import { wireClient } from '../../gameserver/wireClient';
import { DAY } from '../core/time';
import { befriend } from '../friends/friendships.server';
import { TestHost } from '../host/test/TestHost';
import { keptInBag } from '../net/bag';
import { CARDS } from './cards';

vi.spyOn(console, 'log').mockReturnValue();

const [CARD] = CARDS;
const GEMS = { id: 2, nm: 50 };
/** As many kinds as a bag holds. */
const things = Object.keys(itemRows).map(Number);
const kept = things.filter((id) => keptInBag(id, itemRows) && !CARDS.some((card) => card === id)).slice(0, 500);
const FULL = Object.fromEntries(kept.map((id) => [id, 1]));
const OWNED = kept[0]!;

let clock: TestHost;
let server: GameServer;
let ann: ReturnType<typeof join>;
let ben: ReturnType<typeof join>;

function join(name: string) {
  const client = wireClient(server, name);
  const id = client.begin(name);
  const player = () => server.players.get(id)!;
  const has = (items: object) => server.change(id, (act) => Object.assign(act.player.items, items));
  const receives = (...items: (typeof GEMS)[]) => server.change(id, (act) => sendMail(act, { tp: 2, rw: items }));
  return { ...client, id, player, has, receives, mails: () => client.ask('message_info', { tp: -1 }).is };
}

beforeEach(() => {
  clock = new TestHost();
  server = onTestHost(clock, { leavesOut: 'nothing', textIds: undefined });
  ann = join('小满');
  ben = join('青禾');
  server.change(ann.id, (act) => befriend(act, ben.id));
});

test('a card that is given away reaches the friend by mail, and he has to claim it', () => {
  expect(ann.ask('give_patch', { uid: ben.id, gid: CARD }).rs).toBe(Code.noItem);
  ann.has({ [CARD]: 2 });
  expect(ann.ask('give_patch', { uid: ben.id, gid: CARD })).toMatchObject({ rs: 0, sg: [{ id: CARD, nm: 1 }] });
  const [mail] = ben.mails();
  expect(mail).toMatchObject({ tp: 14, ps: ['小满', CARD], auid: ann.id, cl: 1 });
  expect(ben.ask('message_get', { id: mail.id })).toMatchObject({ rs: 0, id: mail.id, sg: [{ id: CARD, nm: 1 }] });
  expect(ben.ask('message_get', { id: mail.id }).rs).toBe(Code.failed);
  expect(ben.mails()).toEqual([]);
});

test.each([
  ['a stranger', () => ({ uid: computerPlayers[0]!.uid, gid: CARD }), Code.noSuchPlayer],
  ['something that is no card', () => ({ uid: ben.id, gid: 3207 }), Code.badArgument],
])('nothing goes to %s', (_, sent, code) => {
  ann.has({ [CARD]: 1 });
  expect(ann.ask('give_patch', sent()).rs).toBe(code);
  expect(ann.player().items[CARD]).toBe(1);
});

test('a friend of the computer gives one card a day back', () => {
  const [first, second] = computerPlayers.map(({ uid }) => uid!);
  for (const uid of [first, second]) server.change(ann.id, (act) => befriend(act, uid!));
  ann.has({ [CARD]: 2 });
  for (const uid of [first, second]) ann.ask('give_patch', { uid, gid: CARD });
  clock.advance(10_000);
  expect(ann.mails()).toMatchObject([{ tp: 14, cl: 1 }]);
});

test('claiming all mails brings what the bag has room for, and the other mails wait', () => {
  ann.has(FULL);
  ann.receives(GEMS);
  ann.receives({ id: 9002, nm: 1 }, GEMS);
  ann.receives(GEMS, { id: OWNED, nm: 3 });
  expect(ann.ask('message_get', { id: 2 }).rs).toBe(Code.bagFull);
  expect(ann.ask('message_get_all')).toMatchObject({
    ids: [3, 1],
    rgs: [
      { id: 2, nm: 100 },
      { id: OWNED, nm: 3 },
    ],
  });
  expect(ann.mails().map(({ cl }: { cl: number }) => cl)).toEqual([2, 1, 2]);
  expect(ann.ask('message_get_all')).toMatchObject({ rs: 0, ids: [], rgs: [] });
});

test('a box that overflows keeps what can be claimed', () => {
  ann.receives(GEMS);
  server.change(ann.id, (act) => {
    for (let i = 0; i < 150; i++) sendMail(act, { tp: 9, ps: ['阿福'] });
  });
  const list = mails({ player: ann.player() }).list;
  expect([list.length, list.at(-1)!.id, list[0]!.id]).toEqual([101, 1, 151]);
});

test('mails with nothing to claim go on the third day on which the player logs in', () => {
  ann.receives(GEMS);
  ann.receives();
  const left = () => {
    server.skip(DAY);
    ann.login();
    return ann.mails().map(({ id }: { id: number }) => id);
  };
  server.skip(5 * DAY);
  expect([left(), left(), left()]).toEqual([[2, 1], [2, 1], [1]]);
});

test('nine different cards bring the prize, and a new month leaves none', () => {
  const all = Object.fromEntries(CARDS.map((id) => [id, 1]));
  ann.has({ ...all, [CARD]: 0 });
  expect(ann.ask('activity_ex', { tp: 1 }).rs).toBe(Code.noItem);
  ann.has({ ...all, [CARD]: 3 });
  const { gm } = ann.player().user;
  expect(ann.ask('activity_ex', { tp: 1 }).rs).toBe(0);
  expect([ann.player().user.gm - gm, ann.player().items[CARD], ann.player().items[9009]]).toEqual([200, 2, 0]);
  expect(timesOf(ann.player(), 'cardPrize')).toBe(1);

  ben.has({ [CARD]: 1 });
  server.change(ben.id, (act) => befriend(act, ann.id));
  ben.ask('give_patch', { uid: ann.id, gid: CARD });
  const { pt } = ann.ask('activity_info', { r: 0 });
  server.skip(pt - server.now() + 1);
  expect(ann.ask('activity_info', { r: 1 }).pt).toBeGreaterThan(pt);
  expect([ann.player().items[CARD], ann.mails()]).toEqual([0, []]);
});
