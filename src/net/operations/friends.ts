import type { Id } from '../../core/tables/Id';
import { anId, anything, type Filled, fill, Kind, kept, maybe, must } from '../blanks';
import { writeJson } from '../json';
import { command, question, session, simpleQuestion, socket, unsent } from '../operation';
import { no, playerCard } from '../records';
import { codeless, reply, socketReply, statusAndReply } from '../shapes';

/** One friend's id or many. */
type UserIds = Id | readonly Id[] | null | undefined;
const listOf = (uids: UserIds) => (uids ? { uids: [uids].flat() } : unsent);

const friendRecord = {
  ...playerCard,
  /** Stamina was given to this friend today. */
  gv: no,
  /** The friend's stamina: 1 waits to be taken, 2 is taken. */
  bgv: 0 as 0 | 1 | 2,
};
export type FriendRecord = Filled<typeof friendRecord>;

/** Stamina taken today, and the most that a day brings if the server says so. */
const taken = new Kind<number | readonly [number, number]>(
  (told) => (Array.isArray(told) ? [fill(0, told[0]), fill(0, told[1])] : fill(0, told)),
  () => 0,
);

/** A line that a friend wrote while the player was away. */
const missedLine = { sid: must(anId), ct: 0, cn: '' };

export const friends = {
  /** By user id or by the public code; 24: a friend already, 31 and 32: the list of one of the two is full. */
  askFriend: command('friend_apply', reply(), (fuid: Id | null, cd: string | number | null) => ({ cd, fuid })),
  deleteFriend: command('friend_del', reply(), (fuid: Id) => ({ fuid })),
  /** `op` 0 accepts, 1 refuses, 2 refuses all. */
  handleAskFriend: command('friend_apply_do', reply(), (uid: Id | null | undefined, op: number) => ({
    uid: op === 2 ? undefined : uid,
    op,
  })),
  queryFriends: question('friend_info', reply({ ...codeless, is: [friendRecord], gh: taken })),
  queryFriendAskList: question('friend_apply_info', reply({ ...codeless, is: [playerCard] })),
  queryFriendRecommendList: question('friend_recommend_info', reply({ ...codeless, is: [playerCard] })),
  /** Answers with the friends that the gift reached. */
  sendVitToFriend: command('give_give', reply({ ...codeless, uids: [anId] }), listOf),
  /** Answers with the friends whose gifts were taken. */
  getVitByFriend: command('give_get', reply({ ...codeless, uids: [anId], gh: kept(taken) }), listOf),
  requestGrouthByVit: command('healt_get', statusAndReply()),
  codeInviteInfo: simpleQuestion(
    'friend/invite/reward/info',
    statusAndReply({ ...codeless, rw: anything, nm: 0 }),
    session,
  ),
  /** Writes a line to a friend. */
  getChatMsgRecord: socket(5, socketReply(), (line: { id: Id; str: string }) => ({ rid: line.id, cn: line.str })),
  /** The lines that came from these friends while the player was away. */
  historyByChatFriend: socket(7, socketReply({ is: maybe([missedLine]) }), (friends: readonly Id[]) => ({
    rid: writeJson(friends),
  })),
};
