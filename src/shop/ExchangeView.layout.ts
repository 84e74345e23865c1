import {
  buttonGround,
  call,
  card,
  cost,
  emptyHint,
  panel,
  popup,
  resourcePill,
  rewardSlot,
  sliced,
  text,
} from '../../resources/kit';
import { roadSigns } from '../home/roadSign.parts';

const PANEL = { width: 940, height: 900, y: 240 };
const OFFER = { width: 860, height: 320 };
const RIGHT = OFFER.width / 2 - 160;
const WAYS = { width: PANEL.width, height: 620, y: -PANEL.height / 2 - 330 };

/** What is sold together, at one price. */
const offer = (index: number, y: number) =>
  card({
    name: `offer${index}`,
    ...{ ...OFFER, y, active: false },
    components: { Offer: {} },
    children: [
      {
        name: 'things',
        ...{ x: -150, y: 20, height: 230 },
        components: { Layout: { direction: 'horizontal', spacingX: 16, fits: true } },
      },
      rewardSlot({ name: 'thing', width: 150, active: false }),
      text('', { name: 'rebate', kind: 'hint', size: 28, x: -150, y: -126, width: 520, height: 40 }),
      sliced('banner-red', {
        name: 'discount',
        ...{ width: 250, height: 76, x: RIGHT, y: 104 },
        children: [text('', { name: 'percent', kind: 'small', size: 30, y: 2, width: 200, height: 40 })],
      }),
      buttonGround('buy', {
        name: 'sure',
        ...{ width: 270, height: 116, x: RIGHT, y: 4 },
        click: call('buy', index),
        children: [cost('062', '6480', { name: 'price', label: 'gemNum', size: 46, y: 5 })],
      }),
      text('', { name: 'limit', kind: 'hint', size: 28, x: RIGHT, y: -88, width: 290, height: 40 }),
    ],
  });

export default popup('ExchangeView', {
  ...PANEL,
  title: 'TID_GIFT_BAG_BUY',
  close: call('close'),
  children: [
    resourcePill('062', {
      name: 'purse',
      width: 260,
      x: PANEL.width / 2 - 180,
      y: 330,
      plus: true,
      click: call('recharge'),
    }),
    offer(1, 110),
    offer(2, -236),
    emptyHint('TID_SHOP_EMPTY', { active: false }),
    panel({
      name: 'ways',
      ...{ ...WAYS, active: false },
      title: 'TID_GIFT_BAG_BUY_1',
      about: 'world',
      children: roadSigns({ y: -34 }),
    }),
  ],
});
