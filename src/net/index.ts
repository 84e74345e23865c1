import { ThirdWrapper } from '../core/app/ThirdWrapper';
import type { Room } from '../core/room';
import { BasicConfig } from '../core/tables/BasicConfig';
import { game } from '../core/views/game';
import { fillBag } from './fillBag';
import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import { Today } from './Today';
import { UserSystem } from './UserSystem';

export const net: Room = {
  components: {},

  join() {
    ThirdWrapper.uploadShare = (kind, answered, extra) => {
      NetProtocol.share().uploadShare(kind, answered, extra as { ca?: unknown });
    };
  },

  login: {
    player: [(done) => fillBag().ended(done)],
    // The game begins even when these fail.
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

  online(again) {
    const net = NetProtocol.share();
    net.askForPlayer();
    net.read(() => Today.share().catchUp());
    if (again) net.catchUp();
  },
  pushes: {
    11: (message, n) => Network.sysner()(n, message),
    17: () => Today.share().begin(),
    999: () => Network.leave(),
  },

  enter: () => Today.share().begin(),
  catchUp() {
    Today.share().catchUp();
    fillBag();
  },
};
