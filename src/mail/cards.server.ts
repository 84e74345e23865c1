import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { known } from '../../gameserver/config';
import { did } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { isComputer } from '../../gameserver/people';
import { daily } from '../../gameserver/perPlayer';
import { announce } from '../chat/announce.server';
import { areFriends } from '../friends/friendships.server';
import { soon, thanks } from '../friends/neighbours.server';
import { CARDS } from './cards';
import { bringCard, thisMonth } from './collection.server';
import { prizeOf } from './rules';

/** The computer's players together give one card a day in return. */
const returned = daily('cardsReturned', () => ({ done: false }));

function give(act: Act, friend: number, card: number) {
  const { server, player } = act;
  if (!isComputer(friend)) return server.change(friend, (other) => bringCard(other, player.id, card));
  soon(server, player.id, friend, (later) => {
    if (!returned(later).done) bringCard(later, friend, later.pick(CARDS));
    returned(later).done = true;
    return thanks(later, friend);
  });
}

/** The collection of cards. */
export default feature({
  activity_info: thisMonth,
  activity_ex(act) {
    thisMonth(act);
    act.pay(...CARDS.map((id) => ({ id, nm: 1 })));
    const prize = prizeOf(known, act.now);
    act.give(...prize);
    did(act, 'cardPrize');
    if (prize.length) announce(act, 'prize', prize.at(-1)!.id);
  },
  give_patch(act) {
    const [friend, card] = [act.whole('uid', 1), act.whole('gid', CARDS[0], CARDS.at(-1))];
    if (!areFriends(act, friend)) refuse(Code.noSuchPlayer);
    act.pay({ id: card, nm: 1 });
    give(act, friend, card);
  },
});
