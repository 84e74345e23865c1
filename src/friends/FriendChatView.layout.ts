import { avatar, button, COLOR, call, editBox, emptyHint, list, popup, sliced, text } from '../../resources/kit';
import { chatLine } from './chatParts';
import { LONGEST_LINE } from './rules';

const PANEL = { width: 980, height: 1560, y: -10 };
const WIDTH = 900;
const TOP = PANEL.height / 2 - 130;
const BOTTOM = 96 - PANEL.height / 2;
const LIST = { width: WIDTH, height: TOP - BOTTOM - 160, y: (TOP + BOTTOM) / 2 - 2 };

export default popup('FriendChatView', {
  ...PANEL,
  title: 'TID_CHAT_FRIEND',
  tone: 'blue',
  close: call('close'),
  children: [
    avatar({ name: 'who', width: 112, x: 64 - WIDTH / 2, y: TOP }),
    text('', {
      name: 'friend',
      kind: 'heading',
      align: 'left',
      x: 138 - WIDTH / 2,
      y: TOP + 22,
      width: 300,
      height: 54,
    }),
    text('', {
      name: 'level',
      kind: 'heading',
      size: 30,
      color: COLOR.blue,
      align: 'left',
      x: 138 - WIDTH / 2,
      y: TOP - 30,
    }),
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
