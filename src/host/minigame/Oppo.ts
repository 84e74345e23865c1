import type { QuickGame } from './quickGame';

/** The host's word on what went wrong, or the word of who stands behind it. Everything in it can be missing. */
export interface OppoError {
  code?: number;
  msg?: string;
  data?: { code?: number };
  /** The same in newer versions. */
  errCode?: number;
  errMsg?: string;
}

/** How most calls answer. */
interface Answers<T> {
  success?(result: T): void;
  fail?(error: OppoError): void;
}

export interface OppoPlayer {
  /** Payments name the player by it. */
  token: string;
  // Newer versions tell no more: who the player is, OPPO tells only servers that ask with his token.
  uid?: string;
  nickName?: string;
  avatar?: string;
  /** "M" or "F". */
  sex?: string;
  phoneNum?: string;
}

/** What the host is asked to let the player pay. The last three come from who sells. */
export interface OppoPayment {
  appId: string;
  pkgName: string;
  token: string;
  timestamp: number | string;
  orderNo: string;
  paySign: string;
}

/** Tells by events how it goes on, in newer versions by promises too. */
export interface OppoVideo {
  load(): Promise<unknown> | undefined;
  show(): Promise<unknown> | undefined;
  onLoad(listener: () => void): void;
  onClose(listener: (result: { isEnded: boolean }) => void): void;
  onError(listener: (error: OppoError) => void): void;
}

/** The accounts, payments and videos of OPPO's quick games, as far as the game calls them. */
export interface Oppo {
  login(options: { pkgName: string } & Answers<{ data: OppoPlayer }>): void;
  /** Older versions succeed also without the money, which code 0 alone tells of; newer ones have no code. */
  pay(options: OppoPayment & Answers<{ code?: number }>): void;
  /** Before any video; newer versions do without. */
  initAdService(options: { appId: string; isDebug: boolean } & Answers<unknown>): void;
  /** The place of the video, by its older and its newer name. */
  createRewardedVideoAd(options: { posId: string; adUnitId: string }): OppoVideo | undefined;
}

/** The phone itself. For storage, requests and lines it has the calls of browsers. */
export type OppoPhone = Omit<
  QuickGame,
  'getStorageSync' | 'setStorageSync' | 'removeStorageSync' | 'request' | 'connectSocket'
>;
