import type { Vivo, VivoPlayer } from '../minigame/Vivo';
import type { RewardedVideo } from '../minigame/WeChat';
import { later, TestVideo } from './TestWeChat';

type Fault = { message: string; code: number } | 'silence';

/**
 * A player's VIVO phone, for tests and for the page in which the quick game's package is played. The older one follows
 * VIVO's first documents, the newer one what its makers have advised since: a login that tells servers alone who it is.
 */
export class TestVivo implements Vivo {
  /** Who plays. */
  player = {
    openid: 'open-ann',
    id: 'ann',
    unionid: 'union-ann',
    nickname: '小安&小贝',
    avatar: { small: 'https://heads.test/ann?size=32', large: 'https://heads.test/ann?size=96' },
  } satisfies VivoPlayer;
  /** By which the player is known; those of before have run out. */
  token = 'token+of/ann';
  /** Calls that fail, each with its error, or that are never answered. */
  readonly faults: { authorize?: Fault; getProfile?: Fault; pay?: Fault } = {};
  /** The player leaves the payment. */
  cancels = false;
  /** What the next videos fail to load with. */
  videoFault: { errMsg: string; errCode: number } | null = null;

  // What the game has done
  /** How often the player was asked whether the game may know him. */
  authorizations = 0;
  /** The orders that he was to pay. */
  readonly payments: string[] = [];
  /** The place of the video that plays. */
  get playing() {
    return this.video?.adUnitId ?? null;
  }

  private video: TestVideo | null = null;
  /** The player has agreed that the game may know more of him than his number. */
  private isOpen = false;

  constructor(private readonly isNewer = false) {}

  /** The player closes the video: at its end, before it, or in a host that does not tell. */
  closeVideo(isEnded?: boolean) {
    if (!this.video) throw new Error('no video plays');
    const { video } = this;
    this.video = null;
    video.close(isEnded === undefined ? undefined : { isEnded });
  }

  authorize(options: Parameters<Vivo['authorize']>[0]) {
    const isUnknown = this.isNewer && { message: 'Get AppId Failed', code: 200 };
    if (!isUnknown) this.authorizations++;
    this.isOpen = options.scope === 'scope.baseProfile';
    this.answer(this.faults.authorize ?? (isUnknown || undefined), options, { accessToken: this.token });
  }
  login(options: Parameters<Vivo['login']>[0]) {
    this.answer(this.faults.authorize, options, { data: { token: this.token } });
  }
  getProfile(options: Parameters<Vivo['getProfile']>[0]) {
    const hasRunOut = options.token !== this.token && { message: 'the token has run out', code: 202 };
    const { openid } = this.player;
    const told = this.isOpen || this.authorizations === 0 ? this.player : { openid };
    this.answer(this.faults.getProfile ?? (hasRunOut || undefined), options, told);
  }
  pay({ orderInfo, cancel, ...end }: Parameters<Vivo['pay']>[0]) {
    this.payments.push(orderInfo);
    if (this.cancels) later(() => cancel?.());
    else this.answer(this.faults.pay, end, {});
  }

  private answer<T>(
    fault: Fault | undefined,
    { success, fail }: { success?(result: T): void; fail?(message: string, code: number): void },
    result: T,
  ) {
    if (fault === 'silence') return;
    later(() => (fault ? fail?.(fault.message, fault.code) : success?.(result)));
  }

  createRewardedVideoAd({ posId }: { posId: string }): RewardedVideo {
    return new TestVideo(posId, {
      fault: () => this.videoFault,
      play: (video) => {
        this.video = video;
      },
    });
  }
}
