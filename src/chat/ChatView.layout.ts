import { call, cost, INSIDE, popup, resourcePill, tabs, ui } from '../../resources/kit';
import { chatLine, chatList, inputLine } from '../friends/chat.parts';

const WIDTH = INSIDE.large;

export default popup('ChatView', {
  title: 'TID_WORLD_CHAT',
  about: 'people',
  close: call('close'),
  gap: 16,
  parts: [
    chatList('TID_CHAT_EMPTY'),
    {
      name: 'how',
      height: 96,
      children: [
        tabs(['TID_WORLD_CHAT_BTN', 'TID_DANMAKU_CHAT_BTN', 'TID_DANMAKU_LUXURY_BTN'], {
          name: 'modes',
          names: ['worldChat', 'danmaku', 'luxury'],
          ...{ width: 660, x: 330 - WIDTH / 2, check: call('choose') },
        }),
        resourcePill('item3003', {
          name: 'trumpet',
          plus: true,
          ...{ width: 236, x: WIDTH / 2 - 118, click: call('buy') },
        }),
      ],
    },
    inputLine(call('say'), [
      // The trumpet is as yellow as the button.
      cost('item3003', '5', {
        name: 'price',
        ...{ size: 30, width: 88, x: 50, y: 6, active: false },
        components: { Sprite: { frame: ui('pill'), mode: 'sliced' } },
      }),
    ]),
  ],
  children: [chatLine(WIDTH - 40, call('meet'))],
});
