import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import { ok } from './operation';
import { UserSystem } from './UserSystem';

/** Loads the whole bag. Refined pieces that the server does not list are removed. */
export const fillBag = () =>
  NetProtocol.share().itemsInfo(0, (status, reply) => {
    if (!ok(reply)) return console.warn('request items info fail.');
    const { is, ts, ss, rv } = reply;
    const known = Object.keys(UserSystem.share().hostUser()?.refinedItems ?? {}).map(Number);
    const gone = ss && known.filter((id) => !ss.some((piece) => piece.id === id));
    // Applied as sync blocks, so that it does not replace newer data.
    Network.sysner()(status, { rv, sg: is, stgs: ts, sss: ss, ss: gone });
  });
