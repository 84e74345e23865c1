import { md5 } from 'js-md5';
import type { HttpReply, HttpRequest } from '../../../host/host';

const APPKEY = 'secret';

/** The client's settings for this host; `base` is a web address with a "/" at its end. */
export const oppoSettings = (base: string) => ({
  pltAppId: 'oppo-game',
  packageName: 'com.example.game',
  appId: 'kvo-game',
  appkey: APPKEY,
  gamePage: 'https://games.test/m/game/?gid=7&channel=10000',
  kvoAuthAddress: base,
});

/** The Kvo platform's host for OPPO's quick games, for tests and for the page in which the package is played. */
export function kvoHost({ address, body = '' }: HttpRequest): HttpReply | null {
  const fields = Object.fromEntries(new URLSearchParams(body));
  if (address.endsWith('/oppojsauth')) return reply(player(fields));
  if (address.endsWith('/oppominipropay')) return reply(order(fields));
  return null;
}

type Fields = Partial<Record<string, string>>;
const reply = (record: object) => ({ status: 200, text: JSON.stringify(record) });

const player = ({ uid, kvoAppid, xGameAppid, nickName, avatar }: Fields) =>
  uid && kvoAppid && xGameAppid
    ? { result: 1, uid: `kvo-${uid}`, token: `token of ${uid}`, nick: nickName, avatar, openid: `open-${uid}` }
    : { result: 0, msg: 'who is it?' };

/** What the platform signs, by name. */
const SIGNED = ['accountId', 'amount', 'appId', 'call_back_url', 'channel', 'cpOrderId', 'merchant_url', 'subject'];

function order(fields: Fields) {
  const { cpOrderId, openId, sign, timestamp } = fields;
  const signed = [...SIGNED, 'timestamp'].filter((name) => fields[name]).map((name) => `${name}=${fields[name]}`);
  if (!openId) return { result: 0, data: { code: 501 } };
  if (md5(signed.join('&') + APPKEY) !== sign) return { result: 0, msg: 'wrongly signed' };
  return { result: 1, payInfo: { timestamp, orderNo: cpOrderId, paySign: md5(`${cpOrderId}${timestamp}`) } };
}
