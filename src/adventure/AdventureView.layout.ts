/*
 * Builds the node tree of the adventure page: a header with the stamina, a column of four buttons
 * at the left, and a scrolling list of fields. A single row is laid out once, as the inactive node
 * item with the component AdvenItem, and its content hangs below the node current. Positions
 * inside a row count from its centre, so the constants for the row, its picture and its side
 * column depend on each other. Node names and handler names are plain strings that the page's code
 * and tests look up, so renaming one here breaks them without a type error.
 */
import {
  banner,
  buttonGround,
  buttonWords,
  call,
  card,
  edges,
  halo,
  iconButton,
  itemSlot,
  land,
  list,
  type NodeData,
  part,
  picture,
  redDot,
  resourcePill,
  screen,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';
import { place } from './place.parts';

/** The home screen's bars, and its buttons at the left. */
const HOME = { top: 240, bottom: 226, left: 172 };
/**
 * Also the distance by which the list starts below the home screen's top bar, so the header and
 * the list move together.
 */
const HEADER = 116;
const ROW = { width: 884, height: 296 };
/** In the middle of what the home screen leaves free. */
const X = (HOME.left - 14) / 2;

/**
 * Leaves 12 free above and below the picture, the same as the 12 at its left where the row places
 * it.
 */
const PLACE = { width: 562, height: ROW.height - 24 };
/**
 * With a row of 884 the centre is at 286, so the column runs from 144 to 428: 12 to the right of
 * the picture and 14 short of the row's edge.
 */
const SIDE = { width: 284, x: ROW.width / 2 - 156 };
/**
 * The centre lies at 62 - 148 = -86, which leaves 13 between the button and the row's lower edge.
 */
const BUTTON = { width: SIDE.width - 14, height: 98, x: SIDE.x, y: 62 - ROW.height / 2 };
const CELL = 76;

const cell = (name: string): NodeData =>
  itemSlot({ name, width: CELL, click: call('explain'), names: { number: 'num' } });
/**
 * Starts hidden, since companions and rewards take turns with the conditions in the same column.
 * The own values are spread last, so a caller can move the slots, as the rewards do.
 */
const cells = (name: string, own: NodeData = {}): NodeData => ({
  name,
  x: SIDE.x,
  active: false,
  children: [1, 2, 3].map((index) => cell(`cell_${index}`)),
  ...own,
});

/** The light behind the sign of a high grade. */
const light01 = {
  seconds: 1.8,
  loop: true,
  tracks: [track('scale', [0, 0.9, 'inOut'], [0.9, 1.15, 'inOut'], [1.8, 0.9]), track('rotation', [0, 0], [1.8, 40])],
};

/**
 * Shared by the stars and the task's slot, so that the stars rise from just the area of the sign.
 */
const GRADE = { width: 92, height: 92 };
/** What the task is about, in the colour of its grade. */
const sign: NodeData = {
  name: 'grade',
  ...{ x: 66 - ROW.width / 2, y: ROW.height / 2 - 66 },
  children: [
    picture(ui('rays'), {
      name: 'light',
      width: 170,
      height: 170,
      components: { Animation: { first: 'light01', clips: { light01 } } },
    }),
    {
      name: 'particle',
      ...GRADE,
      components: {
        Particles: {
          frame: ui('star'),
          ...{ rate: 5, life: [0.7, 1.3], size: [12, 26], speed: [10, 50], gravity: -30 },
        },
      },
    },
    itemSlot({ name: 'task', ...GRADE, quality: 1, names: { number: 'lv' } }),
  ],
};

/**
 * Both marks have the same place, x 562 - 442 - 80 = 40, so only one of them may be active at a
 * time. The refresh button uses that corner too.
 */
const marks = (['succ', 'lose'] as const).map((name) =>
  part(
    sliced(name === 'succ' ? 'sign-good' : 'sign-note', {
      name,
      ...{ width: 150, height: 72, x: PLACE.width - ROW.width / 2 - 80, y: ROW.height / 2 - 58, active: false },
      rotation: 8,
      children: [
        text(name === 'succ' ? 'TID_ADVENTURE_SUCCESS' : 'TID_ADVENTURE_FAIL', { kind: 'number', size: 38, y: 2 }),
      ],
    }),
  ),
);

/**
 * The given x lies between icon and words, not at the left edge. Own values come last, which lets
 * the duration have its own colour.
 */
const fact = (name: string, icon: string, x: number, own: NodeData = {}): NodeData => ({
  ...{ x, y: -12 },
  children: [
    picture(icon, { width: 40, height: 40, x: -46 }),
    text('', { name, kind: 'heading', size: 30, align: 'left', x: -22, width: 100, height: 40, ...own }),
  ],
});

/** Who has to go, what it costs and how long it takes. */
const conditions: NodeData = {
  name: 'conds',
  x: SIDE.x,
  children: [
    text('', { name: 'needs', kind: 'hint', size: 30, ...{ width: SIDE.width, height: 72, y: 50, overflow: 'wrap' } }),
    fact('vit', '063', -84),
    fact('takes', 'texture/icon#lock_16', 66, { color: 0x926160 }),
  ],
};

/**
 * The order of the children matters: the card lies at the bottom, and the lock comes last so that
 * its dark sheet covers the whole row, button included.
 */
const face: NodeData = {
  name: 'current',
  ...ROW,
  children: [
    // The same colour as the corners of the picture's frame.
    card({ ...ROW, color: 0xfff8e8 }),
    place({ name: 'place', ...PLACE, zoom: 0.9, x: 12 + (PLACE.width - ROW.width) / 2 }),
    sign,
    ...marks,
    iconButton(ui('dice').$frame, {
      name: 'refresh',
      words: 'TID_DISPATCH_REFRESH',
      ...{ width: 104, x: PLACE.width - ROW.width / 2 - 52, y: ROW.height / 2 - 68 },
      click: call('onBtnRefresh'),
    }),
    text('', {
      name: 'name',
      kind: 'heading',
      size: 34,
      x: SIDE.x,
      y: ROW.height / 2 - 42,
      width: SIDE.width,
      height: 46,
    }),
    conditions,
    cells('gs', { y: 47 }),
    // Large numbers need room to the left of their slots.
    cells('items', { x: SIDE.x + 12, y: 30 }),
    text('', { name: 'time', kind: 'heading', size: 44, color: 0xee5601, x: SIDE.x, y: -14 }),
    halo({ x: SIDE.x, y: BUTTON.y, width: 370, height: 170 }),
    // Its colour changes with the field's state.
    buttonGround('next', {
      name: 'btn',
      ...BUTTON,
      click: call('onBtnClick'),
      children: [
        buttonWords('TID_DISPATCH', 'next', { name: 'text', size: 42, width: BUTTON.width - 40, height: 56 }),
        redDot(BUTTON, { name: 'red', active: false }),
      ],
    }),
    {
      name: 'lock',
      children: [
        sliced('dark', { ...ROW }),
        picture(ui('lock'), { width: 110, height: 110, x: 12 + (PLACE.width - ROW.width) / 2 }),
        text('', { name: 'level', kind: 'title', size: 46, x: SIDE.x, width: SIDE.width, height: 60 }),
      ],
    },
  ],
};

const WAY = { width: 124 };
/**
 * Used above the home screen's lower bar as well as between the buttons, which gives bottoms of
 * 244, 386, 528 and 670.
 */
const GAP = 18;
/**
 * The buttons are square, so the width also serves as the height by which the red dot finds its
 * corner. The dot stays hidden until code turns it on.
 */
const way = (name: string, source: string, words: string, handler: string) =>
  part(iconButton(source, { name, words, ...WAY, click: call(handler) }), {
    children: [redDot({ ...WAY, height: WAY.width }, { name: 'red', active: false })],
  });

/** Below the buttons of the home screen, from the lowest up. */
const ways = [
  way('btnRule', 'texture/ui#info', 'TID_HELP', 'onBtnRule'),
  way('btnTitle', 'texture/adventure#title', 'TID_ADVENTURE_TITLES', 'onBtnTitleView'),
  way('DebrisView', 'texture/icon#message_14', 'TID_ADVENTURE_CARDS', 'onBtnDebrisView'),
  way('fruit', 'texture/icon#message_5', 'TID_ADVENTURE_FRUIT', 'onBtnFruit'),
].map((node, index) =>
  part(node, { components: edges({ left: 14, bottom: HOME.bottom + GAP + index * (WAY.width + GAP) }) }),
);

/**
 * The height is 1920 - 240 - 226 - 116 = 1338, the same space that the list's edges describe
 * below. A change to one of the bars has to reach both, which the shared constants see to.
 */
const LIST = { width: ROW.width + 16, height: 1920 - HOME.top - HOME.bottom - HEADER };

/**
 * The row template stands beside the list rather than in it, and is inactive so that it does not
 * show up as a field of its own.
 */
export default screen('AdventureView', {
  children: [
    {
      name: 'back',
      components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
      children: [
        land('texture/board', { components: { Align: { centerX: 0, centerY: 0 } } }),
        {
          name: 'root',
          components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
          children: [
            {
              ...{ width: ROW.width, height: HEADER, x: X },
              components: edges({ top: HOME.top }),
              children: [
                ...banner('TID_TRAVEL', { x: -190, about: 'world' }),
                resourcePill('063', { name: 'vit', width: 300, x: 290, y: 4 }),
              ],
            },
            ...ways,
            part(
              list({
                name: 'scrollview',
                ...{ ...LIST, x: X, view: 'view', gap: 14, stretches: true },
                components: { ListView: {} },
              }),
              { components: edges({ top: HOME.top + HEADER, bottom: HOME.bottom }) },
            ),
            { name: 'item', ...{ ...ROW, active: false }, components: { AdvenItem: {} }, children: [face] },
          ],
        },
      ],
    },
  ],
});
