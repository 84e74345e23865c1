import type { Id } from '../core/tables/Id';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { attacksLeft, Supply } from './rules';
import { SimpleLoader } from './SimpleLoader';
import { SligshotSystem } from './SligshotSystem';

/** Goes on with the open raid, or to a castle that the server picks. */
export function startRaid() {
  whileAttacksAreLeft(() => load('fight'));
}

/** Attacks the castle of somebody who has attacked the player. */
export function startRevenge(userId: Id) {
  whileAttacksAreLeft(() => {
    SimpleLoader.share().setLoaderData({ userId });
    load('revenge');
  });
}

/** Beyond the day's attacks, which the server counts, each takes a permit from the bag. */
function whileAttacksAreLeft(go: () => void) {
  const permits = UserSystem.share().hostUser()?.numByItem(Supply.permit) ?? 0;
  NetProtocol.share()
    .friendSlaveInfo((_, reply) => {
      if (!ok(reply)) return game.toast?.show('TID_NET_ERROR_DESC');
      if (attacksLeft(reply.fatk, permits)) go();
      else whileOneIsOpen(go);
    })
    .ended(holdBusy());
}

/** After the day's last attack its raid can still be open, and then goes on. */
function whileOneIsOpen(go: () => void) {
  const letGo = holdBusy();
  SligshotSystem.share().restore((found) => {
    letGo();
    if (found) go();
    else game.toast?.show('TID_FIGHT_1');
  });
}

function load(kind: 'fight' | 'revenge') {
  const loader = SimpleLoader.share();
  loader.setLoaderType(kind);
  Network.setDelaySysner(false);
  ViewMan.share().translateView('LoadingView', { loader, openView: 'SlingshotFightView' });
}
