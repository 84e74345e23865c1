import { Code, refuse } from '../../gameserver/codes';
import { feature } from '../../gameserver/feature';
import { isComputer } from '../../gameserver/people';
import { areFriends } from './friendships.server';
import { deliver, letters } from './letters.server';
import { answer } from './neighbours.server';
import { LONGEST_LINE } from './rules';

/** What friends write each other. */
export default feature({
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
