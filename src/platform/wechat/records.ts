import type { MoreGameEntry } from '../../core/app/ThirdWrapper';
import type { WeChatUser } from '../../host/minigame/WeChat';

/** An answer of the platform's hosts. Without an answer only `msg` is set. */
export interface KvoReply {
  /** 1 when it has worked. */
  result?: number;
  msg?: string;
  /** The result of the pay service: 0 when it has worked. */
  ret?: number;
  message?: string;
  [field: string]: unknown;
}

/** The reason of a failure. `code` is -1 when WeChat has not told yet who the player is. */
export interface KvoFailure extends KvoReply {
  code?: number;
}

/** How most operations answer. */
export interface Answers<T> {
  success?(result: T): void;
  fail?(failure: KvoFailure): void;
}

/** The logged-in player, with all further fields of the platform's answer. */
export interface KvoUser {
  id: string | number;
  uid: string | number;
  /** For the game's servers. Valid only for this channel, player and login. */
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
  /** Opens WeChat's list of friends at once; otherwise the content is set for the menu's share button. */
  fastShare?: boolean;
  /** Only called by old versions of WeChat. */
  success?(): void;
  fail?(): void;
}

/** The platform's data for shares, other games and its own account. */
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
