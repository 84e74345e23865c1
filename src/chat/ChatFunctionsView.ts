import { type Id, isSame } from '../core/tables/Id';
import { placeBelow } from '../core/views/beside';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import type { Node } from '../engine';
import { FriendSystem } from '../friends/FriendSystem';
import { tellAnswer } from '../friends/tellAnswer';
import { playerId } from '../net/UserSystem';
import { Chat } from './Chat';

/** Asks somebody from the chat to be a friend, or blocks him. */
export class ChatFunctionsView extends Popup<{ userId: Id; head: Node }> {
  root!: Node;

  override onEnable() {
    placeBelow(this.root, this.data.head);
  }

  add() {
    this.close();
    FriendSystem.share().requestAddFriend(this.data.userId, null, tellAnswer);
  }

  block() {
    const { userId } = this.data;
    if (!isSame(userId, playerId())) {
      Chat.share().addByBlacklist(userId);
      game.toast?.show('TID_BLOCK_OK');
    }
    this.close();
  }
}
