import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import { ok } from './operation';
import { UserSystem } from './UserSystem';

/** Brings the bag up to date as a whole: refined pieces that the server does not list are gone. */
export const fillBag = () =>
  NetProtocol.share().itemsInfo(0, (status, reply) => {
    if (!ok(reply)) return console.warn('request items info fail.');
    const { is, ts, ss, rv } = reply;
    const known = Object.keys(UserSystem.share().hostUser()?.refinedItems ?? {}).map(Number);
    const gone = ss && known.filter((id) => !ss.some((piece) => piece.id === id));
    // Like any other news, so that it takes back nothing newer.
    Network.sysner()(status, { rv, sg: is, stgs: ts, sss: ss, ss: gone });
  });
