import { beforeEach, expect, test, vi } from 'vitest';
import { wireClient } from '../../gameserver/wireClient';
import { logout } from '../account/logout';
import { enterGame, newClient, tap, view } from '../account/test/client';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { resetRooms } from '../core/room';
import { User_base } from '../core/tables/User_base';
import { DAY } from '../core/time';
import { ViewMan } from '../core/views/ViewMan';
import { Button } from '../engine';
import { play, playUntil } from '../host/test/play';
import { entranceAt } from '../locks/entrances';
import { Network } from '../net/Network';
import { playerId, UserSystem } from '../net/UserSystem';
import { HOME } from './badges';
import { FriendChats } from './FriendChats';
import type { FriendChatView } from './FriendChatView';
import chatLayout from './FriendChatView.layout';
import type { FriendFunctionsView } from './FriendFunctionsView';
import functionsLayout from './FriendFunctionsView.layout';
import type { FriendNewView } from './FriendNewView';
import newLayout from './FriendNewView.layout';
import type { FriendRow } from './FriendRow';
import { FriendSystem } from './FriendSystem';
import type { FriendView } from './FriendView';
import layout from './FriendView.layout';
import { friends } from './index';
import { type Conversation, withLine, withMissedLine } from './rules';

const layouts = {
  FriendView: layout,
  FriendNewView: newLayout,
  FriendChatView: chatLayout,
  FriendFunctionsView: functionsLayout,
  AlertDialogView: alertLayout,
};

let game: Awaited<ReturnType<typeof newPlayer>>;

/** A player on this client, and two others who send their requests directly to the server. */
async function newPlayer() {
  const client = newClient(layouts);
  const { id } = await enterGame();
  const join = (name: string) => {
    const other = wireClient(client.server, name);
    const otherId = other.begin(name);
    return { ...other, id: otherId, says: (cn: string) => say(otherId, cn) };
  };
  /** A friend's line arrives over the server. */
  const say = (from: number, cn: string) => {
    const line = { sid: from, rid: id, cn, ct: client.host.now() };
    client.server.push(id, 6, line);
  };
  return { ...client, id, ann: join('青禾'), ben: join('晚风') };
}

const load = async () => {
  for (const work of friends.login!.news!) work(() => {});
  await play(0.2);
};
/** The other one has asked, and the player agrees. */
async function befriend(...others: { id: number; ask: (name: string, message: object) => unknown }[]) {
  for (const other of others) other.ask('friend_apply', { fuid: game.id });
  await play(0.2);
  for (const { id } of others) FriendSystem.share().agreeAskFriend(id, () => {});
  await play(0.2);
}
async function open<T>(name: 'FriendView' | 'FriendNewView' | 'FriendChatView') {
  ViewMan.share().pushView(name);
  return (await view(name)) as T;
}
const wordsWith = (friend: number) =>
  FriendChats.share()
    .linesWith(friend)
    .map(({ w }) => w);

beforeEach(async () => {
  game = await newPlayer();
  await load();
});

// Lines

const line = (t: number, f: 0 | 1 = 1) => ({ f, t, w: `${t}`, gt: 0 as const });
const lines = (count: number) => Array.from({ length: count }, (_, index) => line(index + 1));
const times = (conversation: Conversation) => conversation.map(({ t }) => t);

test('a conversation keeps its last 21 lines while it goes on, and 20 of what has been missed', () => {
  expect(times(withLine(lines(20), line(21)))).toHaveLength(21);
  expect(times(withLine(lines(21), line(22)))).toEqual(times(lines(22)).slice(1));
  expect(times(withMissedLine(lines(20), line(21)))).toEqual(times(lines(21)).slice(1));
  expect(withMissedLine(lines(21), line(22))).toHaveLength(21);
});

test('a missed line finds its place among newer ones, and is not taken twice', () => {
  const known = [line(1), line(2)];
  expect(withMissedLine(known, { ...line(2), w: 'other' }, 2)).toBe(known);
  const early = [...known, line(5)];
  expect(times(withMissedLine(early, line(4), 2))).toEqual([1, 2, 4, 5]);
  expect(withMissedLine(early, line(5), 2)).toBe(early);
});

test("each line is kept with its friend, the player's own too when he has gone on to another one", async () => {
  const { ann, ben } = game;
  await befriend(ann, ben);
  const chats = FriendChats.share();
  chats.setChattingWith(ann.id);
  chats.send({ id: ann.id, str: '你好' }, () => {});
  chats.setChattingWith(ben.id);
  await play(0.2);
  ben.says('<b>早</b>');
  await play(0.1);
  expect([wordsWith(ann.id), wordsWith(ben.id)]).toEqual([['你好'], ['<b>早</b>']]);
  expect(chats.linesWith(ann.id)[0]).toMatchObject({ f: 0, gt: 0 });
  expect(chats.linesWith(ben.id)[0]).toMatchObject({ f: 1, gt: 1 });
});

