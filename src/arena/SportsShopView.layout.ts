/*
 * Lays out the shop popup: a stall with the shopkeeper, the player's points, the countdown and the
 * renewal button, and below it a list in three columns. The hidden ware card is the pattern that
 * the view fills for each offer. Node names match the fields the view reads, and the click names
 * match its methods, so they have to change together.
 */
import {
  buttonGround,
  call,
  card,
  cost,
  INSIDE,
  itemSlot,
  list,
  outlook,
  popup,
  resourcePill,
  sliced,
  text,
} from '../../resources/kit';
import { priced } from './priced.parts';

const WIDTH = INSIDE.large;
const STALL = { width: WIDTH, height: 340 };
const GAP = 20;
/**
 * Three cards and the two gaps between them fill the width exactly: a width of 1000 would leave
 * (1000 - 40) / 3 = 320 for each.
 */
const WARE = { width: (WIDTH - 2 * GAP) / 3, height: 376 };
/**
 * Leaves 12 free on either side of a card's texts.
 */
const ACROSS = WARE.width - 24;

/**
 * The price of 5000 is only a filling; the view writes each offer's own price over it.
 */
const ware = card({
  name: 'ware',
  ...{ ...WARE, active: false },
  children: [
    text('', { name: 'name', kind: 'heading', size: 32, y: 158, width: ACROSS, height: 44 }),
    itemSlot({ name: 'slot', width: 144, y: 62, click: call('explain') }),
    text('', { name: 'limit', kind: 'hint', size: 30, y: -36, width: ACROSS, height: 38 }),
    buttonGround('buy', {
      name: 'buy',
      ...{ width: WARE.width - 40, height: 100, y: -116 },
      click: call('purchase'),
      children: [cost('item2006', '5000', { name: 'price', size: 40, y: 5 })],
    }),
    {
      name: 'hot',
      ...{ x: 84, y: 114, rotation: 8 },
      children: [
        sliced('banner-red', { width: 142, height: 62 }),
        text('TID_SELECTED', { kind: 'small', size: 30, y: 2 }),
      ],
    },
  ],
});

/**
 * The points and the renewal button are placed from the right edge and end 30 before it: 160 less
 * half of 260, and 220 less half of 380.
 */
export default popup('SportsShopView', {
  title: 'TID_SPORT_SHOP',
  about: 'ask',
  close: call('close'),
  parts: [
    {
      name: 'stall',
      ...STALL,
      children: [
        outlook('texture/arena', {
          ...STALL,
          shown: { width: 1440, height: 2640, y: -130 },
          inside: [
            {
              ...{ x: -250, y: -140, scale: 0.5 },
              components: { Skeleton: { source: { $skeleton: 'spines/shangdian' }, defaultAnimation: 'idle' } },
            },
          ],
        }),
        resourcePill('item2006', { name: 'has', width: 260, x: WIDTH / 2 - 160, y: 106 }),
        text('', { name: 'time', kind: 'number', size: 34, x: WIDTH / 2 - 215, y: 30 }),
        priced('TID_REDRAW', { name: 'renew', width: 380, x: WIDTH / 2 - 220, y: -64, click: call('renewForGems') }),
      ],
    },
    list({
      name: 'list',
      ...{ width: WIDTH, height: WARE.height, grows: true },
      ...{ columns: 3, gap: GAP, components: { ListView: {} } },
    }),
  ],
  children: [ware],
});
