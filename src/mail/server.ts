import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature, newDay } from '../../gameserver/feature';
import { mails } from '../../gameserver/mails';
import { perPlayer } from '../../gameserver/perPlayer';
import { itemRows } from '../../gameserver/tables';
import { merged } from '../core/tables/ItemAmount';
import { hasRoomFor } from '../net/bag';
import type { MailRecord } from '../net/records';
import { attachmentsOf, Claim } from './rules';

const ALL = -1;

const idsIn = (mail: MailRecord) => attachmentsOf(mail).map(({ id }) => id);

/** Claims each mail whose things have room in the bag. */
function claimAll(act: Act) {
  return mails(act).list.filter((mail) => {
    const waits = mail.cl === Claim.waits && hasRoomFor(idsIn(mail), act.player, itemRows);
    if (waits) act.give(...attachmentsOf(mail));
    return waits;
  });
}

/** Mails without anything to claim are kept for so many days on which the player comes, today included. */
const READ = 3;
const visits = perPlayer('mailDays', () => ({ days: [] as number[] }));

function clearOld(act: Act, day: number) {
  const own = visits(act);
  own.days = [day, ...own.days].slice(0, READ);
  const since = own.days[READ - 1] ?? 0;
  const box = mails(act);
  box.list = box.list.filter(({ cl, ct }) => ct >= since || cl === Claim.waits);
}

/** The player's mails, and what comes with them. */
export default feature({
  [newDay]: clearOld,
  message_info(act) {
    const tp = act.whole('tp', ALL);
    return { is: mails(act).list.filter((one) => tp === ALL || one.tp === tp) };
  },
  /** Claims one mail, which then leaves the box. */
  message_get(act) {
    const id = act.whole('id', 1);
    const box = mails(act);
    const claimed = box.list.find((one) => one.id === id && one.cl === Claim.waits) ?? refuse(Code.failed);
    act.give(...attachmentsOf(claimed));
    box.list = box.list.filter((one) => one !== claimed);
    return { id };
  },
  message_get_all(act) {
    const claimed = claimAll(act);
    const rgs = merged(claimed.map(attachmentsOf));
    for (const one of claimed) one.cl = Claim.done;
    return { ids: claimed.map(({ id }) => id), rgs };
  },
});
