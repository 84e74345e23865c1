import {
  button,
  call,
  cost,
  editBox,
  emptyHint,
  list,
  part,
  popup,
  resourcePill,
  sliced,
  tabs,
  ui,
} from '../../resources/kit';
import { chatLine } from '../friends/chat.parts';
import { LONGEST_LINE } from './rules';

const PANEL = { width: 980, height: 1560, y: -10 };
const WIDTH = 900;
const TOP = PANEL.height / 2 - 92;
const BOTTOM = 96 - PANEL.height / 2;
const MODES = BOTTOM + 124;
const LIST = { width: WIDTH, height: TOP - MODES - 76, y: (TOP + MODES) / 2 + 22 };

export default popup('ChatView', {
  ...PANEL,
  title: 'TID_WORLD_CHAT',
  about: 'people',
  close: call('close'),
  children: [
    sliced('inset', { ...LIST, width: WIDTH + 16, height: LIST.height + 16 }),
    part(list({ name: 'list', ...LIST, gap: 0, padding: 12 }), { components: { ListView: {} } }),
    emptyHint('TID_CHAT_EMPTY', { active: false, y: LIST.y }),
    chatLine(WIDTH - 40, call('meet')),
    tabs(['TID_WORLD_CHAT_BTN', 'TID_DANMAKU_CHAT_BTN', 'TID_DANMAKU_LUXURY_BTN'], {
      name: 'modes',
      names: ['worldChat', 'danmaku', 'luxury'],
      ...{ width: 640, x: -130, y: MODES, check: call('choose') },
    }),
    resourcePill('item3003', {
      name: 'trumpet',
      plus: true,
      width: 236,
      x: WIDTH / 2 - 118,
      y: MODES,
      click: call('buy'),
    }),
    ...editBox('TID_CHAT_TIPS', {
      name: 'input',
      ...{ x: -120, y: BOTTOM, width: WIDTH - 250, size: 32, maxLength: LONGEST_LINE },
    }),
    button('TID_CHAT_SEND', {
      name: 'send',
      ...{ size: 'medium', width: 220, x: WIDTH / 2 - 110, y: BOTTOM, click: call('say') },
      children: [
        // The trumpet is as yellow as the button.
        cost('item3003', '5', {
          name: 'price',
          ...{ size: 28, width: 88, x: 50, y: 6, active: false },
          components: { Sprite: { frame: ui('pill'), mode: 'sliced' } },
        }),
      ],
    }),
  ],
});
