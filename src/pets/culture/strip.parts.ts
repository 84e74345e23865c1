import { call, type NodeData, STRIP_PICTURE, sliced, strip, stripCell, text } from '../../../resources/kit';
import { petHead } from '../pet.parts';

const { width, y } = STRIP_PICTURE;

/** One of the player's pets, to be chosen. */
const icon = stripCell({
  name: 'icon',
  components: { PetCell: {}, Button: { feedback: 'scale', clicks: [call('selectDo')] } },
  children: [
    petHead({ name: 'pet', width, y }),
    sliced('pill', {
      name: 'fight',
      ...{ width: width - 6, height: 40, y: y - width / 2 + 18 },
      children: [text('', { name: 'fight', kind: 'small', size: 30, width: width - 16, height: 36 })],
    }),
  ],
});

/** All pets side by side. */
export const petStrip = (own: NodeData): NodeData => strip({ ...own, components: { PetStrip: {} }, children: [icon] });
