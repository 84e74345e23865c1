import { features } from '../core/features';
import { loginSteps } from '../core/loginSteps';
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
    features.Network = () => Network;
    features.NetProtocol = () => NetProtocol.share();
    features.UserSystem = () => UserSystem.share();

    loginSteps.bag = (done) => {
      const fill = NetProtocol.share().itemsInfo(0, (_, reply) => {
        const user = UserSystem.share().hostUser();
        if (!user || !ok(reply)) return console.warn('request items info fail.');
        user.sysncItems(reply.is ?? []);
        user.sysncTravelItems(reply.ts);
        user.sysncRefinedItems(reply.ss ?? [], []);
      });
      fill.ended(done);
    };
    // The game begins without the next two, if need be.
    loginSteps.configuration = (done) => {
      const ask = NetProtocol.share().basicConfig((_, reply) => BasicConfig.share().sysncContent(reply));
      ask.ended(() => done());
    };
    loginSteps.socket = (done) => {
      const address = UserSystem.share().hostUser()?.contentBy(game.User_base.socket_address) ?? '';
      Network.createCommonSocket(address, () => done());
    };
  },

  reset() {
    Network.reset();
  },
};
