import { avatar, button, call, card, emptyHint, list, type NodeData, part, popup, text } from '../../resources/kit';

const WIDTH = 780;
const ROW = { width: WIDTH - 20, height: 132 };
const LEFT = -ROW.width / 2;

const friend: NodeData = card({
  name: 'row',
  ...{ ...ROW, active: false },
  components: { GiveRow: {} },
  children: [
    avatar({ width: 104, x: LEFT + 72, y: 3 }),
    text('', { name: 'name', kind: 'heading', size: 36, align: 'left', x: LEFT + 142, y: 2, width: 360, height: 48 }),
    button('TID_GIVE', { name: 'btn', size: 'small', width: 180, x: -LEFT - 112, click: call('give') }),
  ],
});

export default popup('GiveView', {
  ...{ width: 880, height: 1120 },
  title: 'TID_GIVE_TO',
  about: 'people',
  close: call('close'),
  children: [
    part(list({ name: 'tablelist', width: WIDTH, height: 920, y: -36, gap: 12 }), { components: { ListView: {} } }),
    friend,
    emptyHint('TID_HAVE_NO_FRIEND', {
      name: 'noFriendTitle',
      active: false,
      children: [button('TID_FRIEND_NEW_VIEW_TILE', { y: -190, width: 400, click: call('meet') })],
    }),
  ],
});
