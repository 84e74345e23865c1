import { host } from '../host/host';
import { joinFields } from './joinFields';
import type { KvoPayRecord } from './KvoPayRecord';

/** `error` is whatever the host or the platform has answered. */
export interface Answers<Reply> {
  success(reply: Reply): void;
  fail(error: unknown): void;
}

/** What the Kvo platform answers to the news of a player who has logged in at his phone. */
export interface KvoPlayer {
  uid: string;
  /** His account, where that is not what the game's login wants. */
  id?: string;
  token: string;
  nick: string;
  avatar: string;
  openid: string;
}

/** The Kvo platform's way to a quick-game host. */
export interface QuickGameKit {
  getAuthInfo(answers: Answers<KvoPlayer>): void;
  chooseKVOPay(record: KvoPayRecord): void;
}

/** Posts a form to one of the platform's hosts, the fields in their order. `result` 1 alone is a success. */
export function post<Reply>(address: string, fields: object, timeout: number, { success, fail }: Answers<Reply>) {
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  host.http({ method: 'POST', address, headers, body: joinFields(fields), timeout }, ({ status, text }) => {
    if (status < 200 || status > 399) return fail(`status: ${status}`);
    const reply = read(text);
    if (reply?.result === 1) success(reply);
    else fail(reply);
  });
}

/** The text itself where it is no record. */
function read(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
