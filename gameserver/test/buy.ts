import { play } from '../../src/host/test/play';
import { NetProtocol } from '../../src/net/NetProtocol';
import { GemStore } from '../../src/shop/GemStore';
import { ask } from './ask';

/** Orders the product of the shop "weixin" whose id has this ending; undefined when it is not sold now. */
export async function order(ending: string) {
  const { pid } = GemStore.find(({ storeName, pid }) => storeName === 'weixin' && pid.endsWith(`.${ending}`))!;
  const reply = await ask<{ receipt: string }>((done) => NetProtocol.share().createPayment(pid, 'test', 1, 1, done));
  return reply?.receipt?.split('#')[0];
}

/** The same, and pays for it; false when it is not sold now. */
export async function buy(ending: string) {
  const id = await order(ending);
  if (!id) return false;
  // A platform may report a payment twice.
  for (let times = 0; times < 2; times++) NetProtocol.share().settlePayment(id);
  await play(0.2);
  return true;
}
