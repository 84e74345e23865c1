import type { Act } from '../../gameserver/Act';
import { mails, sendMail } from '../../gameserver/mails';
import { personBy } from '../../gameserver/people';
import { perPlayer } from '../../gameserver/perPlayer';
import { CARDS } from './cards';
import { CARD_MAIL } from './rules';

/** Until when the player's cards can be exchanged. */
const collection = perPlayer('cards', () => ({ month: 0 }));

/** Cards can be exchanged until the end of the month. Then they are lost, and so are the mails that bring some. */
export function thisMonth(act: Act) {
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

/** Somebody sends the player a card by mail. */
export function bringCard(act: Act, from: number, card: number) {
  thisMonth(act);
  const { na } = personBy(act.server, from)!;
  sendMail(act, { tp: CARD_MAIL, ps: [na, card], auid: from, rw: [{ id: card, nm: 1 }] });
}
