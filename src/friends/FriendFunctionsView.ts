import { alert } from '../core/popups/AlertDialog';
import type { Id } from '../core/tables/Id';
import { placeBelow } from '../core/views/beside';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import type { Node } from '../engine';
import { FriendChats } from './FriendChats';
import { FriendSystem } from './FriendSystem';

/** Opens the chat with a friend, or deletes him. */
export class FriendFunctionsView extends Popup<{ userId: Id; head: Node }> {
  root!: Node;

  override onEnable() {
    placeBelow(this.root, this.data.head);
  }

  chat() {
    this.close();
    FriendChats.share().openWith(this.data.userId);
  }

  /** Asks first, since the conversation is deleted too. */
  del() {
    const { userId } = this.data;
    this.close();
    const part = () => {
      FriendSystem.share().deleteFriend(userId, (reply) => {
        if (reply?.rs) game.toast?.show('TID_DELETE_FRIEND_FAILURE');
      });
      return true;
    };
    alert({ text: 'TID_DEL_FRIEND_ASK', buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_DEL_FRIEND', click: part }] });
  }
}
