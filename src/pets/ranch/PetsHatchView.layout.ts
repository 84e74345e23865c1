import {
  call,
  emptyHint,
  itemSlot,
  type NodeData,
  popup,
  STRIP_CELL,
  STRIP_PICTURE,
  strip,
  text,
} from '../../../resources/kit';

/** A tap puts it into the nest, a longer touch explains it. */
const eggIcon: NodeData = {
  name: 'eggIcon',
  ...{ ...STRIP_CELL, active: false },
  components: { EggIcon: {} },
  children: [
    itemSlot({ name: 'slot', ...STRIP_PICTURE }),
    text('', { name: 'name', kind: 'heading', size: 30, y: -72, width: STRIP_CELL.width - 4, height: 36 }),
  ],
};

export default popup('PetsHatchView', {
  title: 'TID_PET_H_T',
  about: 'world',
  close: call('close'),
  parts: [
    strip({ components: { Strip: {} }, children: [eggIcon] }),
    emptyHint('TID_PET_HATCH_LESS', { active: false }),
  ],
});
