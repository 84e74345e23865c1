import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import { loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { FriendSystem } from '../friends/FriendSystem';
import { Claims } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { PlayerCard } from '../net/records';
import { tellRefusal } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';

/** A friend who could have the card. */
export class GiveRow extends Component {
  head!: Node;
  name!: Label;

  show({ fuid, na, hul }: PlayerCard) {
    loadURLAvatar(this.head, hul, this.head.width, this.head.height, fuid);
    this.name.text = na;
  }
}

/** Gives a card of the collection to a friend. */
export class GiveView extends Popup<number> {
  tablelist!: ListView;
  row!: GiveRow;
  noFriendTitle!: Node;

  private readonly claims = new Claims();
  private readonly friends = FriendSystem.share().friends();

  override start() {
    this.noFriendTitle.active = !this.friends.length;
    this.tablelist.show(this.friends, this.row, (row, friend, index) => {
      row.node.tag = index;
      row.show(friend);
    });
  }

  give({ currentTarget }: TouchEvent) {
    const { data: card } = this;
    const { fuid } = this.friends[currentTarget.parent!.tag]!;
    this.claims.ask([], () => {
      if (!UserSystem.share().hostUser()?.numByItem(card)) return void game.toast?.show('TID_ERROR_TIPS_11');
      return NetProtocol.share().sendPiecesToFriend(fuid, card, (reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        game.toast?.show('TID_GIVE_SUCCESS');
        if (this.valid) this.close();
      });
    });
  }
}
