import { Code, refuse } from '../../gameserver/codes';
import { known } from '../../gameserver/config';
import { feature } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { itemRows } from '../../gameserver/tables';
import { ItemId } from '../core/tables/ItemId';
import { HOUR } from '../core/time';
import { save } from '../events/piggyBank.server';
import { hasRoomFor } from '../net/bag';
import { incomeOf } from '../stage/income.server';
import { boxesFor, DOUBLE_FROM, draw, MOST_AT_ONCE, PRIZES, RING, SHARES, SPINS_PER_BOX, TICKET } from './rules';

const machine = perPlayer('fruit', () => ({ tn: 0 }));

/** A box holds one of these, by chance. */
const TREATS = [
  { id: ItemId.Gem, nm: 20 },
  { id: ItemId.QuickBattleTicket, nm: 1 },
  { id: 2010, nm: 1 },
  { id: 3400, nm: 20 },
];

/** It also holds as much gold as the road earns in this time. */
const GOLD_TIME = 2 * HOUR;

/** The fruit machine. */
export default feature({
  get_turn_num: (act) => ({ tn: machine(act).tn }),
  do_turn(act) {
    const stake = act.whole('d', 1, 2);
    if (stake === 2 && act.player.user.ca < DOUBLE_FROM) refuse(Code.levelTooLow);
    const prizes = PRIZES.map(({ id }) => id);
    if (!hasRoomFor(prizes, act.player, itemRows, MOST_AT_ONCE)) refuse(Code.bagFull);
    const stamina = known.contentBy(known.getData().cost_of_vit) ?? 1;
    act.pay({ id: TICKET, nm: stake }, { id: ItemId.Stamina, nm: stamina * stake });
    const index = draw((places) => act.pickWeighed(places));
    act.give(...index.map((place) => ({ id: RING[place]!.id, nm: RING[place]!.nm * stake })));
    machine(act).tn++;
    return { index, tn: machine(act).tn, eid: index.length === MOST_AT_ONCE ? SHARES : 0, m: stake };
  },
  claim_turn_num(act) {
    const own = machine(act);
    if (!boxesFor(own.tn)) refuse(Code.failed);
    own.tn -= SPINS_PER_BOX;
    const gold = incomeOf(act, ItemId.Gold, GOLD_TIME);
    const rw = [{ id: 8101, nm: 500 }, act.pick(TREATS), ...(gold ? [{ id: ItemId.Gold, nm: gold }] : [])];
    act.give(...rw);
    save(act, gold);
    return { tn: own.tn, rw };
  },
});
