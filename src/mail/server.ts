import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature } from '../../gameserver/feature';
import { mails } from '../../gameserver/mails';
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

/** The player's mails, and what comes with them. */
export default feature({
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
