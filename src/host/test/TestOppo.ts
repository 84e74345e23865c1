import type { Oppo, OppoError, OppoPayment, OppoPlayer, OppoVideo } from '../minigame/Oppo';

const soon = (then: () => void) => void Promise.resolve().then(then);

/** OPPO's accounts, payments and videos for tests and for played packages. The fields say how each call ends. */
export class TestOppo implements Oppo {
  /** Who plays; an error when the host does not tell. */
  player: OppoPlayer | OppoError = {
    uid: 'oppo-ann',
    nickName: '小安&小贝',
    avatar: 'https://heads.test/ann.png?size=96',
    sex: 'F',
    phoneNum: '',
    token: 'oppo token+1',
  };
  /** The code by which a payment ends, 0 when the player has paid; an error when he does not; null without an end. */
  payment: number | OppoError | null = 0;
  /** An error's code when nothing is shown. */
  video: 'seen' | 'left' | number = 'seen';

  // What the game has asked
  readonly payments: OppoPayment[] = [];
  /** The places of videos that were made. */
  readonly places: string[] = [];
  /** The app whose videos are shown. */
  adService = '';

  login({ pkgName, success, fail }: Parameters<Oppo['login']>[0]) {
    const { player } = this;
    soon(() => {
      if (!pkgName) fail?.({ code: 10001, msg: 'no package' });
      else if ('uid' in player) success?.({ data: player });
      else fail?.(player);
    });
  }

  pay({ success, fail, ...payment }: Parameters<Oppo['pay']>[0]) {
    const end = this.payment;
    this.payments.push(payment);
    soon(() => {
      if (typeof end === 'number') success?.({ code: end });
      else if (end) fail?.(end);
    });
  }

  initAdService({ appId, success }: Parameters<Oppo['initAdService']>[0]) {
    this.adService = appId;
    soon(() => success?.({}));
  }

  createRewardedVideoAd({ posId }: { posId: string }): OppoVideo {
    this.places.push(posId);
    const heard = {
      load: () => {},
      close: (_: { isEnded: boolean }) => {},
      error: (_: { code: number; msg: string }) => {},
    };
    let isLoaded = false;
    const fail = (code: number) => soon(() => heard.error({ code, msg: '' }));
    return {
      load: () => {
        if (!this.adService) return fail(10001);
        if (typeof this.video === 'number') return fail(this.video);
        isLoaded = true;
        soon(() => heard.load());
      },
      show: () => {
        if (!isLoaded) return fail(20012);
        isLoaded = false;
        soon(() => heard.close({ isEnded: this.video === 'seen' }));
      },
      onLoad(listener) {
        heard.load = listener;
      },
      onClose(listener) {
        heard.close = listener;
      },
      onError(listener) {
        heard.error = listener;
      },
    };
  }
}
