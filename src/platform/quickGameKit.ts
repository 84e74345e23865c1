import { host } from '../host/host';
import { joinFields } from './joinFields';
import type { KvoPayRecord } from './KvoPayRecord';
import { parseReply } from './parseReply';

/** `error` is the answer of the host or the platform. */
export interface Answers<Reply> {
  success(reply: Reply): void;
  fail(error: unknown): void;
}

/** The Kvo platform's account of a player who has logged in on his phone. */
export interface KvoPlayer {
  uid: string;
  /** The account, when it differs from the `uid` for the game's login. */
  id?: string;
  token: string;
  nick: string;
  avatar: string;
  openid: string;
}

/** The Kvo platform's kit for a quick-game host. */
export interface QuickGameKit {
  getAuthInfo(answers: Answers<KvoPlayer>): void;
  chooseKVOPay(record: KvoPayRecord): void;
}

/**
 * Posts a form to one of the platform's hosts, with the fields in the given order. Only `result` 1 is a success. `ended`
 * is called before either.
 */
export function post<Reply>(
  address: string,
  fields: object,
  timeout: number,
  { success, fail }: Answers<Reply>,
  ended = () => {},
) {
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  host.http({ method: 'POST', address, headers, body: joinFields(fields), timeout }, ({ status, text }) => {
    ended();
    if (status < 200 || status > 399) return fail(`status: ${status}`);
    const reply = read(text);
    if (reply?.result === 1) success(reply);
    else fail(reply);
  });
}

/** The JSON value, or the text itself when it is not JSON. */
function read(text: string) {
  try {
    return parseReply(text);
  } catch {
    return text;
  }
}
