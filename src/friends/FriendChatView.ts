import { follow } from '../core/changes';
import { User_base } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import type { EditBox, Label, Node } from '../engine';
import { reasonFor } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';
import type { ChatLine, Said } from './ChatLine';
import { FriendChats } from './FriendChats';
import { FriendSystem } from './FriendSystem';
import type { FriendChatContent } from './rules';
import { showPerson } from './showPerson';

/** Seconds in which the list goes on to a new line. */
const GLIDE = 0.1;

/** What the player and one friend write to each other. */
export class FriendChatView extends Popup {
  who!: { head: Node; name: Label; lv: Label };
  list!: ListView;
  line!: ChatLine;
  empty!: Node;
  input!: EditBox;

  private readonly chats = FriendChats.share();
  private isSending = false;

  private get partner() {
    return FriendSystem.share().infoByFriendId(this.chats.chattingWith());
  }

  override onLoad() {
    if (this.partner) showPerson(this.who, this.partner);
  }

  override start() {
    follow(this, [FriendChats], () => this.showLines());
    this.list.stayAtEnd(GLIDE);
    // The chat closes when the other one is no friend any more.
    follow(this, [FriendSystem], () => this.partner || this.close());
  }

  private showLines() {
    const lines = this.chats.linesWith(this.chats.chattingWith());
    this.empty.active = !lines.length;
    this.list.show(
      lines,
      this.line,
      (line, said) => line.show(this.saidBy(said)),
      ({ w }) => this.line.heightOf(w),
    );
  }

  private saidBy({ f, t, w }: FriendChatContent): Said {
    const said = { isOwn: !f, words: w, time: t };
    if (f) {
      const { na = '', hul = '' } = this.partner ?? {};
      return { ...said, id: this.chats.chattingWith(), name: na, hul };
    }
    const user = UserSystem.share().hostUser()!;
    const { id, name, avatar_url } = User_base;
    return { ...said, id: user.contentBy(id), name: user.contentBy(name), hul: user.contentBy(avatar_url) };
  }

  /** Sends one line at a time. One that could not be sent stays in the box. */
  send() {
    const str = this.input.text;
    if (this.isSending || !str.trim()) return;
    this.isSending = true;
    let refusal = 'TID_NET_ERROR_DESC';
    const call = this.chats.send({ id: this.chats.chattingWith(), str }, (code) => {
      refusal = reasonFor(code);
      if (this.valid) this.input.text = '';
    });
    call.ended((sent) => {
      this.isSending = false;
      if (!sent) game.toast?.show(refusal);
    });
  }
}
