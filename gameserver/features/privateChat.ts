import { LONGEST_LINE } from '../../src/friends/rules';
import { Code, refuse } from '../codes';
import { feature } from '../feature';
import { areFriends } from '../friendships';
import { deliver, letters } from '../letters';
import { answer } from '../neighbours';
import { isComputer } from '../people';

/** What friends write each other. */
export const privateChat = feature({
  /** The line comes back to the sender too, as a sign that it has arrived. */
  5(act) {
    const rid = act.whole('rid', 1);
    const cn = act.text('cn', LONGEST_LINE);
    if (!cn.trim()) refuse(Code.badArgument);
    if (!areFriends(act, rid)) refuse(Code.noSuchPlayer);
    deliver(act.server, { sid: act.player.id, rid, cn, ct: act.now });
    if (isComputer(rid)) answer(act, rid, cn);
  },
  /** All lines that are kept. Clients know by their times which ones they have already. */
  7: (act) => ({ is: letters(act).lines }),
});
