import type { HttpReply, HttpRequest } from '../../../host/host';

/** The client's settings for these hosts; `base` is a web address with a "/" at its end. */
export const vivoSettings = (base: string) => ({
  pltAppId: 'vivo-game',
  packageName: 'com.example.game',
  appId: 'kvo-game',
  appkey: 'secret',
  gamePage: 'https://games.test/m/game/?gid=7&channel=10000',
  kvoAuthAddress: base,
  orderAddress: `${base}app_pay/Action_OrderId.aspx`,
});

const reply = (record: object) => ({ status: 200, text: JSON.stringify(record) });
const fieldsOf = ({ body = '' }: HttpRequest): Partial<Record<string, string>> =>
  Object.fromEntries(new URLSearchParams(body));

/** The Kvo platform's host for VIVO's quick games, for tests and for the page in which the package is played. */
export function kvoHost(request: HttpRequest): HttpReply | null {
  if (!request.address.endsWith('/thvivokuaiyouxi')) return null;
  const { token: told, appid, nickname, avatar, ...who } = fieldsOf(request);
  // Without an `id` VIVO is asked for the player, by his token.
  const id = who.id || told?.split('/')[1];
  const openid = who.openid || `open-${id}`;
  if (!id || !appid) return reply({ result: 0, msg: 'who is it?' });
  const [uid, token] = [`kvo-${id}`, `token of ${id}`];
  return reply({ result: 1, uid, id: `account-${id}`, token, nick: nickname, avatar, openid });
}

/** The service that signs orders for VIVO. `costs` returns the true price in fen, since the one sent may be wrong. */
export function orderService(request: HttpRequest, costs: (order: string) => number): HttpReply | null {
  if (!request.address.endsWith('/app_pay/Action_OrderId.aspx')) return null;
  const { price, sdkmemo = '{}' } = fieldsOf(request);
  const { cpOrderNumber, orderAmount } = JSON.parse(sdkmemo);
  const cost = costs(cpOrderNumber);
  if (!cost || cost !== Number(price) || cost !== 100 * Number(orderAmount)) return reply({ result: 0 });
  return reply({ result: 1, sig: `signed ${cpOrderNumber}` });
}
