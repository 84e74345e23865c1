/*
 * Lays out the popup in which a team is picked for an adventure. The place, the task, the team's
 * slots and the totals hang at fixed heights, and an empty block at the head of parts keeps the
 * list below them. The pet row, friend row and bag row are patterns that DispatchView hands to
 * that one list in turn, depending on the selected slot. Names matter here: DispatchView has
 * fields of the same names, and clicks name its methods as strings.
 */
import {
  avatar,
  button,
  COLOR,
  call,
  card,
  emptyHint,
  hung,
  INSIDE,
  itemSlot,
  list,
  type NodeData,
  part,
  picture,
  popup,
  ROOM,
  row,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';
import { bagRow } from '../equipment/cell.parts';
import { petLine } from '../pets/pet.parts';
import { place } from './place.parts';

const WIDTH = INSIDE.large;
const HEIGHT = 1720;
const TOP = 770;
/**
 * The box is centred at 770 - 150 = 620 and 300 high, so it reaches from TOP down to 470.
 */
const PLACE = { width: WIDTH, height: 300, y: TOP - 150 };

const SLOT = 132;
/**
 * 770 - 300 - 116 = 354, the line around which slots and totals are centred, 10 above and 10 below
 * it. The empty block in parts is calculated from it, so a change here moves the list as well.
 */
const STAFF_Y = TOP - PLACE.height - 116;

/**
 * Starts and ends at scale 1, so the loop has no jump; halfway, at 0.5 seconds, it reaches 1.1.
 */
const pulse = {
  seconds: 1,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.5, 1.1, 'inOut'], [1, 1])],
};

/** A place in the team. */
const slot = (name: string): NodeData =>
  part(itemSlot({ name, width: SLOT, click: call('onCilckTag') }), {
    children: [
      text('', { name: 'empty', kind: 'hint', size: 30, width: SLOT - 16, height: 76, overflow: 'wrap' }),
      sliced('chosen', {
        name: 'select',
        ...{ width: SLOT + 12, height: SLOT + 12, active: false },
        components: { Animation: { first: 'pulse', clips: { pulse } } },
      }),
      text('', { name: 'adds', kind: 'heading', size: 30, color: COLOR.good, y: -SLOT / 2 - 22 }),
    ],
  });

const TOTALS = { width: 430, height: 176 };
/**
 * The words begin and the value ends 30 inside the card: with a width of 430 that is x = -185 and
 * x = 185. The value starts empty, and redraw in DispatchView fills it by its name.
 */
const total = (words: string, name: string, y: number): NodeData[] => [
  text(words, { size: 34, align: 'left', x: 30 - TOTALS.width / 2, y }),
  text('', { name, kind: 'heading', size: 46, color: COLOR.good, align: 'right', x: TOTALS.width / 2 - 30, y }),
];
/**
 * Half the difference of the widths as x puts the card's right edge at WIDTH / 2.
 */
const totals = card({
  ...{ ...TOTALS, look: 'inset', x: (WIDTH - TOTALS.width) / 2, y: STAFF_Y - 10 },
  children: [...total('TID_DISPATCH_SUCCESS', 'labelSuccess', 40), ...total('TID_DISPATCH_GET', 'labelPlus', -36)],
});

/** Above the things, when the field asks for one of them. */
const wish = card({
  name: 'wish',
  ...{ width: WIDTH, height: 80, active: false },
  children: [text('', { name: 'words', size: 30, width: WIDTH - 40, height: 60 })],
});

/** A pet that looks on, for decoration. */
const guide: NodeData[] = [
  picture(ui('shadow'), { width: 110, height: 32, x: -70, y: -52 }),
  { name: 'guide', x: -70, y: -54 },
];

/** The tutorial points at the place of a line's button by its name. */
const asSelect = (line: NodeData): NodeData => ({
  ...line,
  children: (line.children ?? []).map((child) =>
    child.name === 'btn'
      ? {
          name: 'btnSelect',
          x: child.x,
          y: child.y,
          width: child.width,
          height: child.height,
          children: [{ ...child, x: 0, y: 0 }],
        }
      : child,
  ) as readonly NodeData[],
});

