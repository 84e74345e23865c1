import type { ItemAmount } from '../src/core/tables/ItemAmount';
import { Claim } from '../src/mail/rules';
import { fill } from '../src/net/blanks';
import { type MailRecord, mailRecord } from '../src/net/records';
import type { Act } from './Act';
import { perPlayer } from './perPlayer';

const NEW_MAIL = 16;
/** The kind of a mail with something in it. */
export const GIFT_MAIL = 2;
/** How many mails are kept. Those with something to claim are kept in any case. */
const KEPT = 100;

/** The newest comes first. */
export const mails = perPlayer('mails', () => ({ last: 0, list: [] as MailRecord[] }));

type Letter = Pick<MailRecord, 'tp'> &
  Partial<Pick<MailRecord, 'cn' | 'ps' | 'auid' | 'ana' | 'hul' | 'hd'>> & { rw?: readonly MailRecord['rw'][number][] };

/**
 * Writes to the player whose act it is: `server.change(id, (act) => sendMail(act, ...))` writes to somebody else. `rw` is
 * what he can claim.
 */
export function sendMail(act: Act, letter: Letter) {
  const box = mails(act);
  box.last++;
  const cl = letter.rw?.length ? Claim.waits : 0;
  const mail = fill(mailRecord, { ...letter, id: box.last, ct: act.now, cl });
  box.list = [mail, ...box.list].filter(({ cl }, age) => age < KEPT || cl === Claim.waits);
  act.server.push(act.player.id, NEW_MAIL, mail);
}

/** Gives rewards that must not be lost: what the bag has no room for comes by mail. */
export function hand(act: Act, ...items: readonly ItemAmount[]) {
  const fitting = act.giveWhatFits(...items);
  const rw = items.filter((item) => !fitting.includes(item));
  if (rw.length) sendMail(act, { tp: GIFT_MAIL, cn: '背包满了，放不下的东西先放在这里。', rw });
}
