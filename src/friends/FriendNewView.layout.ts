import {
  avatar,
  button,
  COLOR,
  call,
  card,
  editBox,
  emptyHint,
  list,
  type NodeData,
  popup,
  row,
  text,
} from '../../resources/kit';

const PANEL = { width: 980, height: 1560, y: -10 };
const WIDTH = 900;
const TOP = PANEL.height / 2 - 130;
const BOTTOM = 104 - PANEL.height / 2;
const LIST = { width: WIDTH, height: TOP - BOTTOM - 270, y: (TOP + BOTTOM) / 2 - 54 };

const ROW = { width: WIDTH - 24, height: 138 };
const LEFT = -ROW.width / 2;
const RIGHT = ROW.width / 2;

const stranger: NodeData = {
  name: 'row',
  ...{ ...ROW, anchor: [0.5, 1], active: false },
  components: { StrangerRow: {} },
  children: [
    text('', { name: 'line', kind: 'heading', size: 34, align: 'left', x: LEFT + 8, y: -32 }),
    card({
      name: 'card',
      ...ROW,
      children: [
        avatar({ width: 106, x: LEFT + 70, y: 3 }),
        text('', {
          name: 'name',
          kind: 'heading',
          size: 36,
          align: 'left',
          x: LEFT + 142,
          y: 26,
          width: 290,
          height: 48,
        }),
        text('', { name: 'lv', kind: 'heading', size: 30, color: COLOR.blue, align: 'left', x: LEFT + 142, y: -26 }),
        button('TID_FRIEND_IGNORE', {
          name: 'ignore',
          ...{ size: 'small', tone: 'plain', width: 170, x: RIGHT - 302, click: call('ignore') },
        }),
        button('TID_FRIEND_ACCEPT', {
          name: 'accept',
          ...{ size: 'small', width: 190, x: RIGHT - 110, click: call('accept') },
        }),
        button('TID_ADD', {
          name: 'add',
          ...{ size: 'small', tone: 'green', width: 190, x: RIGHT - 110, click: call('add') },
        }),
      ],
    }),
  ],
};

export default popup('FriendNewView', {
  ...PANEL,
  title: 'TID_FRIEND_NEW_VIEW_TILE',
  tone: 'blue',
  close: call('close'),
  children: [
    text('', { name: 'myuid', kind: 'heading', size: 36, align: 'left', x: 12 - WIDTH / 2, y: TOP }),
    button('TID_COPY', {
      name: 'copy',
      ...{ size: 'small', tone: 'plain', width: 170, x: WIDTH / 2 - 85, y: TOP, click: call('copy') },
    }),
    ...editBox('TID_FRIEND_SEARCH_UID', { name: 'code', x: -130, y: TOP - 116, width: WIDTH - 260, maxLength: 12 }),
    button('TID_ADD_FRIEND', {
      name: 'sure',
      ...{ size: 'medium', width: 240, x: WIDTH / 2 - 120, y: TOP - 116, click: call('addByCode') },
    }),
    list({ name: 'list', ...LIST, gap: 12, components: { ListView: {} } }),
    stranger,
    emptyHint('TID_FRIEND_NOBODY', { active: false }),
    ...row(
      [
        button('TID_FRIEND_IGNORE_ALL', {
          name: 'get',
          size: 'medium',
          tone: 'plain',
          width: 340,
          click: call('ignoreAll'),
        }),
        button('TID_FRIEND_REFESH', {
          name: 'change',
          size: 'medium',
          tone: 'blue',
          width: 340,
          click: call('change'),
        }),
      ],
      { y: BOTTOM, gap: 60 },
    ),
  ],
});
