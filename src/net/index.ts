import { ThirdWrapper } from '../core/app/ThirdWrapper';
import type { Room } from '../core/room';
import { BasicConfig } from '../core/tables/BasicConfig';
import { game } from '../core/views/game';
import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import { ok } from './operation';
import { UserSystem } from './UserSystem';

export const net: Room = {
  components: {},

  join() {
    ThirdWrapper.uploadShare = (kind, answered, extra) => {
      NetProtocol.share().uploadShare(kind, answered, extra as { ca?: unknown });
    };
  },

  login: {
    player: [
      (done) => {
        const fill = NetProtocol.share().itemsInfo(0, (_, reply) => {
          const user = UserSystem.share().hostUser();
          if (!user || !ok(reply)) return console.warn('request items info fail.');
          user.sysncItems(reply.is ?? []);
          user.sysncTravelItems(reply.ts);
          user.sysncRefinedItems(reply.ss ?? [], []);
        });
        fill.ended(done);
      },
    ],
    // The game begins without these, if need be.
    news: [
      (done) => {
        const ask = NetProtocol.share().basicConfig((_, reply) => BasicConfig.share().sysncContent(reply));
        ask.ended(() => done());
      },
      (done) => {
        const address = UserSystem.share().hostUser()?.contentBy(game.User_base.socket_address) ?? '';
        Network.createCommonSocket(address, () => done());
      },
    ],
  },

  pushes: {
    11: (message, n) => Network.sysner()(n, message),
    999: () => Network.leave(),
  },

  reset() {
    Network.reset();
  },
};
