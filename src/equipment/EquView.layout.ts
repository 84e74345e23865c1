/*
 * Builds the smith's popup: the yard with hero and anvil on top, a card about the chosen slot at
 * its right, and six rows below, one for each slot. The rows are generated from the slot numbers 1
 * to 6, which also go along with the clicks as arguments. Texts that depend on the player are left
 * empty or as samples, and the view finds the nodes by their names, so a renamed node needs the
 * same change in the view.
 */
import {
  button,
  COLOR,
  call,
  card,
  column,
  halo,
  type NodeData,
  picture,
  popup,
  resourcePill,
  sliced,
  text,
  ui,
} from '../../resources/kit';
import { itemCell } from './cell.parts';
import { HEIGHT, TOP, WIDTH, yard } from './smithy.parts';

/**
 * The y is that of the centre: half of 440 below TOP, so the yard's upper edge lies exactly at
 * TOP.
 */
const YARD = { width: WIDTH, height: 440, y: TOP - 220 };
const HERO = { width: 240, height: 290 };

const ROW = { width: WIDTH, height: 148 };
const LEFT = -WIDTH / 2;
const RIGHT = WIDTH / 2;
/**
 * The centre lies 116 from the right edge and half the button is 95, which leaves a margin of 21.
 */
const BUTTON = { width: 190, x: RIGHT - 116 };

/**
 * The dark star is drawn first and stays; the lit one lies over it and is switched on and off by
 * its name, star1 to star5 for index 0 to 4.
 */
const star = (index: number): NodeData => {
  const place = { width: 38, height: 38 };
  // Stars of 38 at steps of 36 overlap by 2. The last one, index 4, is at LEFT + 172 + 144 = LEFT
  // + 316.
  const x = LEFT + 172 + index * 36;
  return {
    x,
    y: -32,
    children: [picture(ui('star-off'), place), picture(ui('star'), { name: `star${index + 1}`, ...place })],
  };
};

/** One slot: the worn item, the slot's level, and the button that raises it. */
const row = (slot: number): NodeData =>
  card({
    name: `touch_${slot}`,
    ...ROW,
    components: { Button: { feedback: 'none', clicks: [call('select', slot)] } },
    children: [
      sliced('chosen', { name: 'light', ...ROW, active: false }),
      {
        name: 'scale',
        children: [
          itemCell({ name: 'worn', width: 116, x: LEFT + 78 }),
          text(`TID_EQU_PART_${slot}`, { kind: 'heading', size: 36, align: 'left', x: LEFT + 154, y: 26 }),
          text('lv.1', {
            name: 'lv',
            ...{ kind: 'heading', size: 34, color: COLOR.blue, align: 'left' },
            ...{ x: LEFT + 316, y: 26 },
          }),
          ...[0, 1, 2, 3, 4].map(star),
          {
            name: 'cost',
            x: 80,
            components: { Button: { feedback: 'scale', clicks: [call('explain')] } },
            ...{ width: 200, height: 90 },
            children: [
              picture('item3703', { name: 'item', width: 70, height: 70, x: -60 }),
              text('', { name: 'num', kind: 'heading', size: 38, align: 'left', x: -18 }),
            ],
          },
          halo({ x: BUTTON.x, width: 280, height: 170 }),
          button('TID_UPGRADE_2', {
            name: 'add',
            ...{ label: 'words', means: 'buy', size: 'medium' },
            ...{ ...BUTTON, click: call('raise', slot) },
          }),
        ],
      },
    ],
  });

const DESC = { width: 392, height: 384 };
/**
 * A margin of 28 on both sides leaves 392 - 56 = 336. Positions in the card count from its middle,
 * so its left edge is -INSIDE / 2 = -168.
 */
const INSIDE = DESC.width - 56;
/**
 * A caption with two texts on one line beneath it: the name of the stat at the left and its amount
 * at the right. The names are given from outside because the card holds this block twice, for the
 * present level and for the next.
 */
const value = (words: string, names: readonly [string, string], y: number, color: number): NodeData[] => [
  text(words, { kind: 'hint', align: 'left', x: -INSIDE / 2, y: y + 36 }),
  text('', { name: names[0], kind: 'heading', size: 36, align: 'left', x: -INSIDE / 2, y: y - 8 }),
  text('', { name: names[1], kind: 'heading', size: 46, color, align: 'right', x: INSIDE / 2, y: y - 8 }),
];

/**
 * The list needs 6 * 148 for the rows and 5 * 12 for the gaps, 948 in all. Its centre is therefore
 * 474 below its upper edge, which lies 24 under the yard. The nodes next and max take the same
 * room in the card, so the view shows one of them at a time.
 */
export default popup('EquView', {
  ...{ height: HEIGHT, y: -20 },
  title: 'TID_EQU_VIEW_TILE',
  about: 'hero',
  close: call('close'),
  children: [
    ...yard(YARD, { hero: -330, anvil: -100 }),
    {
      name: 'touch',
      ...{ ...HERO, x: -330, y: YARD.y - 120, anchor: [0.5, 0] },
      components: { Button: { feedback: 'none', sound: '', clicks: [call('attack')] } },
    },
    resourcePill('item3703', { name: 'stones', width: 230, x: -320, y: TOP - 60 }),
    card({
      name: 'desc',
      ...{ ...DESC, x: RIGHT - DESC.width / 2 - 24, y: YARD.y },
      children: [
        itemCell({ name: 'icon', width: 96, x: 48 - INSIDE / 2, y: DESC.height / 2 - 66 }),
        text('', {
          name: 'name',
          ...{ kind: 'heading', align: 'left' },
          ...{ x: 114 - INSIDE / 2, y: DESC.height / 2 - 66, width: INSIDE - 114, height: 56 },
        }),
        ...value('TID_CUR', ['prop_1', 'value_1'], 12, COLOR.ink),
        {
          name: 'next',
          children: [
            picture(ui('line'), { width: INSIDE, height: 6, y: -40 }),
            ...value('TID_NEXT_2', ['prop_2', 'value_2'], -112, COLOR.good),
            picture(ui('up'), { name: 'arrow', width: 46, height: 46, x: INSIDE / 2 - 150, y: -120 }),
          ],
        },
        text('TID_HAD_MAX_LV', { name: 'max', kind: 'heading', color: COLOR.good, y: -110 }),
      ],
    }),
    {
      name: 'listback',
      children: column([1, 2, 3, 4, 5, 6].map(row), { y: TOP - YARD.height - 24 - (ROW.height * 6 + 60) / 2, gap: 12 }),
    },
  ],
});
