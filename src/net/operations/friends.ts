import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command, simple, sn, socket, unsent } from '../operation';
import type { Flag, Listed, MailRecord, PlayerCard } from '../records';
import { type Plain, reply, socketReply, statusAndReply } from '../shapes';

/** One friend's id or many. */
type UserIds = number | readonly number[] | null | undefined;
const listOf = (uids: UserIds) => (uids ? { uids: [uids].flat() } : unsent);

export interface FriendRecord extends PlayerCard {
  /** Stamina was given to this friend today. */
  gv: Flag;
  /** The friend's stamina: 1 waits to be taken, 2 is taken. */
  bgv: 0 | 1 | 2;
}

/** Friends and their gifts, chat and mail. */
export const friends = {
  /** By user id or by the public code; 24: a friend already, 31 and 32: the list of one of the two is full. */
  askFriend: command('friend_apply', reply<Plain>, (fuid: number | null, cd: string | number | null) => ({ cd, fuid })),
  deleteFriend: command('friend_del', reply<Plain>, (fuid: number) => ({ fuid })),
  /** `op` 0 accepts, 1 refuses, 2 refuses all. */
  handleAskFriend: command('friend_apply_do', reply<Plain>, (uid: number | null | undefined, op: number) => ({
    uid: op === 2 ? undefined : uid,
    op,
  })),
  queryFriends: command('friend_info', reply<{ is: FriendRecord[]; gh: number | [number, number] }>),
  queryFriendAskList: command('friend_apply_info', reply<{ is: PlayerCard[] }>),
  queryFriendRecommendList: command('friend_recommend_info', reply<{ is: PlayerCard[] }>),
  /** Answers with the friends that the gift reached. */
  sendVitToFriend: command('give_give', reply<{ uids: number[] }>, listOf),
  /** Answers with the gifts taken and the stamina received today. */
  getVitByFriend: command('give_get', reply<{ uids: number[]; gh: number | [number, number] }>, listOf),
  requestGrouthByVit: command('healt_get', statusAndReply<Plain>),
  /** Gives a debris card. */
  sendPiecesToFriend: command('give_patch', reply<Plain>, (uid: number, gid: number) => ({ uid, gid })),

  /** The debris exchange: the end of its period and its id. `r` 1 after a period has ended. */
  activityInfo: command('activity_info', statusAndReply<{ pt: number; cm: number }>, (r: number) => ({ r })),
  /** Exchanges a full set of debris cards. */
  activityExchange: command('activity_ex', statusAndReply<Plain>, (tp: number) => ({ tp })),
  codeInviteInfo: simple('friend/invite/reward/info', statusAndReply<{ rw: unknown; nm: number }>, () => ({ sn })),

  /** `mtp` above 1 also runs as a bullet comment. */
  sendWorldChatContent: socket(3, socketReply<Plain>, (cn: string, mtp: number) => ({ cn, mtp })),
  getChatMsgRecord: socket(5, socketReply<Plain>, (line: { id: number; str: string }) => ({
    rid: line.id,
    cn: line.str,
  })),
  /** The lines that came while the player was away; `rid` is the JSON text of the friends' ids. */
  historyByChatFriend: socket(7, socketReply<{ is: { sid: number; ct: number; cn: string }[] }>, (rid: string) => ({
    rid,
  })),

  queryMessages: command('message_info', statusAndReply<{ is: MailRecord[] }>, (tp?: number) => ({ tp: tp ?? -1 })),
  rewardByMessage: command('message_get', statusAndReply<{ id: number }>, (id: number) => ({ id })),
  rewardAllByMessage: command('message_get_all', statusAndReply<{ ids: number[]; rgs: Listed<ItemAmount> }>),
};
