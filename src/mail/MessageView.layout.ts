import { button, call, emptyHint, list, type NodeData, popup, rewardSlot, sliced, text } from '../../resources/kit';
import { ICONS, TEXT, WIDTH } from './mailSize';

const LEFT = -WIDTH / 2;
const RIGHT = WIDTH / 2;

const act = (words: string, name: string, label: string, click: string, means: 'next' | 'beside' = 'next') =>
  button(words, { name, label, size: 'small', means, width: 180, height: 92, x: RIGHT - 112, click: call(click) });

/** A mail is as tall as its words and its presents, so all its parts hang on the upper edge. */
const row: NodeData = sliced('card', {
  name: 'row',
  ...{ width: WIDTH, height: 160, anchor: [0.5, 1], active: false },
  components: { MailCell: {} },
  children: [
    sliced('tile', { width: 112, height: 112, x: LEFT + 76, y: -78 }),
    { name: 'head', width: 82, height: 82, x: LEFT + 76, y: -76, components: { Sprite: {} } },
    text('', { name: 'text', size: 34, align: 'left', anchor: [0, 1], x: LEFT + 152, y: -TEXT.y, width: TEXT.width }),
    text('', { name: 'time', kind: 'hint', size: 30, align: 'left', x: LEFT + 152 }),
    act('TID_GET', 'btn', 'wantedText', 'press'),
    act('TID_REVENGE', 'revenge', 'revengeText', 'revenge', 'beside'),
    text('', { name: 'complete', kind: 'heading', size: 30, x: RIGHT - 112, width: 190, height: 44 }),
    {
      name: 'icons',
      ...{
        width: ICONS.inLine * (ICONS.width + ICONS.gap) - ICONS.gap,
        height: ICONS.height,
        anchor: [0, 1],
        x: LEFT + 152,
      },
      components: { Layout: { direction: 'grid', spacingX: ICONS.gap, spacingY: ICONS.gap, fits: true } },
      children: [rewardSlot({ name: 'icon1', width: ICONS.width })],
    },
  ],
});

export default popup('MessageView', {
  title: 'TID_MESSAGE_VIEW_TILE',
  about: 'people',
  close: call('onQuitClick'),
  parts: [
    list({
      name: 'tablelist',
      ...{ width: WIDTH, height: 0, grows: true, gap: 14, components: { ListView: {} } },
    }),
    emptyHint('TID_MESSAGE_EMPTY', { active: false }),
    button('TID_GET_ALL', {
      name: 'all',
      ...{ size: 'medium', width: 420, click: call('onDrawAllClick') },
      components: { Button: { refusals: [call('onDrawAllClick')] } },
    }),
  ],
  children: [row],
});
