import { call, card, emptyHint, goButton, list, type NodeData, popup, text } from '../../resources/kit';

const ROW = { width: 780, height: 150 };

/** A place where something waits. */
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
  width: 900,
  height: 1200,
  title: 'TID_MSG_NOTIFY',
  about: 'world',
  close: call('close'),
  children: [
    list({ name: 'list', width: 812, height: 1080, y: -20, gap: 14, padding: 12, components: { ListView: {} } }),
    notice,
    emptyHint('TID_NO_NOTICES'),
  ],
});
