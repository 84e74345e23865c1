import { format, get } from '../core/texts/LocalizeService';
import { ClaimRow, type ClaimState } from '../core/widgets/ClaimRow';
import type { ListView } from '../core/widgets/ListView';
import { loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node, type ProgressBar, type TouchEvent } from '../engine';
import { Claims, showReceived } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { Invitee } from '../net/operations/rewards';
import { tellRefusal } from '../net/refusal';
import { byState, inviteState } from './rules';
import { type InviteGift, ShareGiftBase, ShareGiftUp } from './ShareGifts';

/** Gifts for friends who have come, and for those who have reached the level. */
export type InviteKind = 0 | 1;
const GIFTS = [ShareGiftBase, ShareGiftUp];

/** The place of an invited friend, taken or free. */
export class InviteCell extends ClaimRow {
  num!: Label;
  head!: Node;
  /** Shown in place of the head until a friend has come. */
  free!: Node;
  level!: Label;
  gems!: { number: Label };

  show(place: number, { lv, items }: InviteGift, friend: Invitee | undefined, state: ClaimState) {
    this.num.text = format('TID_INVITE_FRIEND_3', place + 1);
    this.level.text = friend ? `${friend.ca}/${lv}` : '--';
    this.gems.number.text = String(items[0]!.nm);
    this.head.active = !!friend;
    this.free.active = !friend;
    if (friend) loadURLAvatar(this.head, friend.hul, this.head.width, this.head.height, friend.iuid);
    this.go.words.text = get('TID_NOT_FINISHED');
    this.showState(place + 1, state);
  }
}

/** The friends who have come by the player's links, and what they bring. */
export class InvitePage extends Component {
  labelDescription!: Label;
  p!: ProgressBar;
  rate!: Label;
  friends!: ListView;
  cell!: InviteCell;

  /** Asks for the present state, after each claim, even a failed one. */
  refetch = () => {};
  private readonly claims = new Claims();
  private kind: InviteKind = 0;
  private invited: readonly (Invitee | undefined)[] = [];

  private get gifts() {
    return GIFTS[this.kind]!;
  }

  /** After a claim the order of the friends stays as it is. */
  show(kind: InviteKind, invited: InvitePage['invited'], isClaimed: boolean) {
    Object.assign(this, { kind, invited });
    if (isClaimed) this.friends.refill();
    else this.arrange();
    this.p.node.active = this.rate.node.active = kind === 0;
    const claimed = this.gifts.filter((_, place) => this.stateOf(place) === 'claimed').length;
    this.p.progress = claimed / this.gifts.length;
    this.rate.text = `${claimed}/${this.gifts.length}`;
  }
  private arrange() {
    this.labelDescription.text = format('TID_INVITE_FRIEND_1', this.gifts[0]!.lv);
    const order = byState(this.gifts.map((_, place) => ({ place, state: this.stateOf(place) })));
    this.friends.show(order, this.cell, (cell, { place }) =>
      cell.show(place, this.gifts[place]!, this.invited[place], this.stateOf(place)),
    );
  }

  private stateOf(place: number) {
    return inviteState(this.gifts[place]!, this.invited[place], this.kind);
  }

  claim({ currentTarget }: TouchEvent) {
    const place = currentTarget.tag - 1;
    const friend = this.invited[place];
    const { items } = this.gifts[place]!;
    if (!friend) return;
    this.claims.ask([], () => {
      const call = NetProtocol.share().shareInviteGet(
        (reply) => {
          tellRefusal(reply);
          if (ok(reply)) showReceived(items);
        },
        this.kind,
        friend.iuid,
      );
      call.ended(() => this.refetch());
      return call;
    });
  }
}
