import type { Room } from '../core/room';
import { FriendSystem } from './FriendSystem';

const HOME = 'HomeView/back/left/float';

export const friends: Room = {
  components: {},
  login: { news: [(...work) => FriendSystem.share().openFriends(...work)] },
  entrances: [
    { opens: 'MessageView', at: [`${HOME}/mail`], picture: 'texture/icon#message_16', words: 'TID_MESSAGE' },
    { opens: 'FriendView', at: [`${HOME}/friend`], picture: 'texture/icon#friends', words: 'TID_FRIEND' },
    { opens: 'ChatView', at: [`${HOME}/chat`], picture: 'texture/icon#chat', words: 'TID_CHAT_FRIEND' },
    {
      opens: 'FriendChatView',
      at: [`${HOME}/private`],
      picture: 'texture/icon#private',
      words: 'TID_HOMEVIEW_PRIVATE',
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    FriendView: undefined;
    /** Who asks to be a friend, and who could become one. */
    FriendNewView: undefined;
    ChatView: undefined;
    FriendChatView: undefined;
  }
}
