import { button, call, card, text } from '../../resources/kit';
import { petHead, petList, WIDTH } from './pet.parts';

const ROW = { width: WIDTH - 36, height: 184 };
const LEFT = -ROW.width / 2;

/** A pet of which there is more than one. */
const template = card({
  name: 'templete',
  ...{ ...ROW, active: false },
  components: { SparePet: {} },
  children: [
    petHead({ name: 'pet', width: 146, x: LEFT + 91, y: 3 }),
    text('', { name: 'name', kind: 'number', size: 40, align: 'left', x: LEFT + 190, y: 32 }),
    text('', { name: 'num', kind: 'heading', size: 36, align: 'left', x: LEFT + 190, y: -28 }),
    button('TID_PET_DEC', { name: 'btn', size: 'medium', width: 210, x: -LEFT - 130, y: 4, click: call('doSelect') }),
  ],
});

export default petList('PetDecoView', 'PET_DEC__T', 'PET_DEC_LESS', template);
