import { holdBusy } from '../../core/views/Overlays';
import type { Oppo, OppoPayment } from '../../host/minigame/Oppo';
import type { KvoPayRecord } from '../KvoPayRecord';
import { type Answers, type KvoPlayer, post, type QuickGameKit } from '../quickGameKit';

const TIMEOUT = 3000;

/** The game's data with OPPO and the Kvo platform. */
interface Game {
  pltAppId: string;
  /** The build's. */
  channel: string | undefined;
  kvoAppid: string;
  packageName: string;
  /** The address at which the Kvo platform is told of players and payments. */
  kvoAuthAddress: string;
}

/**
 * The Kvo platform's kit for OPPO's quick games. OPPO logs the player in and takes the money; the platform records
 * both.
 */
export class oppoKvo implements QuickGameKit {
  /** OPPO's token of the last login. */
  private token = '';

  constructor(
    private readonly oppo: Oppo,
    private readonly game: Game,
  ) {}

  getAuthInfo(answers: Answers<KvoPlayer>) {
    const { pltAppId, channel = '11824', kvoAppid, packageName, kvoAuthAddress } = this.game;
    this.oppo.login({
      pkgName: packageName,
      success: ({ data: { token, uid = '', nickName = '', avatar = '', sex = '', phoneNum = '' } }) => {
        this.token = token;
        const player = { channel, xGameAppid: pltAppId, kvoAppid, uid, nickName, avatar, sex, phoneNum };
        // Newer versions only tell the token, by which the platform then asks OPPO.
        if (!uid) Object.assign(player, { token });
        post(`${kvoAuthAddress}oppojsauth`, player, TIMEOUT, answers);
      },
      fail: answers.fail,
    });
  }

  chooseKVOPay({ asked, success, fail, complete, ...payment }: KvoPayRecord) {
    const { pltAppId, packageName, kvoAuthAddress } = this.game;
    const { token } = this;
    const end = (paid: boolean, error?: unknown) => {
      if (paid) success();
      else fail(error);
      complete();
    };
    const failed = (error: unknown) => end(false, error);
    const ordered = ({ payInfo }: { payInfo: Pick<OppoPayment, 'timestamp' | 'orderNo' | 'paySign'> }) => {
      asked?.();
      this.oppo.pay({
        appId: pltAppId,
        pkgName: packageName,
        token,
        ...payInfo,
        success: (result) => end(Number(result?.code ?? 0) === 0, result),
        fail: failed,
      });
    };
    const order = { ...payment, pltAppId, openId: token };
    post(`${kvoAuthAddress}oppominipropay`, order, TIMEOUT, { success: ordered, fail: failed }, holdBusy());
  }
}
