import { Code, refuse } from '../../gameserver/codes';
import { known } from '../../gameserver/config';
import { feature } from '../../gameserver/feature';
import { isBanned } from '../core/texts/FastScanner';
import { listen } from './gossip.server';
import { chatRules, LONGEST_LINE, Mode, TRUMPET } from './rules';

/** The world's chat. */
export default feature({
  /** A line to all. Plain ones need a certain level, the two louder kinds cost trumpets. */
  3(act) {
    const { server, player } = act;
    const { na: snm, lv, vp: vip, hul, hd, ca } = player.user;
    const { level, trumpets } = chatRules(known);
    const mtp = act.whole('mtp', Mode.world, Mode.luxury) as Mode;
    const cn = act.text('cn', LONGEST_LINE);
    if (!cn.trim() || isBanned(cn)) refuse(Code.bannedWord);
    if (mtp === Mode.world && ca < level) refuse(Code.levelTooLow);
    if (trumpets(mtp)) act.pay({ id: TRUMPET, nm: trumpets(mtp) });
    const mon = Number(mtp === Mode.luxury);
    server.pushToAll(4, { sid: player.id, snm, lv, vip, hul, hd, cn, mtp, mon });
    listen(server, cn);
  },
});
