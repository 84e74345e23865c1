import type { QuickGame } from './quickGame';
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

/** What VIVO's phones have in other forms than those of the other hosts. */
type Own =
  | 'getSystemInfoSync'
  | 'getStorageSync'
  | 'setStorageSync'
  | 'removeStorageSync'
  | 'env'
  | 'getFileSystemManager'
  | 'downloadFile'
  | 'setClipboardData';

/** The phone itself. Its files go by addresses: "internal://" for what the game keeps, "/" for its package. */
export interface VivoPhone extends Omit<QuickGame, Own> {
  getSystemInfoSync(): {
    osType: string;
    osVersionName: string;
    platformVersionName: string;
    model: string;
    language: string;
    screenWidth: number;
    screenHeight: number;
    pixelRatio: number;
  };

  getStorageSync(options: { key: string }): string;
  setStorageSync(options: { key: string; value: string }): void;
  deleteStorageSync(options: { key: string }): void;

  readFile(options: { uri: string; encoding: 'binary' } & Answers<{ text: ArrayBuffer }>): void;
  listDir(options: { uri: string } & Answers<{ fileList: readonly { uri: string }[] }>): void;
  accessFile(options: { uri: string } & Answers<unknown>): void;
  moveFile(options: { srcUri: string; dstUri: string } & Answers<unknown>): void;
  deleteFile(options: { uri: string } & Answers<unknown>): void;
  /** Not every version tells the status of a file that has come. */
  download(options: { url: string } & Answers<{ tempFilePath: string; statusCode?: number }>): void;

  setClipboardData(options: { text: string }): void;
}
