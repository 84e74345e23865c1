import {
  buttonGround,
  call,
  card,
  cost,
  emptyHint,
  INSIDE,
  line,
  type NodeData,
  popup,
  resourcePill,
  rewardSlot,
  sliced,
  stack,
  text,
} from '../../resources/kit';
import { roadSigns } from '../home/roadSign.parts';

const GAP = 20;
const HEIGHT = 480;
const BUY = { width: 250, height: 108 };

/** What is sold together at one price, as wide as the number of things needs. */
const offer = (index: number, width: number): NodeData =>
  card({
    name: `offer${index}`,
    ...{ width, height: HEIGHT, active: false },
    components: { Offer: {} },
    children: [
      {
        name: 'things',
        ...{ y: 92, height: 210 },
        components: { Layout: { direction: 'horizontal', spacingX: 16, fits: true } },
      },
      rewardSlot({ name: 'thing', width: 160, active: false }),
      text('', { name: 'rebate', kind: 'hint', y: -50, width: width - 30, height: 38 }),
      text('', { name: 'limit', kind: 'hint', y: -210, width: width - 30, height: 38 }),
      buttonGround('buy', {
        name: 'sure',
        ...{ ...BUY, y: -130, click: call('buy', index) },
        children: [cost('062', '6480', { name: 'price', label: 'gemNum', size: 46, y: 5 })],
      }),
      {
        name: 'discount',
        ...{ x: width / 2 - 92, y: HEIGHT / 2 - 22, rotation: 6 },
        children: [
          sliced('banner-red', { width: 230, height: 72 }),
          text('', { name: 'percent', kind: 'small', size: 30, y: 2, width: 180, height: 40 }),
        ],
      },
    ],
  });

export default popup('ExchangeView', {
  title: 'TID_GIFT_BAG_BUY',
  close: call('close'),
  parts: [
    line([resourcePill('062', { name: 'purse', width: 280 })], { name: 'top' }),
    line([offer(1, 320), offer(2, INSIDE.large - 320 - GAP)], { name: 'offers', gap: GAP }),
    emptyHint('TID_SHOP_EMPTY', { active: false }),
    stack([text('TID_GIFT_BAG_BUY_1', { kind: 'heading' }), ...roadSigns()], { name: 'ways', active: false }),
  ],
});
