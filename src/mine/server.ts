import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { known } from '../../gameserver/config';
import { did } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { busyPets } from '../assist/server';
import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import type { SlaveRecord } from '../net/operations/mine';
import { powerByPet } from '../pets/PetBase';
import { attacksToday } from '../raid/server';
import { beginShift, isDone, mineOf, mineToday, needMine, tellPets } from './pits.server';
import { DAILY, PITS, Talk } from './rules';

const settings = known.getData();
const [EARLY, TREAT] = known.contentBy(settings.friend_operate_price)!;
const LAST_PIT_PRICE = known.contentBy(settings.unlock_slave_pos)![1]!;

/** By how much a treat or a joke may change the ore of a shift. */
const MOODS: Readonly<Record<number, readonly number[]>> = {
  [Talk.treat]: [0, 0.2, 0.3, 0.4],
  [Talk.joke]: [-0.05, 0, 0.05, 0.1],
};

const changedBy = (share: number) => (goods: ItemAmount) =>
  goods.id === ItemId.Ore ? { ...goods, nm: Math.round(goods.nm * (1 + share)) } : goods;

function endEarly(act: Act) {
  const today = mineToday(act);
  if (today.earlyEnds < DAILY.earlyEnds) today.earlyEnds++;
  else act.pay({ id: ItemId.Gem, nm: EARLY! });
}

/** The mine. */
export default feature({
  friend_slave_info(act) {
    tellPets(act);
    const { hasLastPit, shifts } = mineOf(act);
    const is = PITS.flatMap((pos): SlaveRecord[] => {
      const shift = shifts[pos];
      if (!shift) return [];
      const { id, isPet, name: na, end: et, goods: pro } = shift;
      return [{ pos, id, tp: isPet ? 1 : 0, na, et, pro, st: isDone(shift, act) ? 1 : 0 }];
    });
    return { p2: 1, p3: hasLastPit ? 1 : 0, inm: 0, tnm: 0, is };
  },

  friend_slave_op_info(act) {
    const { shifts, talks, earlyEnds, ore } = mineToday(act);
    return {
      ...{ cnum: DAILY.shifts - shifts, rnum: 0, inum: DAILY.talks - talks, fnum: DAILY.earlyEnds - earlyEnds },
      ...{ fatk: attacksToday(act), gold: ore },
    };
  },

  friend_slave_interact(act) {
    const kind = act.whole('op', Talk.early, Talk.joke);
    const pos = act.whole('pos', 1);
    const shift = mineOf(act).shifts[pos];
    const today = mineToday(act);
    if (!shift || isDone(shift, act) || today.talks >= DAILY.talks) return refuse(Code.failed);
    today.talks++;
    if (kind === Talk.early) {
      endEarly(act);
      shift.end = act.now;
      tellPets(act);
    } else {
      if (kind === Talk.treat) act.pay({ id: ItemId.Gem, nm: TREAT! });
      shift.goods = shift.goods.map(changedBy(act.pick(MOODS[kind]!)));
    }
    const { talks, earlyEnds, ore } = today;
    return { inum: DAILY.talks - talks, fnum: DAILY.earlyEnds - earlyEnds, gold: ore, pos, pro: shift.goods };
  },

  friend_slave_get_drop(act) {
    const { shifts } = mineOf(act);
    const pos = act.whole('pos', 1);
    const shift = shifts[pos];
    if (!shift || !isDone(shift, act)) return refuse(Code.failed);
    act.give(...shift.goods);
    delete shifts[pos];
    const ore = amountOf(shift.goods, ItemId.Ore);
    mineToday(act).ore += ore;
    did(act, 'mineOre', ore);
    return { gold: mineToday(act).ore };
  },

  friend_slave_pos_unlock(act) {
    needMine(act);
    const own = mineOf(act);
    if (own.hasLastPit) refuse(Code.failed);
    act.pay({ id: ItemId.Gem, nm: LAST_PIT_PRICE });
    own.hasLastPit = true;
    return {};
  },

  pvp_pet_pit(act) {
    needMine(act);
    const id = act.whole('pid', 1);
    const pet = act.player.pets[id] ?? refuse(Code.noItem);
    if (busyPets(act).includes(id)) refuse(Code.failed);
    beginShift(act, act.whole('p', 1), {
      ...{ id, name: '', level: act.player.user.ca },
      ...{ power: powerByPet(pet), isPet: true },
    });
    return {};
  },
});
