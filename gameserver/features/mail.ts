/*
 * Lists the player's mails and hands out what is attached, singly or all at once. Only a mail
 * whose claim still waits pays anything. A single claim takes the mail out of the box, while
 * claiming all leaves the mails there, marked as done.
 */
import { attachmentsOf, Claim, merged } from '../../src/mail/rules';
import { hasRoomFor } from '../../src/net/bag';
import type { MailRecord } from '../../src/net/records';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { feature } from '../feature';
import { mails } from '../mails';
import { itemRows } from '../tables';

const ALL = -1;

const idsIn = (mail: MailRecord) => attachmentsOf(mail).map(({ id }) => id);

/** Takes what the bag has room for, one mail after the other. */
function claimAll(act: Act) {
  // This filter also gives: each mail is checked after the earlier ones have been handed out, so
  // when room is short the order of the list decides.
  return mails(act).list.filter((mail) => {
    const waits = mail.cl === Claim.waits && hasRoomFor(idsIn(mail), act.player, itemRows);
    if (waits) act.give(...attachmentsOf(mail));
    return waits;
  });
}

/** The player's mails, and what comes with them. */
export const mail = feature({
  message_info(act) {
    const tp = act.whole('tp', ALL);
    return { is: mails(act).list.filter((one) => tp === ALL || one.tp === tp) };
  },
  /** A mail has done its work with that. */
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
    // These are the same objects as in the box, so the mark stays there and keeps them from paying
    // again. Mails that found no room go on waiting.
    for (const one of claimed) one.cl = Claim.done;
    return { ids: claimed.map(({ id }) => id), rgs };
  },
});
