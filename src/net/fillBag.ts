import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import { ok } from './operation';

/** Brings the bag up to date as a whole. */
export const fillBag = () =>
  NetProtocol.share().itemsInfo(0, (status, reply) => {
    if (!ok(reply)) return console.warn('request items info fail.');
    const { is = [], ts = [], ss = [], rv } = reply;
    // Like any other news, so that it takes back nothing newer.
    Network.sysner()(status, { rs: 0, rv, sg: is, stgs: ts, sss: ss });
  });