test('nobody can write to strangers', async () => {
  const { ann, server } = game;
  const answered = vi.fn();
  FriendChats.share().send({ id: ann.id, str: '你好' }, answered);
  await play(0.2);
  expect([answered.mock.calls, server.players.get(ann.id)!.parts.letters]).toEqual([[[6]], undefined]);
});

test('lines survive a restart, and those missed meanwhile follow them, even after a newer one', async () => {
  const { ann, server, id, host } = game;
  await befriend(ann);
  ann.says('一');
  await play(0.1);
  const stored = host.stored.get(`ChatMsg${id}`)!;
  expect(JSON.parse(stored)).toMatchObject({ [`i${ann.id}`]: [{ f: 1, w: '一', gt: 1 }] });

  server.change(id, ({ player }) => {
    player.parts.letters = { lines: [{ sid: ann.id, rid: id, cn: '二', ct: host.now() + 1000 }] };
  });
  UserSystem.share().logout(() => {});
  resetRooms();
  await enterGame();
  await play(2);
  ann.says('三');
  await load();
  friends.enter!();
  await play(0.2);
  expect(wordsWith(ann.id)).toEqual(['一', '二', '三']);
});

test('the next player of the same phone finds no friends and no lines, and takes none away', async () => {
  const { ann, host, id } = game;
  await befriend(ann);
  ann.says('只给你看');
  await play(0.1);
  const stored = host.stored.get(`ChatMsg${id}`);
  logout();
  await enterGame(29, '另一个', '令牌');
  await load();
  friends.enter!();
  expect([FriendSystem.share().mFriends, wordsWith(ann.id)]).toEqual([[], []]);
  const next = Number(playerId());
  game.server.push(next, 6, { sid: ann.id, rid: next, cn: '你好', ct: host.now() });
  await play(0.1);
  expect([next === id, wordsWith(ann.id)]).toEqual([false, ['你好']]);
  expect(host.stored.get(`ChatMsg${id}`)).toBe(stored);
});

test('lines that come after a moment offline are read in the open conversation, and unread in the others', async () => {
  const { ann, ben, server, id, host } = game;
  await befriend(ann, ben);
  FriendChats.share().openWith(ann.id);
  await view('FriendChatView');
  server.change(id, ({ player }) => {
    const missed = { rid: id, cn: '在吗？', ct: host.now() };
    player.parts.letters = { lines: [ann, ben].map((friend) => ({ ...missed, sid: friend.id })) };
  });
  friends.catchUp!();
  await play(0.2);
  expect([ann, ben].map((friend) => [wordsWith(friend.id), FriendChats.share().hasUnread(friend.id)])).toEqual([
    [['在吗？'], false],
    [['在吗？'], true],
  ]);
});

// The button on the square

test.each([
  [0, 'FriendView'],
  [1, 'FriendChatView'],
  [2, 'FriendView'],
])('when %d friends have written, their button leads to %s', async (count, screen) => {
  const { ann, ben } = game;
  await befriend(ann, ben);
  for (const friend of [ann, ben].slice(0, count)) friend.says('在吗');
  await play(0.1);
  const way = entranceAt(`${HOME}/private`)!;
  expect(way.shows!()).toBe(count > 0);
  way.press!();
  await view(screen as 'FriendView');
  if (count === 1) expect([FriendChats.share().hasUnread(ann.id), way.shows!()]).toEqual([false, false]);
});

// Screens

test('all presents are taken and given with one tap', async () => {
  const { ann, ben, server, id } = game;
  await befriend(ann, ben);
  ann.ask('give_give', { uids: [id] });
  await play(0.1);
  const screen = await open<FriendView>('FriendView');
  // The first row invites others.
  const hints = () =>
    [1, 2].map((index) => screen.list.getItem(index)!.getComponent<FriendRow>('FriendRow')!.hint.text);
  const { ht } = server.players.get(id)!.user;
  expect(hints()).toEqual(['TID_FRIEND_DEED_1918', 'TID_FRIEND_DEED_1917']);
  tap(screen, 'back.root.below.get');
  tap(screen, 'back.root.below.get');
  await play(0.3);
  expect(game.toasts).toEqual([]);
  expect(hints()).toEqual(['TID_FRIEND_DEED_1916', 'TID_FRIEND_DEED_1916']);
  expect(server.players.get(id)!.user.ht).toBe(ht + 600);
  expect(ben.ask('friend_info').is).toMatchObject([{ bgv: 1 }]);
  server.skip(DAY);
  await play(0.3);
  expect(hints()).toEqual(['TID_FRIEND_DEED_1917', 'TID_FRIEND_DEED_1917']);
});

