import { game } from '../core/views/game';
import type { Reply } from '../net/operation';

/** What came of a request to be friends, by the server's code. */
const ANSWERS: Readonly<Record<number, string>> = {
  0: 'TID_ASK_FOR_OK',
  24: 'TID_HAD_YOUR_FRIEND',
  31: 'TID_FRIEND_SELF_LIMIT',
  32: 'TID_FRIEND_OTHER_LIMIT',
};

/** Shows the text for an answer. Without one the lost connection has been told already. */
export function tellAnswer(reply: Reply | null) {
  if (reply) game.toast?.show(ANSWERS[reply.rs] ?? 'TID_NOT_FIND_PLAYER');
}
