import { alert } from '../core/popups/AlertDialog';
import { placeBelow } from '../core/views/beside';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import type { Node } from '../engine';
import { FriendChats } from './FriendChats';
import { FriendSystem } from './FriendSystem';

/** Talks to a friend, or parts with him. */
export class FriendFunctionsView extends Popup<{ userId: number; head: Node }> {
  root!: Node;

  override onEnable() {
    placeBelow(this.root, this.data.head);
  }

  chat() {
    this.close();
    FriendChats.share().openWith(this.data.userId);
  }

  /** All that both have written goes too, so he is asked. */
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
