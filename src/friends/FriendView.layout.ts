import {
  button,
  call,
  closeButton,
  editBox,
  emptyHint,
  list,
  part,
  picture,
  popup,
  redDot,
  text,
  track,
} from '../../resources/kit';
import { personCard, RIGHT, WIDTH } from './person.parts';

/** The sign of unread lines nods. */
const nod = {
  seconds: 1.2,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.3, 1.14, 'inOut'], [0.6, 1, 'inOut'], [1.2, 1])],
};

const friend = personCard(
  { name: 'row', height: 148, active: false, components: { FriendRow: {} }, click: call('meet') },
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
        text('', { name: 'hint', kind: 'small', size: 30, y: -48 }),
      ],
    },
  ],
);

/** Says how many would like to be friends. */
const news = button('TID_FRIEND_NEW_VIEW_TILE', {
  name: 'news',
  ...{ size: 'medium', means: 'beside', width: 276, x: RIGHT - 138, click: call('openNews') },
});

export default popup('FriendView', {
  keeps: 'top',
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
        part(news, { children: [redDot(news, { name: 'red', active: false })] }),
      ],
    },
    text('', { name: 'friNum', kind: 'hint', align: 'left', x: 12 - RIGHT }),
    list({ name: 'list', width: WIDTH, height: 148, grows: true, gap: 12, components: { ListView: {} } }),
    emptyHint('TID_HAVE_NO_FRIEND', { active: false }),
    {
      name: 'below',
      height: 124,
      children: [
        picture('063', { name: 'vit', width: 60, height: 60, x: 40 - RIGHT }),
        text('', { name: 'fetchNum', size: 32, align: 'left', x: 80 - RIGHT, width: 450, height: 44 }),
        button('TID_FRIEND_GET_ALL', {
          name: 'get',
          ...{ size: 'medium', width: 320, x: RIGHT - 160, click: call('exchangeAll') },
          components: { Button: { refusals: [call('tellDone')] } },
        }),
      ],
    },
  ],
  children: [friend],
});
