import {
  avatar,
  button,
  COLOR,
  call,
  card,
  closeButton,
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

const PANEL = { width: 980, height: 1560, y: -10 };
const WIDTH = 900;
const TOP = PANEL.height / 2 - 146;
const BOTTOM = 104 - PANEL.height / 2;
const LIST = { width: WIDTH, height: TOP - BOTTOM - 220, y: (TOP + BOTTOM) / 2 - 24 };

const ROW = { width: WIDTH - 24, height: 148 };
const LEFT = -ROW.width / 2;
const RIGHT = ROW.width / 2;

/** It nods until it is read. */
const nod = {
  seconds: 1.2,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.3, 1.14, 'inOut'], [0.6, 1, 'inOut'], [1.2, 1])],
};

const friend: NodeData = card({
  name: 'row',
  ...{ ...ROW, active: false },
  components: { FriendRow: {} },
  children: [
    avatar({ width: 118, x: LEFT + 76, y: 3, click: call('meet') }),
    text('', { name: 'name', kind: 'heading', size: 38, align: 'left', x: LEFT + 156, y: 26, width: 330, height: 50 }),
    text('', { name: 'lv', kind: 'heading', size: 30, color: COLOR.blue, align: 'left', x: LEFT + 156, y: -28 }),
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
});

/** Its dot says how many wait. */
const calls = (button: NodeData) =>
  part(button, {
    children: [
      redDot(button, {
        name: 'red',
        active: false,
        children: [text('', { name: 'num', kind: 'small', size: 26, width: 46, height: 34 })],
      }),
    ],
  });

export default popup('FriendView', {
  ...PANEL,
  title: 'TID_FRIEND',
  tone: 'blue',
  close: call('close'),
  children: [
    ...editBox('TID_FRIEND_SEARCH', {
      name: 'search',
      ...{ x: -150, y: TOP, width: WIDTH - 300, maxLength: 12 },
      components: { EditBox: { changes: [call('find')] } },
    }),
    closeButton({ name: 'clear', width: 68, height: 68, x: 100, y: TOP, active: false, click: call('clearSearch') }),
    calls(
      button('TID_FRIEND_NEW_VIEW_TILE', {
        name: 'news',
        ...{ size: 'medium', tone: 'green', width: 276, x: WIDTH / 2 - 138, y: TOP, click: call('openNews') },
      }),
    ),
    text('', { name: 'friNum', kind: 'hint', align: 'left', x: 12 - WIDTH / 2, y: TOP - 84 }),
    list({ name: 'list', ...LIST, gap: 12, components: { ListView: {} } }),
    friend,
    emptyHint('TID_HAVE_NO_FRIEND', {
      active: false,
      children: [button('TID_FRIEND_NEW_VIEW_TILE', { y: -190, width: 400, click: call('openNews') })],
    }),
    picture('063', { name: 'vit', width: 60, height: 60, x: 40 - WIDTH / 2, y: BOTTOM }),
    text('', { name: 'fetchNum', size: 32, align: 'left', x: 80 - WIDTH / 2, y: BOTTOM, width: 450, height: 44 }),
    calls(
      button('TID_FRIEND_GET_ALL', {
        name: 'get',
        ...{ size: 'medium', width: 320, x: WIDTH / 2 - 160, y: BOTTOM, click: call('exchangeAll') },
      }),
    ),
  ],
});
