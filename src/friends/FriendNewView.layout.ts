import { button, call, editBox, emptyHint, line, list, type NodeData, popup, text } from '../../resources/kit';
import { personCard, RIGHT, WIDTH } from './person.parts';

const HEIGHT = 138;

const stranger: NodeData = {
  name: 'row',
  ...{ width: WIDTH, height: HEIGHT, anchor: [0.5, 1], active: false },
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
  title: 'TID_FRIEND_NEW_VIEW_TILE',
  about: 'people',
  close: call('close'),
  keeps: 'top',
  gap: 16,
  parts: [
    {
      height: 92,
      children: [
        text('', { name: 'myuid', kind: 'heading', size: 36, align: 'left', x: 12 - RIGHT }),
        button('TID_COPY', {
          name: 'copy',
          ...{ size: 'small', means: 'beside', width: 170, x: RIGHT - 85, click: call('copy') },
        }),
      ],
    },
    {
      name: 'byCode',
      height: 108,
      children: [
        ...editBox('TID_FRIEND_SEARCH_UID', { name: 'code', x: -130, width: WIDTH - 260, maxLength: 12 }),
        button('TID_ADD_FRIEND', {
          name: 'sure',
          ...{ size: 'medium', means: 'beside', width: 240, x: RIGHT - 120, click: call('addByCode') },
        }),
      ],
    },
    list({ name: 'list', width: WIDTH, height: 0, grows: true, gap: 12, components: { ListView: {} } }),
    emptyHint('TID_FRIEND_NOBODY', { active: false }),
    line(
      [
        button('TID_FRIEND_IGNORE_ALL', {
          name: 'get',
          ...{ size: 'medium', means: 'no', width: 340, click: call('ignoreAll') },
        }),
        button('TID_FRIEND_REFESH', {
          name: 'change',
          ...{ size: 'medium', means: 'beside', width: 340, click: call('change') },
        }),
      ],
      { name: 'below', gap: 60 },
    ),
  ],
  children: [stranger],
});
