import { ServerSystem } from '../account/ServerSystem';
import { App } from '../core/app/App';
import { NetProtocol } from '../net/NetProtocol';

/** A payment that the account host has written down. */
interface Order {
  id: string;
  /** In seconds. */
  time: number;
}

/** Before any platform is asked for money the account host makes an order. Calls back without one when it did not. */
export function orderPayment(product: string, callback: (order: Order | null) => void) {
  const app = App.share();
  const area = ServerSystem.share().getCurrentPart()?.id;
  let order: Order | null = null;
  NetProtocol.share()
    .createPayment(product, app.chancel(), app.platformIdentifying(), area, (reply) => {
      const [id, time] = reply?.receipt?.split('#') ?? [];
      if (id && time) order = { id, time: Math.floor(Number(time) / 1000) };
    })
    .ended(() => callback(order));
}
