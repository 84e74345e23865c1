import { button, call, editBox, emptyHint, list, type NodeData, popup, row, text } from '../../resources/kit';
import { BOTTOM, PANEL, personCard, RIGHT, ROW, WIDTH } from './person.parts';

const TOP = PANEL.height / 2 - 130;
const LIST = { width: WIDTH, height: TOP - BOTTOM - 270, y: (TOP + BOTTOM) / 2 - 54 };
const HEIGHT = 138;

const stranger: NodeData = {
  name: 'row',
  ...{ width: ROW, height: HEIGHT, anchor: [0.5, 1], active: false },
  components: { StrangerRow: {} },
  children: [
    text('', { name: 'line', kind: 'heading', size: 34, align: 'left', x: 8 - RIGHT, y: -32 }),
    personCard({ name: 'card', height: HEIGHT }, [
      button('TID_FRIEND_IGNORE', {
        name: 'ignore',
        ...{ size: 'small', means: 'no', width: 170, x: RIGHT - 302, click: call('ignore') },
      }),
      button('TID_FRIEND_ACCEPT', {
        name: 'accept',
        ...{ size: 'small', width: 190, x: RIGHT - 110, click: call('accept') },
      }),
      button('TID_ADD', {
        name: 'add',
        ...{ size: 'small', width: 190, x: RIGHT - 110, click: call('add') },
      }),
    ]),
  ],
};

export default popup('FriendNewView', {
  ...PANEL,
  title: 'TID_FRIEND_NEW_VIEW_TILE',
  about: 'people',
  close: call('close'),
  children: [
    text('', { name: 'myuid', kind: 'heading', size: 36, align: 'left', x: 12 - WIDTH / 2, y: TOP }),
    button('TID_COPY', {
      name: 'copy',
      ...{ size: 'small', means: 'beside', width: 170, x: WIDTH / 2 - 85, y: TOP, click: call('copy') },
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
          means: 'no',
          width: 340,
          click: call('ignoreAll'),
        }),
        button('TID_FRIEND_REFESH', {
          name: 'change',
          size: 'medium',
          means: 'beside',
          width: 340,
          click: call('change'),
        }),
      ],
      { y: BOTTOM, gap: 60 },
    ),
  ],
});
