/*
 * Builds the popup in which spare pieces are melted into a worn one: the yard with the anvil and
 * the piece above it, three places for materials on each side, a card with the experience, the
 * actions and the bag below. The upper part has fixed heights that are computed one from another
 * down to ACTIONS, and the table of the bag takes the room that is left. Clicks on the places
 * carry their number, while those on the bag carry none and are told apart by the cell.
 */
import {
  button,
  COLOR,
  call,
  card,
  column,
  emptyHint,
  hung,
  iconButton,
  type NodeData,
  part,
  picture,
  popup,
  progressBar,
  richText,
  SIZE,
  sliced,
  table,
  text,
  track,
  ui,
} from '../../resources/kit';
import { bagRow, itemCell } from './cell.parts';
import { HEIGHT, roomDownTo, TOP, WIDTH, yard } from './smithy.parts';

const YARD = { width: WIDTH, height: 440, y: TOP - 220 };

const MATERIAL = 112;
/**
 * A column of places, three high here: 3 * 112 and two gaps of 10 make 356, which fits into the
 * yard's 440. The numbers run from 1 to 6 over both columns, and the handler subtracts 1.
 */
const materials = (numbers: readonly number[], x: number) =>
  column(
    numbers.map((number) =>
      itemCell({ name: `material${number}`, width: MATERIAL, click: call('onMeterialClick', number) }),
    ),
    { x, y: YARD.y - 20, gap: 10 },
  );

/**
 * The centre of the card: 16 below the yard and then 98, half its own height. Whoever changes the
 * height must change the 98 too.
 */
const SAID = { width: WIDTH, height: 196, y: TOP - YARD.height - 16 - 98 };
const LEFT = -WIDTH / 2 + 32;
/**
 * The centre is half the width from LEFT, so the bar begins there in line with the name. The green
 * part keeps 6 free on each side: it is at most 488 long and starts at 6 - 250 = -244, with its
 * anchor on the left so that it grows to the right.
 */
const BAR = { width: 500, height: 46, x: LEFT + 250, y: -44 };

/**
 * Fades out by 1.2 seconds and back in by 2.4. It ends as it begins, at 255, so the loop has no
 * jump.
 */
const blink = {
  seconds: 2.4,
  loop: true,
  tracks: [track('opacity', [0, 255], [1.2, 0], [2.4, 255])],
};

/** The bar of the piece's experience, in front of the one with the experience of the materials. */
const bars: NodeData[] = [
  progressBar({ name: 'preview', tone: 'gold', ...BAR }),
  {
    name: 'exp',
    ...BAR,
    components: { ProgressBar: { progress: 0.5, length: BAR.width - 12, bar: { $node: './bar' } } },
    children: [
      sliced('bar-green', {
        name: 'bar',
        ...{ width: BAR.width / 2, height: BAR.height - 12, x: 6 - BAR.width / 2, anchor: [0, 0.5] },
      }),
    ],
  },
  text('', { name: 'expValue', kind: 'small', x: BAR.x, y: BAR.y }),
  text('', { name: 'preExpValue', kind: 'heading', size: 30, color: COLOR.good, align: 'right', x: BAR.x + 244, y: 4 }),
];

const description = card({
  name: 'description',
  look: 'inset',
  ...SAID,
  children: [
    text('', { name: 'itemName', kind: 'heading', align: 'left', x: LEFT, y: 52, width: 400, height: 56 }),
    part(picture(ui('up'), { name: 'levelUp', width: 52, height: 52, x: LEFT + 470, y: 52 }), {
      components: { Animation: { first: 'blink', clips: { blink } } },
    }),
    ...bars,
    part(richText('', { name: 'properties', width: 340, x: LEFT + 530 }), {
      components: { RichText: { fontSize: 30, lineHeight: 44 } },
    }),
  ],
});

/**
 * The centre of the row of buttons: from the card's lower edge a gap of 16, then 54 down to the
 * middle.
 */
const ACTIONS = SAID.y - SAID.height / 2 - 16 - 54;

/**
 * The room above the table ends 54 + 16 below ACTIONS, the same measures as above the buttons.
 * Three slots is the table's starting height. The hint for an empty bag is off at first and is
 * switched by the view.
 */
export default popup('EquipmentRefiningView', {
  title: 'TID_REFINING',
  about: 'hero',
  close: call('close'),
  parts: [
    roomDownTo(ACTIONS - 54 - 16),
    table({ name: 'scrollview', view: 'view', width: WIDTH + 24, height: 3 * SIZE.slot, grows: true }),
  ],
  children: [
    ...hung(HEIGHT, [
      ...yard(YARD, { anvil: 0 }, itemCell({ name: 'equ', width: 150, y: 150 })),
      text('TID_REFINING_3', { kind: 'small', size: 32, align: 'left', x: 44 - WIDTH / 2, y: TOP - 40 }),
      ...materials([1, 2, 3], -WIDTH / 2 + 100),
      ...materials([4, 5, 6], WIDTH / 2 - 100),
      description,
      iconButton('texture/ui#info', {
        name: 'help',
        ...{ width: 96, x: 52 - WIDTH / 2, y: ACTIONS, click: call('onHelpClick') },
      }),
      button('TID_REFINING_2', {
        name: 'soha',
        ...{ means: 'beside', size: 'medium', width: 350, x: -130, y: ACTIONS },
        click: call('onSohaClick'),
      }),
      button('TID_REFINING_1', {
        name: 'start',
        ...{ size: 'medium', width: 370, x: WIDTH / 2 - 185, y: ACTIONS },
        click: call('onStartClick'),
      }),
    ]),
    bagRow(WIDTH + 24, call('onItemClick')),
    part(emptyHint('TID_REFINING_13', { active: false }), { components: { Align: { bottom: 120 } } }),
  ],
});
