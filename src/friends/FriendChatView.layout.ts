import { button, call, editBox, emptyHint, list, popup, sliced } from '../../resources/kit';
import { chatLine } from './chat.parts';
import { BOTTOM, PANEL, person, WIDTH } from './person.parts';
import { LONGEST_LINE } from './rules';

const TOP = PANEL.height / 2 - 130;
const LIST = { width: WIDTH, height: TOP - BOTTOM - 160, y: (TOP + BOTTOM) / 2 - 2 };

export default popup('FriendChatView', {
  ...PANEL,
  title: 'TID_CHAT_FRIEND',
  about: 'people',
  close: call('close'),
  children: [
    { name: 'who', y: TOP, children: person(142) },
    sliced('inset', { ...LIST, width: WIDTH + 16, height: LIST.height + 16 }),
    list({ name: 'list', ...LIST, gap: 0, padding: 12, components: { ListView: {} } }),
    emptyHint('TID_FRIEND_CHAT_EMPTY', { active: false, y: LIST.y }),
    chatLine(WIDTH - 40),
    ...editBox('TID_CHAT_TIPS', {
      name: 'input',
      ...{ x: -120, y: BOTTOM, width: WIDTH - 250, size: 32, maxLength: LONGEST_LINE },
    }),
    button('TID_CHAT_SEND', {
      name: 'send',
      size: 'medium',
      width: 220,
      x: WIDTH / 2 - 110,
      y: BOTTOM,
      click: call('send'),
    }),
  ],
});
