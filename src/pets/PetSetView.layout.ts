import { call } from '../../resources/kit';
import { petLine, petList } from './pet.parts';

export default petList('PetSetView', 'PET_SET_T', 'TID_NO_PET', petLine('PET_SET', call('doSelect')));
