import type { ItemAmount } from '../core/tables/ItemAmount';
import { Network } from './Network';
import type { ServerReply } from './operation';
import type { ActivityRecord } from './operations/events';
import { receivers } from './receivers';
import type {
  ChatContent,
  GameHelpRequest,
  MailRecord,
  MarqueeRecord,
  PieceRequest,
  PlayerCard,
  PrivateLine,
  TaskProgress,
} from './records';

type Push<Fields> = (n: number, message: Fields) => void;

const privateLine = (_: number, { sid, rid, cn, ct }: PrivateLine) => {
  const friends = receivers.FriendSystem?.();
  if (!friends || !sid || !rid || !cn) return;
  if (rid === friends.chattingWith()) friends.pushChatContent({ flag: 0, sid: rid, time: ct, cn });
  else friends.pushChatContent({ flag: 1, sid, time: ct, cn });
};

const player = ({ fuid, hd, na, lv, vip, hul, ca }: PlayerCard) => [fuid, hd, na, lv, vip, hul, ca] as const;

/** What the server sends unasked, by message id, and to whom it goes. */
export const SocketResponse: Readonly<Record<number, Push<never>>> = {
  2: (_, message: MarqueeRecord) => receivers.MarqueeSystem?.().addMarquee(message),
  4: (_, message: ChatContent) => receivers.Chat?.().channelByWorld().push(message),
  6: privateLine,
  7: privateLine,
  10: (_, { pos, id, gid }: { pos: number; id: ItemAmount[]; gid: number }) =>
    receivers.SlavesSystem?.().dropBySlaves(pos, id, gid),
  11: (n, message: ServerReply) => Network.sysner()(n, message),
  12: (_, message: PlayerCard) => message.fuid && receivers.FriendSystem?.().addAskFriend(...player(message)),
  13: (_, message: PlayerCard) => message.fuid && receivers.FriendSystem?.().addFriend(...player(message)),
  14: (_, { fuid }: PlayerCard) => {
    if (!fuid) return;
    receivers.FriendSystem?.().removeFriendById(fuid);
    receivers.FriendSystem?.().removeFriendChatInfo(fuid);
  },
  15: (_, { fuid }: PlayerCard) => fuid && receivers.FriendSystem?.().receiveVitByFriend(fuid),
  16: (_, message: MailRecord) => message.id && receivers.MessageSystem?.().addMessage(message),
  /** A new day. */
  17: () => {
    const friends = receivers.FriendSystem?.();
    friends?.clearFriendGiftVit();
    friends?.clearFriendGiftPieces();
    friends?.clearFriendGameHelp();
    receivers.NewServerSystem?.().dayUpdate();
    receivers.StoreSystem?.().clearCount();
    receivers.SlavesSystem?.().clearSlaves();
  },
  20: (_, message: GameHelpRequest) => receivers.FriendSystem?.().receiveGameHelpByFriend(message),
  21: (_, message: PieceRequest) => receivers.FriendSystem?.().receivePiecesByFriend(message),
  22: (_, message: TaskProgress) => {
    if (message.tp === 3) receivers.Achievement?.().addNews(message);
    else if (message.tp === 4) receivers.MainTaskSystem?.().updataMaintask(message);
    else if (message.tp === 5) receivers.NewServerSystem?.().updateTaskData(message);
  },
  31: (_, { tb }: { tb?: number }) => tb && receivers.StoreSystem?.().dataUpDate(tb),
  62: (_, message: Pick<ActivityRecord, 'id' | 'con'>) => receivers.ActivitySystem?.().updateAct(message),
  /** The player has logged in elsewhere. */
  999: () => Network.leave(),
};
