import { call, card, INSIDE, list, type NodeData, part, popup, rewardSlot, tabs, text } from '../../resources/kit';

const SHELF = { width: INSIDE.large, height: 330 };

/** One kind of finds below its heading. */
const shelf = (name: string, words: string): NodeData =>
  card({
    look: 'inset',
    ...SHELF,
    children: [
      text(words, { kind: 'heading', size: 36, align: 'left', x: 36 - SHELF.width / 2, y: 122 }),
      part(list({ name, width: SHELF.width - 32, height: 240, y: -32, horizontal: true, gap: 24, padding: 16 }), {
        components: { ListView: {} },
      }),
    ],
  });

export default popup('TravelDropPreviewView', {
  title: 'TID_TRAVEL_PREVIEW',
  about: 'world',
  close: call('close'),
  gap: 16,
  parts: [
    tabs(['TRAVEL_DROP_1', 'TRAVEL_DROP_2'], { width: SHELF.width, check: call('onTabClick') }),
    shelf('equipment', 'TRAVEL_DROP_EQUIPMENT'),
    shelf('property', 'TRAVEL_DROP_PROPERTY'),
    shelf('item', 'TRAVEL_DROP_ITEM'),
  ],
  children: [rewardSlot({ name: 'template', active: false })],
});
