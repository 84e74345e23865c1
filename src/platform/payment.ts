import { ServerSystem } from '../account/ServerSystem';
import { App } from '../core/app/App';
import { NetProtocol } from '../net/NetProtocol';

/** A payment that the account host has written down. */
export interface Order {
  id: string;
  /** In seconds. */
  time: number;
}

const orderBy =
  (create: 'createPayment' | 'createKvoPayment') =>
  (
    product: string,
    callback: (order: Order | null) => void,
    zone = ServerSystem.share().getCurrentPart()?.id ?? null,
  ) => {
    const app = App.share();
    let order: Order | null = null;
    NetProtocol.share()
      [create](product, app.chancel(), app.platformIdentifying(), zone, (reply) => {
        const [id, time] = reply?.receipt?.split('#') ?? [];
        if (id && time) order = { id, time: Math.floor(Number(time) / 1000) };
      })
      .ended(() => callback(order));
  };

/** Before any platform is asked for money the account host makes an order. Calls back without one when it did not. */
export const orderPayment = orderBy('createPayment');
/** The same for the platforms of the mini-game hosts. */
export const orderKvoPayment = orderBy('createKvoPayment');
