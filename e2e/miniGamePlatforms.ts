import type { GameServer } from '../gameserver/GameServer';
import type { HttpReply, HttpRequest } from '../src/host/host';
import { kvoHost as oppoKvoHost, oppoSettings } from '../src/platform/oppo/test/kvoHost';
import { orderService, kvoHost as vivoKvoHost, vivoSettings } from '../src/platform/vivo/test/farEnds';
import { KvoHosts, kvoSettings } from '../src/platform/wechat/test/KvoHosts';
import { costOf } from '../src/shop/payments.server';
import type { MiniGameName } from '../tools/packages';

/** The hosts of the platform that stands behind a mini-game. */
interface Platform {
  /** The package's settings, with the address of these hosts. */
  settings(address: string): Record<string, string>;
  /** Null leaves the request without an answer. */
  answer(request: HttpRequest): HttpReply | null;
}

const VIDEOS = { videoStamina: 'ad-stamina' };

/** By mini-game; each tells the game server of payments. */
export const platforms: Readonly<Record<MiniGameName, (server: GameServer) => Platform>> = {
  wechat(server) {
    const hosts = new KvoHosts();
    hosts.payKey = 'key';
    hosts.onPaid = (order) => {
      server.answer({ method: 'POST', address: `http://game.test/test/pay?order=${order}`, timeout: 0 });
    };
    const game = {
      wxAppId: 'wx-game',
      appId: '77',
      appkey: hosts.payKey,
      gamePage: 'https://games.test/m/game/?gid=1',
    };
    return { settings: (address) => ({ ...kvoSettings(address), ...game, ...VIDEOS }), answer: hosts.answer };
  },
  oppo: () => ({ settings: (address) => ({ ...oppoSettings(address), ...VIDEOS }), answer: oppoKvoHost }),
  vivo: (server) => ({
    settings: vivoSettings,
    answer: (request) => vivoKvoHost(request) ?? orderService(request, (order) => costOf(server, order)),
  }),
};
