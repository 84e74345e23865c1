import {
  call,
  chosenFrame,
  type NodeData,
  redDot,
  STRIP_CELL,
  STRIP_PICTURE,
  sliced,
  strip,
  text,
} from '../../../resources/kit';
import { petHead } from '../petParts';

const { width, y } = STRIP_PICTURE;

/** One of the player's pets, to be chosen. */
const icon: NodeData = {
  name: 'icon',
  ...{ ...STRIP_CELL, active: false },
  components: { PetCell: {}, Button: { feedback: 'scale', clicks: [call('selectDo')] } },
  children: [
    chosenFrame(width, { y }),
    petHead({ name: 'pet', width, y }),
    sliced('pill', {
      name: 'fight',
      ...{ width: width - 6, height: 40, y: y - width / 2 + 18 },
      children: [text('', { name: 'fight', kind: 'small', size: 26, width: width - 16, height: 36 })],
    }),
    text('', { name: 'name', kind: 'heading', size: 26, y: -72, width: STRIP_CELL.width - 4, height: 36 }),
    redDot({ width }, { name: 'red', x: width / 2 - 12, y: y + width / 2 - 10, active: false }),
  ],
};

/** All pets side by side. */
export const petStrip = (own: NodeData): NodeData => strip({ ...own, components: { PetStrip: {} }, children: [icon] });
