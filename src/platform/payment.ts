import { ServerSystem } from '../account/ServerSystem';
import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { NetProtocol } from '../net/NetProtocol';
import { type Buyer, buyerHere } from './openOrder';

/** A purchase that the player has begun. */
export interface Purchase {
  product: string;
  /** For the statistics: `amount` in fen. */
  about: { item: string; amount: number };
  callback?: (ok: boolean, product: string) => void;
}

/** Tells the caller and the statistics how a purchase has ended. */
export function endPurchase({ product, about, callback }: Purchase, paid: boolean) {
  zorvPlatform.trackEvent(paid ? 'purchase_success' : 'purchase_fail', about);
  callback?.(paid, product);
  if (paid) ViewMan.share().responseEvent({ type: game.evts.RECHARGE_EVENT });
}

/** An order that the account host has recorded. It belongs to the player who was here then, whoever is when it is paid. */
export interface Order extends Buyer {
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
        if (id && time) order = { id, time: Math.floor(Number(time) / 1000), ...buyerHere() };
      })
      .ended(() => {
        if (!order) game.toast?.show('TID_NET_ERROR_DESC');
        callback(order);
      });
  };

/** Has the account host record an order, before the platform is asked for money. Without one the player is told. */
export const orderPayment = orderBy('createPayment');
/** The same for the platforms of the mini-game hosts. */
export const orderKvoPayment = orderBy('createKvoPayment');
