import type { Oppo, OppoError, OppoPayment, OppoPlayer, OppoVideo } from '../minigame/Oppo';
import { later } from './TestWeChat';

/**
 * A player's OPPO phone, for tests and for the page in which the quick game's package is played. By default it behaves
 * as up to version 1040, with `isNewer` as OPPO documents it from version 1051 on.
 */
export class TestOppo implements Oppo {
  /** The player's account. */
  player = {
    uid: 'ann',
    nickName: '小安&小贝',
    avatar: 'https://heads.test/ann?size=96',
    sex: 'F',
    phoneNum: '',
    token: 'token+of/ann',
  } satisfies OppoPlayer;
  /** Errors with which calls fail; with "silence" they are never answered. */
  readonly faults: { login?: OppoError | 'silence'; pay?: OppoError | 'silence' } = {};
  /** The code of a payment that has not failed: 0 means paid. */
  payCode = 0;
  /** The code of the error that the next videos fail to load with. */
  videoFault: number | null = null;

  // What the game has done
  readonly payments: OppoPayment[] = [];
  /** The app whose videos are shown. */
  adApp: string | null = null;
  /** The place of the video that plays. */
  get playing() {
    return this.video?.place ?? null;
  }

  private video: TestVideo | null = null;

  constructor(private readonly isNewer = false) {
    // Newer versions show videos without `initAdService`.
    if (isNewer) Object.assign(this, { initAdService: undefined, adApp: 'any' });
  }

  /** The player closes the video: at its end or before it. */
  closeVideo(isEnded: boolean) {
    if (!this.video) throw new Error('no video plays');
    const { video } = this;
    this.video = null;
    video.closed({ isEnded });
  }

  login(options: Parameters<Oppo['login']>[0]) {
    const { token } = this.player;
    this.answer('login', options, { data: this.isNewer ? { token } : this.player });
  }

  pay({ success, fail, ...payment }: Parameters<Oppo['pay']>[0]) {
    this.payments.push(payment);
    this.answer('pay', { success, fail }, this.isNewer ? {} : { code: this.payCode });
  }

  private answer<T>(
    call: 'login' | 'pay',
    { success, fail }: { success?(result: T): void; fail?(error: OppoError): void },
    result: T,
  ) {
    const fault = this.faults[call];
    if (fault === 'silence') return;
    later(() => (fault ? fail?.(fault) : success?.(result)));
  }

  initAdService({ appId, success }: Parameters<Oppo['initAdService']>[0]) {
    this.adApp = appId;
    later(() => success?.({}));
  }

  createRewardedVideoAd({ posId, adUnitId }: { posId?: string; adUnitId?: string }): OppoVideo {
    return new TestVideo((this.isNewer ? adUnitId : posId) ?? '', this.isNewer, {
      fault: () => (this.adApp ? this.videoFault : 10001),
      play: (video) => {
        this.video = video;
      },
    });
  }
}

class TestVideo implements OppoVideo {
  private loaded = () => {};
  private failed = (_error: OppoError) => {};
  closed = (_result: { isEnded: boolean }) => {};
  private isLoaded = false;

  constructor(
    readonly place: string,
    private readonly isNewer: boolean,
    private readonly player: { fault(): number | null; play(video: TestVideo): void },
  ) {}

  load() {
    const fault = this.player.fault();
    this.isLoaded = fault === null;
    later(() => (fault === null ? this.loaded() : this.fail(fault)));
    if (!this.isNewer) return undefined;
    return fault === null ? Promise.resolve() : Promise.reject(new Error(`${fault}`));
  }
  show() {
    if (this.isLoaded) this.player.play(this);
    else this.fail(20012);
    this.isLoaded = false;
    return undefined;
  }
  private fail(code: number) {
    this.failed(this.isNewer ? { errCode: code, errMsg: '' } : { code, msg: '' });
  }

  onLoad(listener: () => void) {
    this.loaded = listener;
  }
  onClose(listener: typeof this.closed) {
    this.closed = listener;
  }
  onError(listener: typeof this.failed) {
    this.failed = listener;
  }
}
