import { SLOTS } from '../../src/net/records';
import { amounts } from '../changes';
import { Code, refuse } from '../codes';
import { feature } from '../feature';
import { itemRow } from '../tables';

/** The bag. What the hero wears counts in it too, except for refined pieces. */
export const items = feature({
  goods_info: ({ player }) => ({
    is: amounts(player.items),
    ts: amounts(player.travelItems),
    ss: amounts(player.refined).map(({ id, nm }) => ({ id, ep: nm })),
  }),

  /** Puts on a piece of equipment; anything else is used up. */
  use_item(act) {
    const { hero, refined } = act.player;
    const id = act.whole('id', 1);
    const slot = (itemRow(id)?.equip ?? 0) - 1;
    const [, worn] = SLOTS[slot] ?? [];
    if (hero && worn) {
      const asRefined = act.has('d');
      if (asRefined ? !(id in refined) : !act.count(id)) refuse(Code.noItem);
      hero[worn] = id;
      hero.ds[slot] = asRefined ? 1 : 0;
    } else act.pay({ id, nm: act.has('nm') ? act.whole('nm', 1) : 1 });
  },
});
