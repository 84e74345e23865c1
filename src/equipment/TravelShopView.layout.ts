/*
 * Lays out the merchant's popup: an animated stall with the gold pill over it, a list that grows
 * with the space, and a hint for an empty shop. The cards are described once, in an inactive row
 * of three, which TravelShopView copies for the rows of its list and then fills. Taps reach
 * explain and buy of that screen by name, so those names must stay the same on both sides.
 */
import {
  buttonGround,
  call,
  card,
  cost,
  emptyHint,
  type NodeData,
  outlook,
  popup,
  resourcePill,
  SIZE,
  table,
  text,
} from '../../resources/kit';
import { itemCell } from './cell.parts';
import { WIDTH } from './smithy.parts';

const STALL = { width: WIDTH, height: 340 };

const GAP = 20;
/**
 * Three cards and the two gaps between them add up to exactly WIDTH, so a wider GAP makes the
 * cards narrower. With a WIDTH of 940 a card would be (940 - 40) / 3 = 300 wide.
 */
const OFFER = { width: (WIDTH - 2 * GAP) / 3, height: 410 };

/**
 * The index runs from 1 to 3, so index - 2 gives -1, 0 and 1: one card left of the middle, one on
 * it and one to the right.
 */
const offer = (index: number): NodeData =>
  card({
    name: `item_${index}`,
    ...OFFER,
    x: (index - 2) * (OFFER.width + GAP),
    children: [
      text('', { name: 'name', kind: 'heading', size: 32, y: 168, width: OFFER.width - 24, height: 44 }),
      itemCell({ name: 'cell', width: SIZE.slot, y: 48, click: call('explain') }),
      text('', { name: 'num', kind: 'hint', size: 30, y: -66 }),
      buttonGround('buy', {
        name: 'buy',
        ...{ width: OFFER.width - 40, height: 100, y: -136 },
        click: call('buy'),
        children: [cost('064', '98000K', { name: 'price', label: 'gem', size: 38, width: 220, y: 5 })],
      }),
    ],
  });

export default popup('TravelShopView', {
  title: 'TID_TRAVEL_SHOP',
  about: 'ask',
  close: call('close'),
  parts: [
    {
      name: 'stall',
      ...STALL,
      children: [
        outlook('texture/glade', {
          ...STALL,
          shown: { width: 1440, height: 2640, y: -60 },
          inside: [
            {
              ...{ x: -190, y: -120, scale: 0.6 },
              components: { Skeleton: { source: { $skeleton: 'spines/shangdian' }, defaultAnimation: 'idle' } },
            },
            {
              ...{ x: 70, y: -140, scale: 0.9 },
              components: { Skeleton: { source: { $skeleton: 'spines/shenmishangren' }, defaultAnimation: 'idle' } },
            },
          ],
        }),
        resourcePill('064', { name: 'gold', width: 260, x: WIDTH / 2 - 156, y: 106 }),
      ],
    },
    table({ name: 'ListView_1', view: 'view', width: WIDTH, height: 0, grows: true }),
    emptyHint('TID_SHOP_NO_1', { name: 'noLabel', active: false }),
  ],
  children: [
    {
      name: 'template',
      ...{ width: WIDTH, height: OFFER.height + GAP, active: false },
      components: { OfferRow: {} },
      children: [1, 2, 3].map(offer),
    },
  ],
});
