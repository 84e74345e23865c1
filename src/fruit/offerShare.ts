import { zorvPlatform } from '../core/app/zorvPlatform';
import { isFree } from '../core/room';
import { accountService } from '../core/service';
import { ViewMan } from '../core/views/ViewMan';
import { dayStart } from '../events/rules';
import { Network } from '../net/Network';

/** What players tell their friends of, by the platform's number of the share. */
export const Shared = { Luck: 1, Level: 3 } as const;

export function offerShare(what: (typeof Shared)[keyof typeof Shared]) {
  if (isFree() && zorvPlatform.isSupportShare()) ViewMan.share().pushView('TurntableShareView', what);
}

/** When a new level was last offered to be shared. */
const asked = accountService(() => ({ day: 0 }));

/** Only the first of a day brings something, so nobody is asked again after that. */
export function offerLevelShare() {
  const today = dayStart(Network.time());
  if (asked().day === today) return;
  asked().day = today;
  offerShare(Shared.Level);
}
