import { call } from '../../resources/kit';
import { functionsPopup } from '../friends/functionsPopup.parts';

export default functionsPopup('ChatFunctionsView', [
  { words: 'TID_ADD_FRIEND', name: 'add', means: 'beside', click: call('add') },
  { words: 'TID_BLOCK_CHAT', name: 'block', means: 'end', click: call('block') },
]);
