import { isBanned } from '../../src/core/texts/FastScanner';
import { Code, refuse } from '../codes';
import { known } from '../config';
import { feature } from '../feature';

const TRUMPET = 3003;
const LONGEST_LINE = 200;

/** The world's chat. */
export const chat = feature({
  /** A line to all: plain ones from a certain level on, the louder ways for trumpets. */
  3(act) {
    const { id, user } = act.player;
    const [level = 0, bullet = 0, luxury = 0] = known.contentBy(known.getData().chat_param) ?? [];
    const mtp = act.whole('mtp', 1, 3);
    const cn = act.text('cn', LONGEST_LINE);
    if (!cn || isBanned(cn)) refuse(Code.bannedWord);
    if (mtp === 1 && user.ca < level) refuse(Code.levelTooLow);
    if (mtp > 1) act.pay({ id: TRUMPET, nm: mtp === 2 ? bullet : luxury });
    const { na: snm, lv, vp: vip, hul, hd } = user;
    act.server.pushToAll(4, { sid: id, snm, lv, vip, hul, hd, cn, mtp, mon: mtp === 3 ? 1 : 0 });
  },
});
