import { follow } from '../core/changes';
import type { Id } from '../core/tables/Id';
import { User_base } from '../core/tables/User_base';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Popup } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import { copyToClipboard } from '../core/zorv';
import type { EditBox, Label, Node, TouchEvent } from '../engine';
import { OneByOne } from '../net/OneByOne';
import { UserSystem } from '../net/UserSystem';
import { FriendSystem } from './FriendSystem';
import type { Stranger, StrangerRow } from './StrangerRow';
import { tellAnswer } from './tellAnswer';

/** Players who have asked to be friends, and others whom the player could ask. */
export class FriendNewView extends Popup {
  myuid!: Label;
  code!: EditBox;
  list!: ListView;
  row!: StrangerRow;
  empty!: Node;

  private readonly system = FriendSystem.share();
  private readonly oneByOne = new OneByOne(false);
  private strangers: readonly Stranger[] = [];

  private get ownCode() {
    return UserSystem.share().hostUser()?.contentBy(User_base.code) ?? 0;
  }

  override start() {
    this.myuid.text = format('TID_MY_UID', this.ownCode);
    follow(this, [FriendSystem], () => this.redraw());
    if (!this.system.mRecommendFriends.length) this.system.openRecommendFriends();
  }

  private redraw() {
    const { mAskFriends, mRecommendFriends } = this.system;
    const group = (cards: typeof mAskFriends, hasAsked: boolean, heading: string) =>
      cards.map((card, index): Stranger => ({ card, hasAsked, ...(index ? {} : { heading }) }));
    this.strangers = [
      ...group(mAskFriends, true, 'TID_FRIEND_OF_ASK'),
      ...group(mRecommendFriends, false, 'TID_FRIEND_OF_FRIEND'),
    ];
    this.empty.active = !this.strangers.length;
    this.list.show(
      this.strangers,
      this.row,
      (row, stranger, index) => {
        row.card.node.tag = index;
        row.show(stranger);
      },
      (stranger) => this.row.heightOf(stranger),
    );
  }

  copy() {
    if (copyToClipboard(String(this.ownCode))) game.toast?.show('TID_COPY_OK');
  }

  /** The digits at the beginning count. */
  addByCode() {
    const code = Number.parseInt(this.code.text, 10) || 0;
    if (code <= 0) game.toast?.show('TID_UID_NOT_FIT');
    else if (code === this.ownCode) game.toast?.show('TID_UID_NOT_YOURS');
    else this.ask(null, code);
  }

  private ask(id: Id | null, code: number | null) {
    this.oneByOne.ask(() => {
      const call = this.system.requestAddFriend(id, code, tellAnswer);
      call.ended(holdBusy());
      return call;
    });
  }

  // Taps on a row

  private idOf({ currentTarget }: TouchEvent) {
    return this.strangers[currentTarget.parent!.tag]!.card.fuid;
  }

  add(touch: TouchEvent) {
    this.ask(this.idOf(touch), null);
  }
  accept(touch: TouchEvent) {
    const id = this.idOf(touch);
    this.oneByOne.ask(() =>
      this.system.agreeAskFriend(id, (reply) => {
        if (reply?.rs) tellAnswer(reply);
      }),
    );
  }
  ignore(touch: TouchEvent) {
    const id = this.idOf(touch);
    // After the first of two quick taps the next row lies under the finger, so the second tap must not count.
    this.oneByOne.ask(() => this.system.disAgreeAskFriend(id));
  }

  // The buttons below

  ignoreAll() {
    if (this.system.numberOfAskFriend()) this.system.disAgreeAskFriend();
    else game.toast?.show('TID_NO_FRIENDS_INVIT');
  }
  change() {
    this.oneByOne.ask(() => this.system.openRecommendFriends());
  }
}
