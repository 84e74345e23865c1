import type { Vivo, VivoPlayer } from '../minigame/Vivo';
import type { RewardedVideo } from '../minigame/WeChat';
import { later, TestVideo } from './TestWeChat';

type Fault = { message: string; code: number } | 'silence';

/** A player's VIVO phone, for tests and for the page in which the quick game's package is played. */
export class TestVivo implements Vivo {
  /** Who plays. */
  player: VivoPlayer = {
    openid: 'open-ann',
    id: 'ann',
    unionid: 'union-ann',
    nickname: '小安&小贝',
    avatar: 'https://heads.test/ann?size=96',
  };
  /** By which the player is known; those of before have run out. */
  token = 'token+of/ann';
  /** Calls that fail, each with its error, or that are never answered. */
  readonly faults: { authorize?: Fault; getProfile?: Fault; pay?: Fault } = {};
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

  /** The player closes the video: at its end, before it, or in a host that does not tell. */
  closeVideo(isEnded?: boolean) {
    if (!this.video) throw new Error('no video plays');
    const { video } = this;
    this.video = null;
    video.close(isEnded === undefined ? undefined : { isEnded });
  }

  authorize(options: Parameters<Vivo['authorize']>[0]) {
    this.authorizations++;
    this.answer(this.faults.authorize, options, { accessToken: this.token });
  }
  getProfile(options: Parameters<Vivo['getProfile']>[0]) {
    const hasRunOut = options.token !== this.token && { message: 'the token has run out', code: 202 };
    this.answer(this.faults.getProfile ?? (hasRunOut || undefined), options, this.player);
  }
  pay(options: Parameters<Vivo['pay']>[0]) {
    this.payments.push(options.orderInfo);
    this.answer(this.faults.pay, options, {});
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
