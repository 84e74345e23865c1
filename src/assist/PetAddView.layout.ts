import { call } from '../../resources/kit';
import { petLine, petList } from '../pets/pet.parts';

export default petList('PetAddView', 'PET_ADD', 'PET_ADD_NONE', petLine('PET_ADD_DO', call('put')));
