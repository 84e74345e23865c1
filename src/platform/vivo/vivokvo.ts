import { formatDate } from '../../core/texts/TimeFormat';
import { holdBusy } from '../../core/views/Overlays';
import { host } from '../../host/host';
import type { Vivo, VivoPlayer } from '../../host/minigame/Vivo';
import { REQUEST_TIMEOUT } from '../../net/settings';
import type { KvoPayRecord } from '../KvoPayRecord';
import { type Answers, type KvoPlayer, post, type QuickGameKit } from '../quickGameKit';

/** The key of VIVO's stored token, so that the player is asked only once. */
const TOKEN = 'vivoToken';

/** VIVO's code for a game that it does not authorize. */
const NO_APP = 200;

/** The game's data with VIVO and the Kvo platform. */
interface Game {
  pltAppId: string;
  channel: string;
  packageName: string;
  /** The address at which the Kvo platform is told of players. */
  kvoAuthAddress: string;
  /** The address of the service that signs orders. */
  orderAddress: string;
}

/**
 * The Kvo platform's kit for VIVO's quick games. VIVO logs the player in and takes the money; the platform records
 * both.
 */
export class vivokvo implements QuickGameKit {
  constructor(
    private readonly vivo: Vivo,
    private readonly game: Game,
  ) {}

  /** Logs in with the stored token. If it has expired, the player is asked again, once. */
  getAuthInfo(answers: Answers<KvoPlayer>) {
    const token = host.storage.get(TOKEN);
    if (token) this.logIn(token, answers, () => this.getVivoToken(answers));
    else this.getVivoToken(answers);
  }

  getVivoToken(answers: Answers<KvoPlayer>) {
    // Newer versions do not authorize every game, or lack a call; there the other login is used.
    const fail = (reason: unknown, code?: number) =>
      typeof reason === 'string' && code !== NO_APP ? answers.fail(reason) : this.logInUnseen(answers);
    const agreed = ({ accessToken }: { accessToken: string }) => {
      host.storage.set(TOKEN, accessToken);
      this.logIn(accessToken, answers, fail);
    };
    this.vivo.authorize({ type: 'token', scope: 'scope.baseProfile', success: agreed, fail });
  }

  /** Logs in without asking the player. Only servers can use the token, so the platform asks VIVO who he is. */
  private logInUnseen(answers: Answers<KvoPlayer>) {
    const success = ({ data, token = data?.token ?? '' }: { data?: { token: string }; token?: string }) =>
      this.tell({ openid: '' }, answers, { token });
    this.vivo.login({ success, fail: answers.fail });
  }

  private logIn(token: string, answers: Answers<KvoPlayer>, refused: (error: unknown) => void) {
    const known = (player: VivoPlayer) => this.tell(player, answers);
    const fail = (error: unknown) => {
      this.forget();
      refused(error);
    };
    this.vivo.getProfile({ token, success: known, fail });
  }

  private tell(who: VivoPlayer, answers: Answers<KvoPlayer>, more = {}) {
    const { pltAppId, channel, kvoAuthAddress } = this.game;
    const { openid, id = '', unionid = '', nickname = '', avatar = '' } = who;
    // Some versions have a picture for each size; the last is the largest.
    const picture = typeof avatar === 'string' ? avatar : (Object.values(avatar).at(-1) ?? '');
    const player = { channel, appid: pltAppId, openid, id, unionid, nickname, avatar: picture, ...more };
    post(`${kvoAuthAddress}thvivokuaiyouxi`, player, REQUEST_TIMEOUT, answers);
  }

  /** Makes the next login ask the player again. */
  forget() {
    host.storage.remove(TOKEN);
  }

  chooseKVOPay({ asked, success, fail, complete, ...payment }: KvoPayRecord) {
    const pay = ({ sig }: { sig: string }) => {
      asked?.();
      this.vivo.pay({
        orderInfo: sig,
        success: () => {
          success();
          complete();
        },
        fail,
        cancel: () => fail('cancelled'),
      });
    };
    post(this.game.orderAddress, this.orderFor(payment), REQUEST_TIMEOUT, { success: pay, fail }, holdBusy());
  }

  private orderFor({
    appId,
    accountId,
    subject,
    amount,
    cpOrderId,
  }: Omit<KvoPayRecord, 'success' | 'fail' | 'complete'>) {
    const { channel, packageName } = this.game;
    const sdkmemo = {
      channelId: channel,
      version: '1.0.0',
      signMethod: 'MD5',
      signature: '',
      packageName,
      cpOrderNumber: cpOrderId,
      notifyUrl: '',
      orderTime: formatDate(new Date(host.now()), 'yyyyMMddhhmmss'),
      orderAmount: (amount / 100).toFixed(2),
      orderTitle: subject,
      orderDesc: subject,
    };
    return {
      gameid: appId,
      areaid: '0',
      userid: accountId,
      username: '',
      roleid: '',
      proid: '',
      proname: subject,
      pronum: 1,
      price: amount,
      channel: 1422,
      memo: '',
      sign: '',
      ip: '',
      sdkmemo: JSON.stringify(sdkmemo),
    };
  }
}
