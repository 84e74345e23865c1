import { computerPlayers } from '../../gameserver/computerPlayers';
import { MINUTE } from '../core/time';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { FriendRecord } from '../net/operations/friends';
import type { PlayerCard } from '../net/records';
import { FriendChats } from './FriendChats';
import { FriendSystem } from './FriendSystem';

const OWN = 6;

const card = (index: number): PlayerCard => {
  const { uid, na, hd, hul, ca } = computerPlayers[index % computerPlayers.length]!;
  return { fuid: uid! + 100 * Math.floor(index / computerPlayers.length), na, hd, hul, ca, lv: 9, vip: 0, ft: 0 };
};
const cards = (count: number, from = 0) => Array.from({ length: count }, (_, index) => card(from + index));

/** Names and lines as some people write them. */
const ODD = ['<b>%s%d$&', 'wwwwwwwwwwww', 'שלום עולם', '👩‍👩‍👧‍👦🐷🎉'];

const friends = (count: number): FriendRecord[] =>
  cards(count).map((one, index) => ({
    ...one,
    na: count > 20 ? (ODD[index - 2] ?? one.na) : one.na,
    gv: index % 3 ? 0 : 1,
    bgv: index % 4 === 1 ? 1 : 0,
  }));

/** The player has so many friends. */
export async function haveFriends(count: number) {
  reply('friend_info', { rs: 0, is: friends(count), gh: [1800, 12_000] });
  await new Promise((done) => FriendSystem.share().openFriends(done));
}
/** The square of a player with so many friends and requests. */
async function meet(count: number, asks = 0) {
  reply('friend_apply_info', { rs: 0, is: cards(asks, 7) });
  reply('friend_recommend_info', { rs: 0, is: cards(count ? 6 : 0, 12) });
  await home.HomeView();
  await haveFriends(count);
  await new Promise((done) => FriendSystem.share().openAskFriends(done));
}
/** A screen over it. */
const over =
  (view: PlainView, count: number, asks = 0, then: () => void = () => {}) =>
  async () => {
    await meet(count, asks);
    then();
    host.after(500, () => ViewMan.share().pushView(view));
  };

const first = card(0).fuid;

/** Both have said something, in turn. */
const talk = (...lines: readonly string[]) => {
  const chats = FriendChats.share();
  for (const [index, cn] of lines.entries()) {
    const [sid, rid] = index % 2 ? [OWN, first] : [first, OWN];
    chats.pushChatContent({ sid, rid, cn, ct: host.now() - (lines.length - index) * MINUTE });
  }
};
const chat = (...lines: readonly string[]) =>
  over('FriendChatView', 3, 0, () => {
    talk(...lines);
    FriendChats.share().setChattingWith(first);
  });

export const looks = {
  FriendView: over('FriendView', 3, 2, () => talk('在吗？')),
  'FriendView-empty': over('FriendView', 0),
  'FriendView-many': over('FriendView', 100, 12),
  FriendNewView: over('FriendNewView', 3, 2),
  'FriendNewView-empty': over('FriendNewView', 0),
  'FriendNewView-many': over('FriendNewView', 3, 100),
  FriendFunctionsView: async () => {
    await over('FriendView', 3)();
    host.after(1500, () => {
      // The first row invites others.
      const [, row] = seekNode('back.root.list.content', ViewMan.share().activedView('FriendView'))!.children;
      const head = row!.child('avatar')!;
      ViewMan.share().pushView('FriendFunctionsView', { userId: first, head });
    });
  },
  FriendChatView: chat(
    '在吗？',
    '在！刚打完首领',
    '赢了吗？我在那儿躺了三天，铁匠都认识我了，说下次给我打八折，结果涨价了。',
  ),
  'FriendChatView-empty': chat(),
  'FriendChatView-odd': chat(
    ...[
      ...ODD,
      '<color=#ff0000>红</color>',
      'a'.repeat(120),
      '\u202e反过来写',
      'مرحبا بك في القلعة',
      '🎉'.repeat(40),
      '好',
    ],
  ),
  /** The square with a new line from a friend. */
  'HomeView-letter': async () => {
    await meet(3);
    talk('在吗？');
  },
};
