import { CARDS } from '../../src/friends/cards';
import { CARD_MAIL, prizeOf } from '../../src/mail/rules';
import type { Act } from '../Act';
import { announce } from '../announce';
import { Code, refuse } from '../codes';
import { known } from '../config';
import { did } from '../deeds';
import { feature } from '../feature';
import { areFriends } from '../friendships';
import { mails, sendMail } from '../mails';
import { soon, thanks } from '../neighbours';
import { daily, part } from '../part';
import { isComputer, personBy } from '../people';

/** Until when the player's cards can be exchanged. */
const collection = part('cards', () => ({ month: 0 }));

/** The computer's players have one card a day to give back. */
const returned = daily('cardsReturned', () => ({ done: false }));

/** Cards are exchanged month by month; those of the last one are worth nothing, and so are the mails that bring them. */
function thisMonth(act: Act) {
  const date = new Date(act.now);
  const next = new Date(date.getFullYear(), date.getMonth() + 1).getTime();
  const own = collection(act);
  if (own.month && own.month !== next) {
    for (const id of CARDS) if (act.count(id)) act.player.items[id] = 0;
    const box = mails(act);
    box.list = box.list.filter(({ tp }) => tp !== CARD_MAIL);
  }
  own.month = next;
  return { pt: next, cm: date.getMonth() + 1 };
}

/** A card comes by mail. */
function bring(act: Act, from: number, card: number) {
  thisMonth(act);
  const { na } = personBy(act.server, from)!;
  sendMail(act, { tp: CARD_MAIL, ps: [na, card], auid: from, rw: [{ id: card, nm: 1 }] });
}

function give(act: Act, friend: number, card: number) {
  const { server, player } = act;
  if (!isComputer(friend)) return server.change(friend, (other) => bring(other, player.id, card));
  soon(server, player.id, friend, (later) => {
    if (!returned(later).done) bring(later, friend, later.pick(CARDS));
    returned(later).done = true;
    return thanks(later, friend);
  });
}

/** The collection of cards. */
export const cards = feature({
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