test('a tap on the head of a friend tells what can be done with him', async () => {
  await befriend(game.ann);
  const screen = await open<FriendView>('FriendView');
  screen.list.getItem(1)!.child('avatar')!.getComponent(Button)!.click();
  await view<FriendFunctionsView>('FriendFunctionsView');
});

test('a search shows the friends it has found, without presents, and all friends when it finds none', async () => {
  const { ann, ben } = game;
  await befriend(ann, ben);
  const screen = await open<FriendView>('FriendView');
  const names = (typed: string) => {
    screen.search.text = typed;
    screen.find();
    return Array.from(
      { length: screen.list.size() },
      (_, i) => screen.list.getItem(i)!.getComponent<FriendRow>('FriendRow')!.name.text,
    ).slice(1);
  };
  expect([names('禾'), names('x'), names('')]).toEqual([['青禾'], ['青禾', '晚风'], ['青禾', '晚风']]);
});

test('the player reads that his number is copied only when it is', async () => {
  const screen = await open<FriendNewView>('FriendNewView');
  game.host.refusesCopies = true;
  screen.copy();
  expect(game.toasts).toEqual([]);
  game.host.refusesCopies = false;
  screen.copy();
  expect([game.host.copied, game.toasts]).toEqual([String(game.id), ['TID_COPY_OK']]);
});

test.each([
  ['小满', 'TID_UID_NOT_FIT'],
  ['-5', 'TID_UID_NOT_FIT'],
  ['10001', 'TID_UID_NOT_YOURS'],
  ['77', 'TID_NOT_FIND_PLAYER'],
  ['10002abc', 'TID_ASK_FOR_OK'],
  ['10003', 'TID_HAD_YOUR_FRIEND'],
])('after typing %s the player reads %s', async (typed, heard) => {
  await befriend(game.ben);
  const screen = await open<FriendNewView>('FriendNewView');
  await play(0.5);
  screen.code.text = typed;
  tap(screen, 'back.root.byCode.sure');
  await play(0.3);
  expect(game.toasts).toEqual([heard]);
});

test('a refused deletion keeps friend and lines; one that succeeds takes both, and closes the conversation', async () => {
  const { ann, server, toasts } = game;
  await befriend(ann);
  ann.says('你好');
  await play(0.1);
  const part = async () => {
    await open('FriendView');
    const head = ViewMan.share().activedView('FriendView')!;
    ViewMan.share().pushView('FriendFunctionsView', { userId: ann.id, head });
    tap(await view<FriendFunctionsView>('FriendFunctionsView'), 'back.root.del');
    tap(await view('AlertDialogView'), 'back.back.root.answers.button2');
    await play(0.5);
  };
  server.faults.set('friend_del', { refuse: 1 }, 1);
  await part();
  expect([toasts, wordsWith(ann.id)]).toEqual([['TID_DELETE_FRIEND_FAILURE'], ['你好']]);
  FriendChats.share().setChattingWith(ann.id);
  await open('FriendChatView');
  await part();
  expect([FriendSystem.share().mFriends, wordsWith(ann.id)]).toEqual([[], []]);
  await playUntil(() => !ViewMan.share().activedView('FriendChatView'), 2);
});

test('a line that cannot go out stays in its box, and can be sent again', async () => {
  const { ann, server, toasts } = game;
  await befriend(ann);
  FriendChats.share().setChattingWith(ann.id);
  const screen = await open<FriendChatView>('FriendChatView');
  const send = async () => {
    tap(screen, 'back.root.below.send');
    await play(0.5);
    return screen.input.text;
  };
  screen.input.text = '在吗？';
  Network.close();
  expect([await send(), toasts]).toEqual(['在吗？', ['TID_NET_ERROR_DESC']]);
  Network.createCommonSocket(UserSystem.share().hostUser()!.contentBy(User_base.socket_address));
  await play(0.2);
  expect([await send(), wordsWith(ann.id)]).toEqual(['', ['在吗？']]);
  expect(server.players.get(ann.id)!.parts.letters).toMatchObject({ lines: [{ cn: '在吗？' }] });
});
