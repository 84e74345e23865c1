import { call, card, itemSlot, list, type NodeData, text } from '../../../resources/kit';
import { PAGE, raisePet } from './page.parts';

const ROW = { width: PAGE.width - 36, height: 164 };
const LEFT = -ROW.width / 2;

/** One kind of food: how many there are, what one is worth, and whether the pet gets one or all. */
const template = card({
  name: 'templete',
  look: 'inset',
  ...{ ...ROW, active: false },
  components: { FoodRow: {} },
  children: [
    {
      name: 'icon',
      children: [
        itemSlot({ name: 'slot', width: 132, x: LEFT + 84, y: 3, quality: 1, click: call('explain') }),
        text('', { name: 'name', kind: 'heading', size: 36, align: 'left', x: LEFT + 168, y: 34 }),
        text('', { name: 'desc', kind: 'hint', size: 30, align: 'left', x: LEFT + 168, y: -28 }),
      ],
    },
    raisePet('TID_PET_FEED', call('feed', 1), {
      size: 'medium',
      means: 'beside',
      width: 176,
      x: 110,
      y: 4,
    }),
    raisePet('TID_PET_FEED_ALL', call('feed', 99), { name: 'btnDall', size: 'medium', width: 220, x: 318, y: 4 }),
  ],
});

/** Food makes the pet grow. */
export const foodPage: NodeData = {
  name: 'o3',
  ...PAGE,
  components: { FoodPage: {} },
  children: [
    list({ name: 'scrollView', ...PAGE, height: PAGE.height - 8, padding: 14, gap: 10, components: { ListView: {} } }),
    template,
  ],
};
