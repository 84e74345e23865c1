import type { QuickGame } from './quickGame';

/** The host's word on what went wrong, or the word of who stands behind it. Everything in it can be missing. */
export interface OppoError {
  code?: number;
  msg?: string;
  data?: { code?: number };
}

/** How most calls answer. */
interface Answers<T> {
  success?(result: T): void;
  fail?(error: OppoError): void;
}

export interface OppoPlayer {
  uid: string;
  nickName: string;
  avatar: string;
  /** "M" or "F". */
  sex: string;
  phoneNum?: string;
  /** Payments name the player by it. */
  token: string;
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

/** Tells by events alone how it goes on. */
export interface OppoVideo {
  load(): void;
  show(): void;
  onLoad(listener: () => void): void;
  onClose(listener: (result: { isEnded: boolean }) => void): void;
  onError(listener: (error: { code: number; msg: string }) => void): void;
}

/** The accounts, payments and videos of OPPO's quick games, as far as the game calls them. */
export interface Oppo {
  login(options: { pkgName: string } & Answers<{ data: OppoPlayer }>): void;
  /** Only code 0 says that it was paid. */
  pay(options: OppoPayment & Answers<{ code: number }>): void;
  /** Before any video. */
  initAdService(options: { appId: string; isDebug: boolean } & Answers<unknown>): void;
  createRewardedVideoAd(options: { posId: string }): OppoVideo;
}

/** The phone itself. For storage, requests and lines it has the calls of browsers. */
export type OppoPhone = Omit<
  QuickGame,
  'getStorageSync' | 'setStorageSync' | 'removeStorageSync' | 'request' | 'connectSocket'
>;
