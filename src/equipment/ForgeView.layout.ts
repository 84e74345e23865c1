import {
  button,
  call,
  card,
  emptyHint,
  iconButton,
  type NodeData,
  picture,
  popup,
  row,
  tab,
  table,
  text,
  ui,
} from '../../resources/kit';
import { bagRow, itemCell } from './cell.parts';
import { WIDTH, yard } from './smithy.parts';

const YARD = { width: WIDTH, height: 420 };

/** A material: how much there is, and how much is needed. */
const input = (index: number, x: number): NodeData => ({
  name: `item_${index}`,
  x,
  children: [
    itemCell({ name: 'cell', width: 160, click: call('explain') }),
    text('', { name: 'amount', kind: 'small', size: 34, y: -108 }),
    text('', { name: 'words', kind: 'small', size: 30, y: 108, width: 250, height: 42 }),
  ],
});

/** The result on the anvil, a question mark until it has been made. */
const unknown = itemCell({
  name: 'made',
  ...{ width: 140, y: 146 },
  children: [picture(ui('info'), { name: 'unKnowImg', width: 84, height: 84 })],
});

const WORK = { width: WIDTH, height: 214 };
const results = row(
  [1, 2, 3, 4, 5].map((index) => itemCell({ name: `result${index}`, width: 118, click: call('explain') })),
  { y: -28, gap: 24 },
);
const TAB = { width: 300, height: 84 };

export default popup('ForgeView', {
  title: 'TID_FORGGE',
  about: 'hero',
  close: call('close'),
  keeps: 'top',
  gap: 14,
  parts: [
    {
      name: 'yard',
      ...YARD,
      children: [
        ...yard({ ...YARD, y: 0 }, { anvil: 0 }, unknown),
        input(1, -310),
        input(2, 310),
        iconButton('texture/ui#info', {
          name: 'btnRule',
          ...{ width: 84, x: WIDTH / 2 - 66, y: -146, click: call('help') },
        }),
      ],
    },
    card({
      name: 'work',
      look: 'inset',
      ...WORK,
      children: [
        text('TRAVEL_FORG_PRE', { kind: 'hint', align: 'left', x: 32 - WIDTH / 2, y: 68 }),
        text('', { name: 'words', kind: 'heading', size: 38, y: 68 }),
        ...results,
      ],
    }),
    button('TID_FORGGE', { name: 'button2', width: 460, click: call('forge') }),
    {
      name: 'tabs',
      height: TAB.height,
      components: { ToggleGroup: {} },
      children: [
        ...['TID_EQUIP', 'TID_ITEM'].map((words, index) =>
          tab(words, {
            name: String(index + 1),
            tag: index + 1,
            ...TAB,
            x: (TAB.width - WIDTH) / 2 + index * (TAB.width + 12),
            checked: !index,
            check: call('onToggleClick'),
          }),
        ),
        text('TID_FORGGE_TIPS', {
          name: 'equLab',
          ...{ kind: 'hint', size: 30, align: 'right', x: WIDTH / 2, width: 290, height: 76, overflow: 'wrap' },
        }),
      ],
    },
    // With room for the frame around the chosen cell.
    table({ name: 'listView', view: 'view', width: WIDTH + 24, height: 0, grows: true }),
    emptyHint('TID_FORGGE_TIPS_1', { name: 'lab', active: false }),
  ],
  children: [bagRow(WIDTH + 24, call('onItemClick'))],
});
