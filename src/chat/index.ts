import type { Room } from '../core/room';
import type { Id } from '../core/tables/Id';
import type { Node } from '../engine';
import { FriendSystem } from '../friends/FriendSystem';
import { badges, CHAT_BUTTON } from './badges';
import { Chat } from './Chat';
import { DanmakuChat } from './DanmakuChat';
import { DanmakuLayer } from './DanmakuLayer';
import { MarqueeSystem } from './MarqueeSystem';

export const chat: Room = {
  components: {
    ChatView: () => import('./ChatView').then((module) => module.ChatView),
    ChatFunctionsView: () => import('./ChatFunctionsView').then((module) => module.ChatFunctionsView),
    DanmakuLayer,
  },
  // Stores the default, which the settings then show.
  enter: () => void DanmakuChat.share().isEnable(),
  badges,
  pushes: {
    2: (record) => MarqueeSystem.share().addMarquee(record),
    4: (line) => Chat.share().push(line),
  },
  entrances: [
    {
      view: 'ChatView',
      at: [CHAT_BUTTON],
      picture: 'texture/icon#chat',
      words: 'TID_CHAT_FRIEND',
      counts: true,
      // What a friend has written comes first.
      shows: () => !FriendSystem.share().unreadFriends().length,
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    ChatView: undefined;
    /** Somebody who has said something, and the head beside which it opens. */
    ChatFunctionsView: { userId: Id; head: Node };
  }
}
