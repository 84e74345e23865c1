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

/** Without a `uid` OPPO is asked for the player, by his token. */
function player({ token, uid = '', kvoAppid, xGameAppid, nickName, avatar }: Fields) {
  const id = uid || token?.split('/')[1];
  if (!id || !kvoAppid || !xGameAppid) return { result: 0, msg: 'who is it?' };
  return { result: 1, uid: `kvo-${id}`, token: `token of ${id}`, nick: nickName, avatar, openid: `open-${id}` };
}

/** The names of the signed fields. */
const SIGNED = ['accountId', 'amount', 'appId', 'call_back_url', 'channel', 'cpOrderId', 'merchant_url', 'subject'];

function order(fields: Fields) {
  const { cpOrderId, openId, sign, timestamp } = fields;
  const signed = [...SIGNED, 'timestamp'].filter((name) => fields[name]).map((name) => `${name}=${fields[name]}`);
  if (!openId) return { result: 0, data: { code: 501 } };
  if (md5(signed.join('&') + APPKEY) !== sign) return { result: 0, msg: 'wrongly signed' };
  return { result: 1, payInfo: { timestamp, orderNo: cpOrderId, paySign: md5(`${cpOrderId}${timestamp}`) } };
}
