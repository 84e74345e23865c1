import { avatar, button, call, card, emptyHint, INSIDE, list, type NodeData, popup, text } from '../../resources/kit';

const ROW = { width: INSIDE.small, height: 132 };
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
  size: 'small',
  title: 'TID_GIVE_TO',
  about: 'people',
  close: call('close'),
  parts: [
    list({
      name: 'tablelist',
      ...{ width: ROW.width, height: 0, grows: true, gap: 12, components: { ListView: {} } },
    }),
    emptyHint('TID_HAVE_NO_FRIEND', { name: 'noFriendTitle', active: false }),
  ],
  children: [friend],
});
