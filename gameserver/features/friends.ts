import { isBanned } from '../../src/core/texts/FastScanner';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { known } from '../config';
import { feature } from '../feature';
import { part } from '../part';

interface Line {
  sid: number;
  rid: number;
  cn: string;
  ct: number;
}

const TRUMPET = 3003;
const LONGEST_LINE = 200;
const LINES_KEPT = 100;

/** What friends wrote while the player was away. */
const missed = part('missed', () => ({ lines: [] as Line[] }));

/** Friends by their ids. */
export const friendships = part('friends', () => ({ ids: [] as number[] }));

function cardOf(act: Act, id: number) {
  const { user } = act.server.players.get(id) ?? {};
  if (!user) return [];
  const { na, hd, hul, lv, ca, vp: vip } = user;
  return [{ fuid: id, na, hd, hul, lv, ca, vip, gv: 0 as const, bgv: 0 as const }];
}

function line(act: Act<{ cn: string }>) {
  const text = act.text('cn', LONGEST_LINE);
  return text && !isBanned(text) ? text : refuse(Code.bannedWord);
}

/** Friends, chat and mail. */
export const friends = feature({
  friend_info: (act) => ({ is: friendships(act).ids.flatMap((id) => cardOf(act, id)), gh: 0 }),
  message_info: () => ({ is: [] }),

  /** A line to all: plain ones from a certain level on, the louder ways for trumpets. */
  3(act) {
    const { id, user } = act.player;
    const [level = 0, bullet = 0, luxury = 0] = known.contentBy(known.getData().chat_param) ?? [];
    const mtp = act.whole('mtp', 1, 3);
    const cn = line(act);
    if (mtp === 1 && user.ca < level) refuse(Code.levelTooLow);
    if (mtp > 1) act.pay({ id: TRUMPET, nm: mtp === 2 ? bullet : luxury });
    const { na: snm, lv, vp: vip, hul, hd } = user;
    act.server.pushToAll(4, { sid: id, snm, lv, vip, hul, hd, cn, mtp, mon: mtp === 3 ? 1 : 0 });
  },

  /** A line to a friend; the sender sees it too. */
  5(act) {
    const sent = { sid: act.player.id, rid: act.whole('rid', 1), cn: line(act), ct: act.now };
    const { server } = act;
    if (!server.players.get(sent.rid)) refuse(Code.noSuchPlayer);
    server.push(sent.sid, 6, sent);
    if (server.isOnline(sent.rid)) server.push(sent.rid, 6, sent);
    else
      server.change(sent.rid, (friend) => {
        missed(friend).lines = [...missed(friend).lines, sent].slice(-LINES_KEPT);
      });
  },

  /** The lines that came while the player was away; they are handed out once. */
  7(act) {
    const own = missed(act);
    const is = own.lines;
    own.lines = [];
    return { is };
  },
});
