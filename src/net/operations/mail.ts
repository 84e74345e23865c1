import type { Id } from '../../core/tables/Id';
import { anId } from '../blanks';
import { command, question } from '../operation';
import { itemAmount, mailRecord } from '../records';
import { reply, statusAndReply } from '../shapes';

export const mail = {
  /** Gives a debris card. */
  sendPiecesToFriend: command('give_patch', reply(), (uid: Id, gid: number) => ({ uid, gid })),

  /** The debris exchange: the end of its period and its id. `r` 1 after a period has ended. */
  activityInfo: question('activity_info', statusAndReply({ pt: 0, cm: 1 }), (r: number) => ({ r })),
  /** Exchanges a full set of debris cards. */
  activityExchange: command('activity_ex', statusAndReply(), (tp: number) => ({ tp })),

  queryMessages: question('message_info', statusAndReply({ is: [mailRecord] }), (tp?: number) => ({ tp: tp ?? -1 })),
  rewardByMessage: command('message_get', statusAndReply({ id: anId }), (id: Id) => ({ id })),
  rewardAllByMessage: command('message_get_all', statusAndReply({ ids: [anId], rgs: [itemAmount] })),
};
