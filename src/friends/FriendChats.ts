import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { type Id, isSame } from '../core/tables/Id';
import { ViewMan } from '../core/views/ViewMan';
import { NetProtocol } from '../net/NetProtocol';
import { OwnMemory } from '../net/OwnMemory';
import type { PrivateLine } from '../net/records';
import { playerId } from '../net/UserSystem';
import { type Conversation, withLine, withMissedLine } from './rules';

/** By "i" and the friend's id; null for a former friend. */
type Store = Record<string, Conversation | null>;

/** Damaged data counts as no lines. */
const linesIn = (lines: Store[string] | undefined): Conversation => (Array.isArray(lines) ? lines : []);

const keyOf = (friend: Id) => `i${friend}`;

/** What the player and his friends have written to each other. */
export class FriendChats {
  static readonly share = accountService(() => new FriendChats());

  private readonly store = new OwnMemory<Store>('ChatMsg');
  /** By friend: when the last line was written that the device had at the login. */
  private readonly known = new Map(
    Object.entries(this.store.get()).map(([key, lines]) => [key, linesIn(lines).at(-1)?.t ?? 0]),
  );
  /** With whom the player has talked last. */
  private partner: Id = 0;

  linesWith(friend: Id): Conversation {
    return linesIn(this.store.get()[keyOf(friend)]);
  }
  hasUnread(friend: Id) {
    return this.linesWith(friend).some(({ gt }) => gt);
  }

  chattingWith() {
    return this.partner;
  }
  /** Opens a conversation: all of its lines are read. */
  setChattingWith(friend: Id) {
    this.partner = friend;
    if (this.hasUnread(friend))
      this.keep(
        friend,
        this.linesWith(friend).map((line) => ({ ...line, gt: 0 })),
      );
  }

  private get isOpen() {
    return !!ViewMan.share().activedView('FriendChatView');
  }
  openWith(friend: Id) {
    this.setChattingWith(friend);
    ViewMan.share().pushView('FriendChatView');
  }

  /** Sends a line, which shows when the server has sent it back. Calls back with the reason of a refusal, or 0. */
  send({ id, str }: { id: Id; str: string }, answered: (code: number) => void) {
    return NetProtocol.share().getChatMsgRecord({ id, str }, (n) => answered(n));
  }

  /** A line has come, the player's own or a friend's. While a conversation is open, whatever comes counts as read. */
  pushChatContent({ sid, rid, cn, ct }: PrivateLine) {
    const isOwn = isSame(sid, playerId());
    const isRead = isOwn || this.isOpen;
    const friend = isOwn ? rid : sid;
    this.keep(friend, withLine(this.linesWith(friend), { f: isOwn ? 0 : 1, t: ct, w: cn, gt: isRead ? 0 : 1 }));
  }

  /** Asks for what friends wrote while the player was away. */
  unreadHistory(friends: readonly Id[]) {
    NetProtocol.share().historyByChatFriend(friends, (_, { is = [] }) => {
      for (const { sid, ct, cn } of is) {
        const lines = this.linesWith(sid);
        const gt = this.isOpen && isSame(sid, this.partner) ? 0 : 1;
        const more = withMissedLine(lines, { f: 1, t: ct, w: cn, gt }, this.known.get(keyOf(sid)));
        if (more !== lines) this.keep(sid, more);
      }
    });
  }

  removeFriendChatInfo(friend: Id) {
    this.keep(friend, null);
  }

  private keep(friend: Id, lines: Conversation | null) {
    this.store.add({ [keyOf(friend)]: lines });
    changed(FriendChats);
  }
}
