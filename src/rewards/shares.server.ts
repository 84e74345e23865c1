import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { config } from '../../gameserver/config';
import { metIn } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { sendMail } from '../../gameserver/mails';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { amounts, type ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { ADD_REWARD, Added } from '../platform/rules';
import { inviteState } from './rules';
import { ShareGiftAcc, ShareGiftBase, ShareGiftUp } from './ShareGifts';

/** The kind of share that counts for the great gifts. Of every other kind the first one a day is rewarded. */
const OWN_SHARE = 22;
const SMALL_GIFT = amounts([ItemId.Gem, 5]);
/** The lowest kind, a share of a win at the fruit machine, and its reward. */
const LUCK = 16;
const LUCKY_GIFT = amounts([ItemId.Gem, 10]);
const THANKS = 26;

const [MINUTES, PAID, COUNTED] = config.share_gift;

const shares = perPlayer('shares', () => ({
  /** Shares that were paid for, and those that count. */
  all: 0,
  nm: 0,
  /** When the next one can be. */
  nt: 0,
  /** For each great gift 1 when it was claimed. */
  cl: ShareGiftAcc.map(() => 0),
  /** The invited friends whose rewards were claimed: for coming, and for reaching the level. */
  invited: [[], []] as [number[], number[]],
  scl: Added.NotYet as number,
}));
const sharesToday = daily('sharesToday', () => ({ dn: 0, kinds: [] as number[] }));

/** How far the player is with the reward for adding the game to his mini programs. */
export const addedOf = (act: Pick<Act, 'player'>) => shares(act).scl;

/** What a share brings. */
function share(act: Act, kind: number): readonly ItemAmount[] {
  const [own, today] = [shares(act), sharesToday(act)];
  if (kind !== OWN_SHARE) {
    if (today.kinds.includes(kind)) return [];
    today.kinds.push(kind);
    return kind === LUCK ? LUCKY_GIFT : SMALL_GIFT;
  }
  if (act.now < own.nt) refuse(Code.failed);
  own.nt = act.now + MINUTES * 60_000;
  today.dn++;
  if (today.dn <= COUNTED) own.nm++;
  if (own.all >= PAID) return [];
  own.all++;
  return config.share_gift_reward;
}

/** The players who have come by this one's links, in their order. */
function invitees(act: Act) {
  const { invited } = shares(act);
  const friends = metIn(act.player, 'invitation').slice(0, ShareGiftBase.length);
  return friends.flatMap((iuid) => {
    const { user } = act.server.players.get(iuid) ?? {};
    const cl = invited.map((ids) => Number(ids.includes(iuid)));
    return user ? { iuid, na: user.na, ca: user.ca, hul: user.hul, cl } : [];
  });
}

/** Rewards for sharing the game, and for friends who come by it. */
export default feature({
  'friend/daily/share'(act) {
    const rw = share(act, act.whole('tp', LUCK, OWN_SHARE));
    if (rw.length) sendMail(act, { tp: THANKS, rw });
    return { rw };
  },

  'share/gift/share/info'(act) {
    const { all, nt, nm, cl } = shares(act);
    return { all, nt, nm, cl, dn: sharesToday(act).dn };
  },
  'share/gift/share/cl'(act) {
    const idx = act.whole('idx', 0, ShareGiftAcc.length - 1);
    const { nm, cl } = shares(act);
    const { num, items } = ShareGiftAcc[idx]!;
    if (cl[idx] || nm < num) refuse(Code.failed);
    cl[idx] = 1;
    act.give(...items);
    return { idx };
  },

  'share/gift/invite/info': (act) => ({ is: invitees(act) }),
  'share/gift/invite/cl'(act) {
    const kind = act.whole('tp', 0, 1) as 0 | 1;
    const friends = invitees(act);
    const place = friends.findIndex(({ iuid }) => iuid === act.whole('iuid', 1));
    const gift = [ShareGiftBase, ShareGiftUp][kind]![place];
    if (!gift || inviteState(gift, friends[place], kind) !== 'reached') return refuse(Code.failed);
    shares(act).invited[kind].push(friends[place]!.iuid);
    act.give(...gift.items);
    return {};
  },

  'sign/small/op'(act) {
    const own = shares(act);
    const isClaim = act.whole('tp', 0, 1) === 1;
    if (isClaim && own.scl !== Added.Ready) refuse(Code.failed);
    own.scl = Math.max(own.scl, isClaim ? Added.Claimed : Added.Ready);
    const rw = isClaim ? ADD_REWARD : [];
    act.give(...rw);
    return { scl: own.scl, rw };
  },
});
