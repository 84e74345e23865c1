import { call, popup } from '../../resources/kit';
import { chatLine, chatList, inputLine } from './chat.parts';
import { person, WIDTH } from './person.parts';

export default popup('FriendChatView', {
  title: 'TID_CHAT_FRIEND',
  about: 'people',
  close: call('close'),
  gap: 16,
  parts: [
    { name: 'who', height: 130, children: person(142) },
    chatList('TID_FRIEND_CHAT_EMPTY'),
    inputLine(call('send')),
  ],
  children: [chatLine(WIDTH - 40)],
});
