import type { RewardedVideo } from './WeChat';

/** How most calls answer. */
interface Answers<T> {
  success?(result: T): void;
  fail?(message: string, code: number): void;
}

export interface VivoPlayer {
  openid: string;
  id: string;
  unionid: string;
  nickname: string;
  avatar: string;
}

/** The accounts, payments and videos of VIVO's quick games, as far as the game calls them. */
export interface Vivo {
  /** Asks the player, unless he has agreed before. The token runs out after some weeks. */
  authorize(options: { type: 'token' } & Answers<{ accessToken: string }>): void;
  getProfile(options: { token: string } & Answers<VivoPlayer>): void;
  /** `orderInfo` is what the order's maker has signed. */
  pay(options: { orderInfo: string } & Answers<unknown>): void;
  createRewardedVideoAd(options: { posId: string }): RewardedVideo;
}
