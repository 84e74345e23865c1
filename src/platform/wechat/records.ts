import type { MoreGameEntry } from '../../core/app/ThirdWrapper';
import type { WeChatUser } from '../../host/minigame/WeChat';

/** What the platform's hosts answer, or a record with `msg` alone where they have not. */
export interface KvoReply {
  /** 1 when it has worked. */
  result?: number;
  msg?: string;
  /** The same of the pay service: 0 when it has worked. */
  ret?: number;
  message?: string;
  [field: string]: unknown;
}

/** What an operation fails with. `code` is -1 when WeChat has not told yet who the player is. */
export interface KvoFailure extends KvoReply {
  code?: number;
}

/** How most operations answer. */
export interface Answers<T> {
  success?(result: T): void;
  fail?(failure: KvoFailure): void;
}

/** Who has logged in. Other fields of the platform's answer stay in it. */
export interface KvoUser {
  id: string | number;
  uid: string | number;
  /** For the game's servers: it holds for this channel, player and login alone. */
  token: string;
  /** The time of the login in milliseconds. */
  secheme: number;
  openid: string;
  wxopenid: string;
  nick?: string;
  avatar?: string;
  avatarUrl?: string;
  /** What WeChat has told of the player, for a later login without asking again. */
  wxUserInfo?: WeChatUser;
  /** The platform's own token. Like `session_key` it is never stored. */
  otoken?: string;
  session_key?: string;
  /** 1 when this login has made the account. */
  isNew?: number;
  [field: string]: unknown;
}

export interface KvoShare {
  title?: string;
  imageUrl?: string;
  query?: string;
  shareId?: number;
  /** Opens WeChat's list of friends at once; else it is what the menu shares from now on. */
  fastShare?: boolean;
  /** Only old versions of WeChat tell of the end. */
  success?(): void;
  fail?(): void;
}

/** What the platform shows beside the game. */
export interface KvoAdInfo extends KvoReply {
  /** More games. */
  homeList?: MoreGameEntry[];
  share?: { title: string; img: string; query: string }[];
  home?: { img?: string[] };
  // For the panel that invites to follow the platform's account
  flag?: unknown;
  publicName?: string;
  list?: { img: string; qrcode: string }[];
  /** The address of a picture. */
  atStep?: string;
}
