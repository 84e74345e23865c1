import { call, card, emptyHint, goButton, INSIDE, list, type NodeData, popup, text } from '../../resources/kit';

const ROW = { width: INSIDE.small, height: 150 };

/** The row of a place where something waits for the player. */
const notice: NodeData = card({
  name: 'templete',
  ...{ ...ROW, active: false },
  components: { NotifyRow: {} },
  children: [
    { name: 'icon', width: 112, height: 112, x: 80 - ROW.width / 2, components: { Sprite: {} } },
    text('', {
      name: 'desc',
      kind: 'heading',
      size: 40,
      align: 'left',
      x: 164 - ROW.width / 2,
      width: 380,
      height: 56,
    }),
    ...goButton(ROW.width / 2 - 118, call('go')),
  ],
});

export default popup('NotifyView', {
  size: 'small',
  title: 'TID_MSG_NOTIFY',
  about: 'world',
  close: call('close'),
  parts: [
    list({
      name: 'list',
      ...{ width: ROW.width, height: 0, grows: true, gap: 14, components: { ListView: {} } },
    }),
    emptyHint('TID_NO_NOTICES'),
  ],
  children: [notice],
});
