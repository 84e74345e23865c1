import { call } from '../../resources/kit';
import { functionsPopup } from '../friends/functionsPopup.parts';

export default functionsPopup('ChatFunctionsView', [
  { words: 'TID_ADD_FRIEND', name: 'add', tone: 'blue', click: call('add') },
  { words: 'TID_BLOCK_CHAT', name: 'block', tone: 'red', click: call('block') },
]);
