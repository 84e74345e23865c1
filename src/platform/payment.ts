import { ServerSystem } from '../account/ServerSystem';
import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { NetProtocol } from '../net/NetProtocol';

/** What a player is about to pay for. */
export interface Purchase {
  product: string;
  /** For the statistics: `amount` in fen. */
  about: { item: string; amount: number };
  callback?: (ok: boolean, product: string) => void;
}

/** Tells whoever waits for a purchase, and whoever counts them, how it has ended. */
export function endPurchase({ product, about, callback }: Purchase, paid: boolean) {
  zorvPlatform.trackEvent(paid ? 'purchase_success' : 'purchase_fail', about);
  callback?.(paid, product);
  if (paid) ViewMan.share().responseEvent({ type: game.evts.RECHARGE_EVENT });
}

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
      .ended(() => {
        if (!order) game.toast?.show('TID_NET_ERROR_DESC');
        callback(order);
      });
  };

/** Before any platform is asked for money the account host makes an order. Calls back without one when it did not, and the player knows. */
export const orderPayment = orderBy('createPayment');
/** The same for the platforms of the mini-game hosts. */
export const orderKvoPayment = orderBy('createKvoPayment');
