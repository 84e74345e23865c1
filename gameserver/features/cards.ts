import { CARDS } from '../../src/friends/cards';
import type { Act } from '../Act';
import { feature } from '../feature';
import { part } from '../part';

/** The month whose cards the player has. */
const collection = part('cards', () => ({ month: 0 }));

/** Cards are exchanged month by month; those of the last one are worth nothing. */
function monthOf(act: Act) {
  const date = new Date(act.now);
  const next = new Date(date.getFullYear(), date.getMonth() + 1).getTime();
  const own = collection(act);
  if (own.month && own.month !== next) for (const id of CARDS) if (act.count(id)) act.player.items[id] = 0;
  own.month = next;
  return { pt: next, cm: date.getMonth() + 1 };
}

/** The collection of cards. */
export const cards = feature({ activity_info: monthOf });
