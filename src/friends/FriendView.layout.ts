import {
  button,
  call,
  closeButton,
  dotNumber,
  editBox,
  emptyHint,
  list,
  type NodeData,
  part,
  picture,
  popup,
  redDot,
  text,
  track,
} from '../../resources/kit';
import { personCard, RIGHT, WIDTH } from './person.parts';

/** It nods until it is read. */
const nod = {
  seconds: 1.2,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.3, 1.14, 'inOut'], [0.6, 1, 'inOut'], [1.2, 1])],
};

const friend = personCard(
  {
    name: 'row',
    ...{ height: 148, active: false },
    components: { FriendRow: {}, Button: { feedback: 'scale', clicks: [call('meet')] } },
  },
  [
    picture('texture/icon#private', {
      name: 'chat',
      ...{ width: 92, height: 92, x: RIGHT - 232, y: 4 },
      components: {
        Button: { feedback: 'scale', clicks: [call('talk')] },
        Animation: { first: 'nod', clips: { nod } },
      },
    }),
    {
      name: 'gift',
      ...{ width: 136, height: 136, x: RIGHT - 92, y: 2 },
      components: { Button: { feedback: 'scale', clicks: [call('press')] } },
      children: [
        { name: 'deed', width: 112, height: 112, y: 10, components: { Sprite: {} } },
        text('', { name: 'hint', kind: 'small', size: 26, y: -48 }),
      ],
    },
  ],
);

/** Its dot says how many wait. */
const calls = (button: NodeData) =>
  part(button, {
    children: [
      redDot(button, {
        name: 'red',
        active: false,
        children: [dotNumber()],
      }),
    ],
  });

export default popup('FriendView', {
  title: 'TID_FRIEND',
  about: 'people',
  close: call('close'),
  gap: 16,
  parts: [
    {
      name: 'top',
      height: 108,
      children: [
        ...editBox('TID_FRIEND_SEARCH', {
          name: 'search',
          ...{ x: -150, width: WIDTH - 300, maxLength: 12 },
          components: { EditBox: { changes: [call('find')] } },
        }),
        closeButton({ name: 'clear', width: 68, height: 68, x: 110, active: false, click: call('clearSearch') }),
        calls(
          button('TID_FRIEND_NEW_VIEW_TILE', {
            name: 'news',
            ...{ size: 'medium', means: 'beside', width: 276, x: RIGHT - 138, click: call('openNews') },
          }),
        ),
      ],
    },
    text('', { name: 'friNum', kind: 'hint', align: 'left', x: 12 - RIGHT }),
    list({ name: 'list', width: WIDTH, height: 148, grows: true, gap: 12, components: { ListView: {} } }),
    emptyHint('TID_HAVE_NO_FRIEND', {
      active: false,
      children: [button('TID_FRIEND_NEW_VIEW_TILE', { width: 400, click: call('openNews') })],
    }),
    {
      name: 'below',
      height: 124,
      children: [
        picture('063', { name: 'vit', width: 60, height: 60, x: 40 - RIGHT }),
        text('', { name: 'fetchNum', size: 32, align: 'left', x: 80 - RIGHT, width: 450, height: 44 }),
        calls(
          button('TID_FRIEND_GET_ALL', {
            name: 'get',
            ...{ size: 'medium', width: 320, x: RIGHT - 160, click: call('exchangeAll') },
            components: { Button: { refusals: [call('tellDone')] } },
          }),
        ),
      ],
    },
  ],
  children: [friend],
});
