import type { QuickGame } from './quickGame';

/** An error of the host, or of a service behind it. Every field can be missing. */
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
  /** Identifies the player in payments. */
  token: string;
  // Missing in newer versions: there OPPO tells only servers who the player is, by his token.
  uid?: string;
  nickName?: string;
  avatar?: string;
  /** "M" or "F". */
  sex?: string;
  phoneNum?: string;
}

/** A payment that the host is asked for. The last three fields come from the seller. */
export interface OppoPayment {
  appId: string;
  pkgName: string;
  token: string;
  timestamp: number | string;
  orderNo: string;
  paySign: string;
}

/** A video tells of its state by events, and in newer versions by promises too. */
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
  /** In older versions `success` is called without a payment too: only code 0 means paid. Newer ones have no code. */
  pay(options: OppoPayment & Answers<{ code?: number }>): void;
  /** Has to be called before any video; missing in newer versions. */
  initAdService(options: { appId: string; isDebug: boolean } & Answers<unknown>): void;
  /** The place of the video, by its older and its newer name. */
  createRewardedVideoAd(options: { posId: string; adUnitId: string }): OppoVideo | undefined;
}

/** The phone itself. For storage, requests and sockets it has the functions of browsers. */
export type OppoPhone = Omit<
  QuickGame,
  'getStorageSync' | 'setStorageSync' | 'removeStorageSync' | 'request' | 'connectSocket'
>;
