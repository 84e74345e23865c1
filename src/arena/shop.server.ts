import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { known } from '../../gameserver/config';
import { feature } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { pointsFor } from '../../gameserver/worth';
import { ItemId } from '../core/tables/ItemId';
import { dayStart } from '../core/time';
import type { ArenaOffer } from '../net/operations/arena';
import { hasAllPoints, renewalPrice } from './rules';

interface Ware extends Omit<ArenaOffer, 'd'> {
  /** The player's level from which on it is sold. */
  from: number;
  /** Sold every day. */
  always?: true;
}

type Row = readonly [gid: number, nm: number, times: number, from?: number, always?: true];

const rows: readonly Row[] = [
  // Materials for the smith
  [8101, 100, 10, 1, true],
  [8102, 100, 12, 50, true],
  [8103, 100, 14, 80, true],
  [8104, 100, 12, 95, true],
  // What is hard to get elsewhere
  [ItemId.TalentPoint, 1, 1, 1, true],
  [ItemId.EvolutionStone, 10, 5, 1, true],
  [ItemId.AttributePoint, 5, 2],
  [ItemId.SkillPoint, 1, 2],
  [ItemId.LifeDust, 50, 4],
  [ItemId.CallTicket, 1, 4],
  [ItemId.QuickBattleTicket, 1, 2],
  [ItemId.PetFood, 10, 5],
  [ItemId.StrengtheningStone, 1000, 5],
  [3203, 1, 1],
  [3208, 1, 1, 30],
];
const wares: readonly Ware[] = rows.map(([gid, nm, c, from = 1, always], index) => ({
  ...{ id: index + 1, gid, nm, p: pointsFor({ id: gid, nm }), c, from },
  ...(always && { always }),
}));

const GOODS = known.contentBy(known.getData().arena_store)![0]!;

/** The goods on offer until `until`, the one that is recommended, and how often the player has bought each. */
const store = perPlayer('arenaStore', () => ({
  until: 0,
  goods: [] as number[],
  hot: 0,
  bids: {} as Record<string, number>,
}));

function renew(act: Act) {
  const sold = wares.filter(({ from }) => act.player.user.ca >= from);
  const goods = sold.filter(({ always }) => always);
  const others = sold.filter(({ always }) => !always);
  while (goods.length < GOODS && others.length) goods.push(...others.splice(act.between(0, others.length - 1), 1));
  const ids = goods.map(({ id }) => id);
  Object.assign(store(act), { until: dayStart(act.now, 1), goods: ids, hot: act.pick(ids), bids: {} });
}

/** What points from the arena buy. */
export default feature({
  arena_store_info(act) {
    const own = store(act);
    if (act.whole('f', 0, 1)) {
      act.pay({ id: ItemId.Gem, nm: renewalPrice(known) });
      renew(act);
    } else if (act.now >= own.until) renew(act);
    const go = own.goods.map((wanted) => {
      const { id, gid, nm, p, c } = wares.find((ware) => ware.id === wanted)!;
      return { id, gid, nm, p, c, d: id === own.hot ? 1 : 0 };
    });
    return { go, bids: own.bids, lft: own.until };
  },

  arena_store_buy(act) {
    const own = store(act);
    const id = act.whole('id', 1);
    const ware = wares.find((each) => each.id === id);
    const bought = own.bids[id] ?? 0;
    if (!ware || !own.goods.includes(id) || act.now >= own.until) return refuse(Code.notInTable);
    if (bought >= ware.c || hasAllPoints(ware.gid, act.player.hero!, known)) refuse(Code.failed);
    act.pay({ id: ItemId.ArenaPoint, nm: ware.p });
    act.give({ id: ware.gid, nm: ware.nm });
    own.bids[id] = bought + 1;
    return { bids: own.bids };
  },
});