/**
 * Starts empty, for what a candidate would add. Pet rows have succ and extra, friend rows only
 * succ, as a friend adds nothing to the reward.
 */
const share = (name: string, y: number): NodeData =>
  text('', { name, kind: 'heading', size: 30, color: COLOR.good, align: 'left', x: -14, y, width: 232, height: 38 });

const petRow = (): NodeData => {
  const line = petLine('TID_DISPATCH', call('choose'), { name: 'pets' });
  // PetLine is taken out so that DispatchLine can drive the row in its place; the line's other
  // components stay.
  const { PetLine: _, ...components } = line.components ?? {};
  return asSelect({
    ...line,
    components: { ...components, DispatchLine: {} },
    children: [...(line.children ?? []), share('succ', 0), share('extra', -50)],
  });
};

const LINE = { width: WIDTH, height: 150 };
/**
 * Goes through asSelect as well, because showFriends reaches the button as btnSelect.btn to set
 * its tag.
 */
const friendRow = asSelect(
  card({
    name: 'friends',
    ...{ ...LINE, active: false },
    components: { FriendLine: {} },
    children: [
      avatar({ width: 118, x: 76 - LINE.width / 2 }),
      text('', {
        name: 'name',
        kind: 'heading',
        size: 36,
        align: 'left',
        x: 156 - LINE.width / 2,
        y: 28,
        width: 300,
        height: 48,
      }),
      text('', {
        name: 'lv',
        kind: 'heading',
        size: 30,
        color: COLOR.blue,
        align: 'left',
        x: 156 - LINE.width / 2,
        y: -26,
      }),
      share('succ', -26),
      button('TID_DISPATCH', {
        name: 'btn',
        size: 'medium',
        width: 210,
        x: LINE.width / 2 - 130,
        click: call('choose'),
      }),
    ],
  }),
);

/**
 * The text starts at x. The icon is 52 wide and centred 40 before that, so it ends at x - 14.
 */
const fact = (name: string, icon: string, x: number, y: number): NodeData[] => [
  picture(icon, { width: 52, height: 52, x: x - 40, y }),
  text('', { name, kind: 'heading', size: 36, align: 'left', x, y }),
];

/**
 * The empty block is 860 - 354 + 116 = 622 high, less ROOM.top and ROOM.gap. The done button names
 * onBtnDisClick as its refusal too: redraw makes it not interactable while the team is incomplete,
 * and that method answers such a tap with a toast.
 */
export default popup('DispatchView', {
  keeps: 'top',
  title: 'TID_DISPATCH',
  about: 'world',
  close: call('close'),
  parts: [
    { height: HEIGHT / 2 - STAFF_Y + 116 - ROOM.top - ROOM.gap },
    wish,
    list({
      name: 'scro',
      ...{ width: WIDTH, height: 320, grows: true, view: 'view', gap: 12 },
      components: { ListView: {} },
    }),
    {
      name: 'below',
      height: 128,
      children: [...fact('vit', '063', -390, 32), ...fact('takes', 'texture/icon#lock_16', -390, -32), ...guide],
    },
  ],
  children: [
    ...hung(HEIGHT, [
      place({ name: 'place', ...PLACE, zoom: 1 }),
      sliced('pill', { width: 400, height: 60, x: 228 - WIDTH / 2, y: TOP - 54 }),
      text('', { name: 'task', kind: 'small', size: 32, x: 228 - WIDTH / 2, y: TOP - 52, width: 360, height: 44 }),
      ...row([slot('gs0'), slot('gs1'), slot('item')], { x: -WIDTH / 4 - 8, y: STAFF_Y + 10, gap: 20 }),
      totals,
    ]),
    petRow(),
    friendRow,
    part(bagRow(WIDTH), { name: 'bag' }),
    part(emptyHint('', { name: 'nobody', active: false }), { components: { Align: { bottom: 260 } } }),
    // The tutorial points at it by this path.
    button('TID_DISPATCH_DONE', {
      name: 'btnDone',
      ...{ width: 350, x: WIDTH / 2 - 175, click: call('onBtnDisClick') },
      components: { Align: { bottom: 66 }, Button: { refusals: [call('onBtnDisClick')] } },
    }),
  ],
});
