import type { Vivo, VivoPlayer } from '../minigame/Vivo';
import type { RewardedVideo } from '../minigame/WeChat';
import { later, TestVideo } from './TestWeChat';

type Fault = { message: string; code: number } | 'silence';

/**
 * A player's VIVO phone, for tests and for the page in which the quick game's package is played. By default it behaves
 * as VIVO first documented it; with `isNewer` its login tells only servers who the player is.
 */
export class TestVivo implements Vivo {
  /** The player's account. */
  player = {
    openid: 'open-ann',
    id: 'ann',
    unionid: 'union-ann',
    nickname: '小安&小贝',
    avatar: { small: 'https://heads.test/ann?size=32', large: 'https://heads.test/ann?size=96' },
  } satisfies VivoPlayer;
  /** The player's present token; earlier ones have expired. */
  token = 'token+of/ann';
  /** Errors with which calls fail; with "silence" they are never answered. */
  readonly faults: { authorize?: Fault; getProfile?: Fault; pay?: Fault } = {};
  /** Set when the player cancels his payments. */
  cancels = false;
  /** The error with which the next videos fail to load. */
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
  /** Whether the player has agreed to tell the game more than his id. */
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
