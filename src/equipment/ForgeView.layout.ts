/*
 * Lays out the smith's popup: a yard with two materials beside the anvil, a panel of possible
 * results, the forge button, two tabs and a growing list of recipes. Clicks name methods of the
 * `ForgeView` screen, which also fills the empty texts and cells while the popup is open. Node
 * names and tags therefore have to agree with the fields and handlers of that class.
 */
import {
  button,
  type Call,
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
import { itemCell } from './cell.parts';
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

/**
 * Shared by the results and a row of recipes. `ForgeView.ts` keeps its own count of 5 to turn a
 * row and column into a recipe, so the two must change together.
 */
const COLUMNS = [1, 2, 3, 4, 5];
const NAME = 40;

/** A thing with its name below it, in a column of that width. */
const named = (name: string, size: number, width: number, click: Call, gap = 0): NodeData => ({
  name,
  width,
  height: size,
  children: [
    itemCell({ name: 'cell', width: size, click }),
    text('', { name: 'words', kind: 'hint', y: -(size + NAME) / 2 - gap, width: width - 14, height: NAME }),
  ],
});

const WORK = { width: WIDTH, height: 246 };
const results = row(
  COLUMNS.map((index) => named(`result${index}`, 118, 180, call('explain'))),
  { y: -10, gap: 0 },
);

/** The room for the frame around the chosen recipe. */
const FRAME = 12;
const LIST = WIDTH + 2 * FRAME;
const RECIPE = 144;
/**
 * The pattern for table rows: it stays inactive itself, and `fillRow` switches each copy on. The
 * height is 144 + 40 + 24 = 208, from -104 to 104. Cells are centred at 20 and end at 92, which
 * leaves 12 above for the frame; names are centred at 20 - 92 - 12 = -84 and end at the lower
 * edge.
 */
const recipes: NodeData = {
  name: 'list',
  ...{ width: LIST, height: RECIPE + NAME + 2 * FRAME, active: false },
  components: { RecipeRow: {} },
  children: row(
    COLUMNS.map((column) => named(`item${column}`, RECIPE, LIST / COLUMNS.length, call('onItemClick'), FRAME)),
    { y: NAME / 2, gap: 0 },
  ),
};
/**
 * The tags 1 and 2 given to the tabs are the recipe kinds that `onToggleClick` reads. The first
 * tab starts checked because the screen starts with kind 1.
 */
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
        text('TRAVEL_FORG_PRE', { kind: 'hint', align: 'left', x: 32 - WIDTH / 2, y: 84 }),
        text('', { name: 'words', kind: 'heading', size: 38, y: 84 }),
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
    table({ name: 'listView', view: 'view', width: LIST, height: 0, grows: true }),
    emptyHint('TID_FORGGE_TIPS_1', { name: 'lab', active: false }),
  ],
  children: [recipes],
});
