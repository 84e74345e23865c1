import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { config } from '../../gameserver/config';
import { feature } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { amounts, type ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { DAY, dayStart } from '../core/time';
import { hasOneYuanPack } from '../shop/payments.server';
import { dayInRow, dayOfNewcomer, type Signed, signReward } from './rules';
import { SignNew } from './Sign';
import { addedOf } from './shares.server';

const NEVER: Signed = { at: 0, day: 0 };

// Sign-in

const signs = perPlayer('signs', () => ({ daily: NEVER, newcomer: NEVER }));
const signInfo = (act: Pick<Act, 'player'>) => {
  const { daily, newcomer } = signs(act);
  const today = act.player.day;
  return { ...dayInRow(daily, today), ...dayOfNewcomer(newcomer, today) };
};

/** By how much a video or a share multiplies a day's reward. */
const [, [TIMES]] = config.activity_video_param;

function signDaily(act: Act, isDoubled: boolean): readonly ItemAmount[] {
  const { id, get } = signInfo(act);
  if (get) refuse(Code.failed);
  signs(act).daily = { at: act.player.day, day: id };
  return signReward(id, act.player.user.vp, isDoubled ? TIMES : 1);
}

function signNewcomer(act: Act): readonly ItemAmount[] {
  const { id1, get1 } = signInfo(act);
  if (get1) refuse(Code.failed);
  signs(act).newcomer = { at: act.player.day, day: id1 };
  return SignNew[id1 - 1]!;
}

/** Marks today's sign-ins as done, for a player who shall not be asked. */
export function signToday(act: Act) {
  const today = { at: dayStart(act.now), day: 1 };
  Object.assign(signs(act), { daily: today, newcomer: today });
}

// For money

const recharges = perPlayer('recharges', () => ({
  hasFirstReward: false,
  /** What was paid in a test of the game, in hundredths of a yuan: it comes with the players of that test. */
  paidInTest: 0,
}));

/** How long a newcomer can buy the pack for one yuan, and a tester can have his gems back. */
const OFFER = 7 * DAY;
const PACK = amounts([ItemId.CallTicket, 5], [ItemId.PetFood, 100], [ItemId.StrengtheningStone, 300], [3202, 1]);

function firstRecharge(act: Act) {
  const isPaid = hasOneYuanPack(act);
  const cl = recharges(act).hasFirstReward ? 2 : Number(isPaid);
  // A pack that was paid for can be claimed at any time.
  return { pt: (cl === 1 ? act.now : act.player.born) + OFFER, cl, rw: PACK };
}

function rebate({ player }: Act) {
  const money = recharges.of(player).paidInTest;
  return { money, gem: Math.floor(money / 10), ed: player.born + OFFER };
}

/** Sign-in, and what payments bring once. */
export default feature({
  'sign/info': (act) => ({ ...signInfo(act), scl: addedOf(act) }),
  'sign/get'(act) {
    const rw = act.whole('tp', 0, 1) ? signNewcomer(act) : signDaily(act, !!act.whole('vd', 0, 1));
    act.give(...rw);
    return { rw };
  },

  'vip/first/recharge/info': firstRecharge,
  'vip/first/recharge/reward'(act) {
    const { cl, rw } = firstRecharge(act);
    if (cl !== 1) refuse(Code.failed);
    recharges(act).hasFirstReward = true;
    act.give(...rw);
    return { rw };
  },

  test_recharge_reward: rebate,
  test_recharge_reward_claim(act) {
    const { money, gem, ed } = rebate(act);
    if (!money || act.now > ed) return refuse(Code.failed);
    recharges(act).paidInTest = 0;
    act.give({ id: ItemId.Gem, nm: gem });
    return { money, gem, ed };
  },
});
