import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { known } from '../../gameserver/config';
import { feature } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { itemRow } from '../../gameserver/tables';
import { ItemId } from '../core/tables/ItemId';
import { PetLv } from '../pets/PetLv';
import { givePet } from '../pets/server';
import { CALL_LEVEL, callers, callPrice, FREE_AFTER, firstCallers, ticketOffer, Way } from './rules';

/** Single calls and calls for ten so far, and when the next single one is free. */
const calls = perPlayer('petCalls', () => ({ ones: 0, tens: 0, free: 0 }));

const settings = known.getData();
const offer = ticketOffer(known.contentBy(settings.luck_draw_item_buy));

function payFor(act: Act, way: Way) {
  const own = calls(act);
  if (way === Way.Ten ? !own.tens : own.free <= act.now) {
    if (way === Way.One) own.free = act.now + FREE_AFTER;
    return;
  }
  const { tickets } = offer ?? refuse(Code.failed);
  act.pay({ id: tickets.id, nm: callPrice(way, known.contentBy(settings.luck_draw)) });
}

/** The least experience of the first ten pets: one piece of food, which the guide asks for, then raises their level. */
const HUNGRY = PetLv[1]!.exp - itemRow(ItemId.PetFood)!.val;

/** Pets that come when they are called. */
export default feature({
  luck_draw_info(act) {
    const { ones, tens, free } = calls(act);
    return { lft: free, nm: ones, tn: tens };
  },

  luck_draw_do(act) {
    const way = act.whole('way', Way.One, Way.Ten) as Way;
    if (act.player.user.ca < CALL_LEVEL) refuse(Code.levelTooLow);
    payFor(act, way);
    const own = calls(act);
    const pets = callers(way, own.ones).map((chances) => act.pickWeighed(chances).id);
    const isFirst = way === Way.Ten && !own.tens;
    const come = isFirst ? firstCallers(pets) : pets;
    if (way === Way.Ten) own.tens++;
    else own.ones++;
    for (const id of come) givePet(act, id);
    if (isFirst) {
      for (const id of come) {
        const pet = act.player.pets[id]!;
        pet.exp = Math.max(pet.exp, HUNGRY);
      }
    }
    return { way, gs: come.map((id) => ({ id, nm: 1, rtp: 1 })), nm: own.ones, lft: own.free };
  },

  buy_pet_item(act) {
    const { goods, tickets, price } = offer ?? refuse(Code.failed);
    const count = act.whole('nm', 1);
    act.pay({ id: ItemId.Gem, nm: price * count });
    act.give(...[goods, tickets].map(({ id, nm }) => ({ id, nm: nm * count })));
    return undefined;
  },
});
