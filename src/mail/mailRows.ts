import { type Id, isSame } from '../core/tables/Id';
import type { BountyEntry } from '../net/operations/raid';
import type { MailRecord } from '../net/records';
import { BOUNTY } from '../raid/rules';
import { ATTACK_MAIL, Claim } from './rules';

/** A mail, or what can be done to somebody who has attacked the player. */
export type MailRow =
  | { mail: MailRecord; bounty?: undefined; canRevenge?: undefined }
  | { bounty: BountyEntry; canRevenge: boolean; mail?: undefined };

interface Attackers {
  bounties: readonly BountyEntry[];
  canRevenge(attacker: Id): boolean;
}

const timeOf = ({ mail, bounty }: MailRow) => (mail ?? bounty).ct;
const newestFirst = (rows: readonly MailRow[]) => [...rows].sort((a, b) => timeOf(b) - timeOf(a));

/** The player can post this bounty, or has posted it. Those of other players are shown in raids. */
const isOwn = ({ st, duid }: BountyEntry, player: Id) => !st || isSame(duid, player);
/** It stays on top for as long as it runs. */
const isRunning = ({ st, pt, nm }: BountyEntry, now: number) => st === 1 && (pt > now || nm < BOUNTY.raids);

/**
 * The rows of the box: mails, except those already claimed, and bounties, each in place of the latest mail about its
 * attacker.
 */
export function rowsOf(
  mails: readonly MailRecord[],
  { bounties, canRevenge }: Attackers,
  player: Id,
  now: number,
): readonly MailRow[] {
  const left = mails.filter(({ cl }) => cl !== Claim.done);
  const own = bounties.filter((bounty) => isOwn(bounty, player));
  for (const { ouid } of own) {
    const told = left.findIndex(({ tp, auid }) => tp === ATTACK_MAIL && isSame(auid, ouid));
    if (told >= 0) left.splice(told, 1);
  }
  const rows = [
    ...left.map((mail) => ({ mail })),
    ...own.map((bounty) => ({ bounty, canRevenge: canRevenge(bounty.ouid) })),
  ];
  const isPinned = ({ bounty }: MailRow) => !!bounty && isRunning(bounty, now);
  return [...newestFirst(rows.filter(isPinned)), ...newestFirst(rows.filter((row) => !isPinned(row)))];
}
