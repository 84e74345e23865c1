import { call } from '../../resources/kit';
import { functionsPopup } from './functionsPopup.parts';

export default functionsPopup('FriendFunctionsView', [
  { words: 'TID_CHAT_FRIEND', name: 'chat', means: 'beside', click: call('chat') },
  { words: 'TID_DEL_FRIEND', name: 'del', means: 'end', click: call('del') },
]);
