import type { Vivo, VivoPlayer } from '../minigame/Vivo';
import type { RewardedVideo } from '../minigame/WeChat';

const soon = (then: () => void) => void Promise.resolve().then(then);

/** VIVO's accounts, payments and videos for tests and for played packages. The fields say how each call ends. */
export class TestVivo implements Vivo {
  player: VivoPlayer = {
    openid: 'open-ann',
    id: 'vivo-ann',
    unionid: 'union-ann',
    nickname: '小安&小贝',
    avatar: 'https://heads.test/ann.png?size=96',
  };
  /** Whether the player lets the game know who he is. */
  agrees = true;
  /** The token by which he is known now; an older one has run out. */
  token = 'vivo-token-1';
  /** Null without an end. */
  payment: 'paid' | 'refused' | null = 'paid';
  /** An error's code when nothing is shown. */
  video: 'seen' | 'left' | number = 'seen';

  // What the game has asked
  authorizations = 0;
  readonly payments: string[] = [];

  authorize({ success, fail }: Parameters<Vivo['authorize']>[0]) {
    this.authorizations++;
    const { agrees, token } = this;
    soon(() => (agrees ? success?.({ accessToken: token }) : fail?.('refused', 201)));
  }

  getProfile({ token, success, fail }: Parameters<Vivo['getProfile']>[0]) {
    const isKnown = token === this.token;
    soon(() => (isKnown ? success?.(this.player) : fail?.('token has run out', 200)));
  }

  pay({ orderInfo, success, fail }: Parameters<Vivo['pay']>[0]) {
    const end = this.payment;
    this.payments.push(orderInfo);
    soon(() => {
      if (end === 'paid') success?.({});
      else if (end) fail?.('cancelled', -2);
    });
  }

  createRewardedVideoAd(): RewardedVideo {
    const heard = { close: (_?: { isEnded: boolean }) => {}, error: (_: { errCode: number; errMsg: string }) => {} };
    return {
      load: async () => {
        if (typeof this.video !== 'number') return;
        heard.error({ errCode: this.video, errMsg: '' });
        throw new Error('no video');
      },
      show: async () => soon(() => heard.close({ isEnded: this.video === 'seen' })),
      onClose(listener) {
        heard.close = listener;
      },
      onError(listener) {
        heard.error = listener;
      },
    };
  }
}
