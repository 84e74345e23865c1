import type { BrowserLine } from './lineOf';
import type { QuickGame } from './quickGame';
import type { VivoSound } from './vivoSound';
import type { RewardedVideo } from './WeChat';

/** How most calls answer. */
interface Answers<T> {
  success?(result: T): void;
  fail?(message: string, code: number): void;
}

export interface VivoPlayer {
  openid: string;
  id?: string;
  unionid?: string;
  nickname?: string;
  /** An address, or one for each size. */
  avatar?: string | Readonly<Record<string, string>>;
}

/** The accounts, payments and videos of VIVO's quick games, as far as the game calls them. */
export interface Vivo {
  /** Asks the player, unless he has agreed before. The token runs out after some weeks. */
  authorize(options: { type: 'token'; scope: 'scope.baseProfile' } & Answers<{ accessToken: string }>): void;
  getProfile(options: { token: string } & Answers<VivoPlayer>): void;
  /** The newer login: VIVO tells only servers who the player is, by the token, which can be used once. */
  login(options: Answers<{ data?: { token: string }; token?: string }>): void;
  /** `orderInfo` is signed by the service that made the order. */
  pay(options: { orderInfo: string; cancel?(): void } & Answers<unknown>): void;
  createRewardedVideoAd(options: { posId: string }): RewardedVideo | undefined;
}

/** Calls that have another form here than on the other hosts. */
type Own =
  | 'getSystemInfoSync'
  | 'getStorageSync'
  | 'setStorageSync'
  | 'removeStorageSync'
  | 'env'
  | 'getFileSystemManager'
  | 'downloadFile'
  | 'connectSocket'
  | 'createInnerAudioContext'
  | 'showKeyboard'
  | 'setClipboardData';

export interface VivoInfo {
  osType: string;
  osVersionName: string;
  platformVersionName: string;
  model: string;
  language: string;
  /** In the screen's own pixels. */
  screenWidth: number;
  screenHeight: number;
  // Newer versions tell these too.
  windowWidth?: number;
  windowHeight?: number;
  pixelRatio?: number;
}

/** The phone itself. Files are named by addresses: "internal://" for stored ones, "/" or none for those of the package. */
export interface VivoPhone extends Omit<QuickGame, Own> {
  getSystemInfoSync(): VivoInfo | undefined;

  getStorageSync(options: { key: string }): string;
  setStorageSync(options: { key: string; value: string }): void;
  deleteStorageSync(options: { key: string }): void;

  readFile(options: { uri: string; encoding: 'binary' } & Answers<{ text: ArrayBuffer }>): void;
  listDir(options: { uri: string } & Answers<{ fileList: readonly { uri: string }[] }>): void;
  /** Answers at once; older versions only by the result. */
  accessFile(options: { uri: string } & Answers<unknown>): 'true' | 'false' | boolean | undefined;
  moveFile(options: { srcUri: string; dstUri: string } & Answers<unknown>): void;
  deleteFile(options: { uri: string } & Answers<unknown>): void;
  /** Not every version tells the status. */
  download(options: { url: string } & Answers<{ tempFilePath: string; statusCode?: number }>): void;

  createWebSocket(options: { url: string }): BrowserLine | undefined;
  createInnerAudioContext(): VivoSound | undefined;
  /** Calls `cancel` when it fails. */
  showKeyboard(options: Parameters<QuickGame['showKeyboard']>[0] & { cancel?(): void }): void;
  setClipboardData(options: { text: string }): void;
}
