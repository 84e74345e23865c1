import { md5 } from 'js-md5';
import { ServerSystem } from '../../account/ServerSystem';
import { enterGame, newClient, tap, view } from '../../account/test/client';
import { createPlatform, wrappers, zorvPlatform } from '../../core/app/zorvPlatform';
import { eachRoom } from '../../core/room';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import type { TestWeChat } from '../../host/test/TestWeChat';
import { LocalWrapper } from '../LocalWrapper';
import { NativeWrapper } from '../NativeWrapper';
import type { StandInView } from '../StandInView';
import standInLayout from '../StandInView.layout';
import { wechatGame } from '../wechat/test/wechatGame';
import { newPhone } from './quickGame';

/**
 * Phones that have just opened the game. `paid` are the orders for which the platform has the money, each as often as it
 * took some, and `wait` the milliseconds that it takes for its answer: infinite ones for none.
 */
export const phones = {
  LocalWrapper() {
    const client = newClient({ StandInView: standInLayout });
    wrappers.LocalWrapper = LocalWrapper;
    const paid: null[] = [];
    /** The player chooses a late payment on the page. The game itself tells the server of it. */
    const pay = async () => {
      tap(await view<StandInView>('StandInView'), 'back.root.answer2');
      paid.push(null);
    };
    return { ...client, paid: () => paid, pay };
  },
  NativeWrapper() {
    const client = newClient();
    const { host } = client;
    Object.assign(host.facts, { native: true, platform: 'native', os: 'android' });
    const paid: string[] = [];
    const phone = { ...client, wait: 300, paid: () => paid };
    host.callNative = async (_, method, record) => {
      if (method === 'loginWithThird') host.after(10, () => host.answers.loginCallback!(30, 'ann', 'token'));
      if (method !== 'pay') return;
      paid.push(JSON.parse(String(record)).memo.split(':')[0]);
      answerAfter(phone.wait, () => host.answers.purchaseCallback!(true));
      return true;
    };
    wrappers.NativeWrapper = NativeWrapper;
    return phone;
  },
  OppoWrapper() {
    const client = newPhone('oppo');
    const { oppo } = client;
    const phone = { ...client, wait: 0, paid: () => oppo.payments.map(({ orderNo }) => orderNo) };
    const { pay } = oppo;
    oppo.pay = ({ success, ...payment }) =>
      pay.call(oppo, { ...payment, success: (result) => answerAfter(phone.wait, () => success?.(result)) });
    return phone;
  },
  VivoWrapper() {
    const client = newPhone('vivo');
    const { vivo } = client;
    const phone = { ...client, wait: 0, paid: () => vivo.payments.map((order) => order.split(' ')[1]!) };
    const { pay } = vivo;
    vivo.pay = ({ success, ...payment }) =>
      pay.call(vivo, { ...payment, success: (result) => answerAfter(phone.wait, () => success?.(result)) });
    return phone;
  },
  async KvoWrapper() {
    const client = await wechatGame();
    const { wechat, hosts } = client;
    hosts.onPaid = () => {};
    const orders = () => hosts.askedOf('NotifyCallBack').map(({ memo }) => JSON.parse(memo!));
    const orderOf = (number: string) =>
      orders().find(({ cpOrderId, timestamp }) => md5(`${cpOrderId}#${timestamp}`) === number).cpOrderId as string;
    const phone = { ...client, wait: 0, paid: () => [...wechat.paid].map(orderOf) };
    const { requestMidasPayment: pay } = wechat;
    wechat.requestMidasPayment = ({ success, ...payment }) =>
      pay.call(wechat, { ...payment, success: (result) => answerAfter(phone.wait, () => success?.(result)) });
    return phone;
  },
};

const answerAfter = (wait: number, answer: () => void) => {
  if (wait < Number.POSITIVE_INFINITY) host.after(wait, answer);
};

export async function enters(name: keyof typeof phones) {
  createPlatform(name);
  let account: [number?, string?, string?] = [];
  zorvPlatform.login((platform, user, token) => {
    if (platform && user && token) account = [platform, user, token];
  });
  ServerSystem.share().serverList(() => {});
  await play(0.3);
  // WeChat tells who the player is after a tap on its own button.
  if (!account.length) (host.wechat as TestWeChat | undefined)?.tapUserInfoButton();
  await play(0.1);
  await enterGame(...account);
  eachRoom('entering the game', (room) => room.enter?.());
}

/** The platform tells the game's servers of each payment, here twice. */
export function settle({ host, paid }: { host: TestHost; paid(): readonly (string | null)[] }) {
  for (const order of [...paid(), ...paid()])
    if (order) host.answer({ method: 'POST', address: `${host.address}test/pay?order=${order}`, timeout: 1000 });
}
