import { call } from '../../resources/kit';
import { petLine, petList } from './petParts';

export default petList('PetSetView', 'PET_SET_T', 'TID_NO_PET', petLine('PET_SET', call('doSelect')));
