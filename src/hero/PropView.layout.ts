/*
 * Builds the node tree of the attribute screen: the figure beside a card of derived stats, five
 * rows in which points are given, a description, and one button at the bottom. Each row has a
 * minus, a plus and a box to type in, and their calls carry the number of the attribute, so one
 * handler serves the five rows. Names with `_0` at the end hold what pending points would add,
 * next to the present value under the plain name.
 */
import {
  buttonWords,
  type Call,
  COLOR,
  call,
  card,
  editBox,
  halo,
  iconButton,
  type Meaning,
  type NodeData,
  part,
  picture,
  sliced,
  text,
  ui,
} from '../../resources/kit';
import { heroScreen, points, resetButton, stand, statName, TOP, WIDTH } from './hero.parts';
import { powers } from './PowersVector';

/**
 * The height of a row without the gap of 8 that `row` adds.
 */
const ROW = 108;

/** The derived stats, and what the points would add. */
const stats = powers.flatMap((_, index): NodeData[] => {
  // Eight lines, 46 apart, run from TOP - 48 to TOP - 370. The card behind them reaches from TOP -
  // 14 to TOP - 406, so a ninth line would still fit but a tenth would not.
  const y = TOP - 48 - index * 46;
  const x = 130;
  // For the third stat the names are `v3` for the value, `3_0` for the arrow and `v3_0` for the
  // gain. The value ends at x + 150 and the gain starts at x + 200, which leaves room for the
  // arrow between them.
  return [
    ...statName(index, { x: -90, y, size: 30 }),
    text('0', { name: `v${index + 1}`, kind: 'heading', size: 32, align: 'right', x: x + 150, y }),
    picture(ui('up'), { name: `${index + 1}_0`, width: 36, height: 36, x: x + 180, y }),
    text('', { name: `v${index + 1}_0`, kind: 'heading', size: 32, color: COLOR.good, align: 'left', x: x + 200, y }),
  ];
});

const row = (attribute: number): NodeData[] => {
  // Attributes count from 1: the first row is at 124, the second at 8 and the fifth at -340. Its
  // lower edge is then at -394, just above the description card, which begins at -410.
  const y = 124 - (attribute - 1) * (ROW + 8);
  // `editBox` gives two nodes, the field and the box. They are kept apart because the box still
  // needs its own handler for the end of typing.
  const [field, box] = editBox('', { name: 'editbox', width: 176, height: 84, maxLength: 6 });
  // Makes the plus or minus of this row. The sign picks the picture and `means` the button's
  // colour frame; `refusals` is empty unless it is given, as it is for plus with `lack`.
  const press = (name: 'add' | 'sub', sign: string, means: Meaning, x: number, refusals: Call[] = []) =>
    iconButton(`texture/ui#${sign}`, {
      name: `${name}${attribute}`,
      ...{ width: 96, height: 92, x, y },
      components: { Sprite: { frame: ui(`button-${means}`) }, Button: { grays: true, refusals } },
      click: call(name, attribute),
    });
  // The card selects the row when pressed. The number, the buttons and the box are its siblings at
  // the same `y`, not its children. `num1_0` lies over the box at x = 200: the box is emptied
  // after typing, and the pending amount is shown there instead.
  return [
    card({
      name: `touch${attribute}`,
      ...{ width: WIDTH, height: ROW, y },
      components: { Button: { feedback: 'none', clicks: [call('select', attribute)] } },
      children: [
        picture(`property_${attribute}`, { width: 84, height: 84, x: 64 - WIDTH / 2 }),
        text(`TID_PROP_${attribute}`, { kind: 'heading', align: 'left', x: 122 - WIDTH / 2 }),
      ],
    }),
    text('0', { name: `num${attribute}`, kind: 'heading', size: 46, x: -130, y }),
    press('sub', 'less', 'beside', 46),
    {
      name: `Image_${attribute}`,
      ...{ x: 200, y },
      children: [field!, part(box!, { components: { EditBox: { ends: [call('typed', attribute)] } } })],
    },
    text('', { name: `num${attribute}_0`, kind: 'heading', color: COLOR.good, x: 200, y, width: 160, height: 54 }),
    halo({ name: `glow${attribute}`, width: 168, height: 150, x: 354, y }),
    press('add', 'more', 'buy', 354, [call('lack')]),
  ];
};

/**
 * One `light` serves the five rows. It is 12 larger than a row in both directions, so it stands
 * out by 6 on each side, and it has no `y` here because its place depends on the selected row.
 */
const attributes: NodeData = {
  name: 'listback',
  children: [...[1, 2, 3, 4, 5].flatMap(row), sliced('chosen', { name: 'light', width: WIDTH + 12, height: ROW + 12 })],
};

/** Covers the button's other look while there are points to be given. */
const give = sliced('button-next', {
  name: 'give',
  ...{ width: 480, height: 128, active: false },
  children: [buttonWords('TID_SURE', 'next', { size: 50 })],
});

/**
 * The single `reset` button has two uses: its call is `press`, and `give` covers it while points
 * are pending. In `desc`, a text has the same name as its parent, so the path to it is
 * `desc.desc`.
 */
export default heroScreen('PropView', 'TID_ATTRIBUTE', [
  ...stand({ height: 420, x: -280, scale: 1.1 }),
  card({ width: 550, height: 392, x: WIDTH / 2 - 14 - 275, y: TOP - 210 }),
  ...points('TID_CAN_COST_PROPS_POINT', 'TID_PROP_TIPS', 84),
  iconButton('texture/ui#info', { name: 'btnRule', width: 80, x: WIDTH / 2 - 52, y: 228, click: call('help') }),
  attributes,
  {
    name: 'desc',
    children: [
      ...stats,
      card({ look: 'inset', width: WIDTH, height: 128, y: -474 }),
      picture('texture/p1', { name: 'icon', width: 88, height: 88, x: 68 - WIDTH / 2, y: -474 }),
      text('', { name: 'name', kind: 'heading', size: 38, align: 'left', x: 130 - WIDTH / 2, y: -448 }),
      text('', { name: 'desc', size: 30, align: 'left', x: 230 - WIDTH / 2, y: -448, width: WIDTH - 250, height: 44 }),
      text('TID_PROP_TIPS1', { kind: 'hint', align: 'left', x: 130 - WIDTH / 2, y: -500 }),
      // The words have room for a picture of the field.
      sliced('field', { width: 84, height: 80, scale: 0.38, x: 205 - WIDTH / 2, y: -500 }),
    ],
  },
  part(resetButton('TID_RESET_PROPS', call('press')), { children: [give] }),
]);
