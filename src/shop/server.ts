import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature, newDay } from '../../gameserver/feature';
import { daily } from '../../gameserver/perPlayer';
import { ItemId } from '../core/tables/ItemId';
import type { BuyGiftItemConf, BuyItemConf, BuyItemCount } from '../net/operations/shop';
import { bundles, thingsFor } from './goods.server';
import { isOnSale, isSoldOut, stepPrice } from './rules';

const counts = daily('bought', (): { list: BuyItemCount[] } => ({ list: [] }));

/** Sells one, and returns how many that makes today. */
function sell(act: Act, tp: BuyItemCount['tp'], sold: BuyItemConf | BuyGiftItemConf) {
  const { list } = counts(act);
  const known = list.find((count) => count.sid === sold.id && count.tp === tp);
  const count = known ?? { sid: sold.id, tp, co: 0 };
  if (isSoldOut(sold, count.co)) refuse(Code.failed);
  act.pay({ id: ItemId.Gem, nm: stepPrice(sold, count.co) });
  count.co++;
  if (!known) list.push(count);
  return { co: count.co };
}

/** What can be had for gems. */
export default feature({
  [newDay]({ player }) {
    Object.assign(player.user, { gn: 0, hn: 0, hn2: 0 });
  },
  buy_item_conf: ({ player }) => ({ cs: thingsFor(player.user.ca) }),
  buy_gift_item_conf: () => ({ cs: [...bundles] }),
  buy_item_count: (act) => ({ cs: counts(act).list }),

  buy_item(act) {
    const thing = thingsFor(act.player.user.ca).find(({ id }) => id === act.whole('id'));
    if (!thing || !isOnSale(thing, act.now)) return refuse(Code.notInTable);
    const bought = sell(act, 0, thing);
    act.give({ id: thing.gid, nm: thing.num });
    return bought;
  },
  buy_gift_item(act) {
    const bundle = bundles.find(({ id }) => id === act.whole('id')) ?? refuse(Code.notInTable);
    const bought = sell(act, 1, bundle);
    act.give(...bundle.items);
    return bought;
  },
});
