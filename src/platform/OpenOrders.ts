import { ServerSystem } from '../account/ServerSystem';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { changed } from '../core/changes';
import { service } from '../core/service';
import { format } from '../core/texts/LocalizeService';
import { DAY, HOUR, MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { type Filled, fill, must } from '../net/blanks';
import { Network } from '../net/Network';
import { playerGems, playerId } from '../net/UserSystem';
import { GemStore, ProductKind } from '../shop/GemStore';
import type { Order, Purchase } from './payment';

/** The key under which the device stores them. */
const ITEM = 'openOrders';

/** Without secrets, since the device stores it. */
const openOrder = {
  id: must(''),
  /** In seconds. */
  time: 0,
  product: '',
  item: '',
  /** In fen. */
  amount: 0,
  /** The player who gets the goods, and his zone. */
  player: 0,
  zone: 0,
  /** Whether the host has said that it has the money. */
  isPaid: 0,
  /** The player's gems at the last check. */
  gems: 0,
};
type OpenOrder = Filled<typeof openOrder>;

/** Milliseconds until paid goods are asked for, and the longest pause until they are asked for again. */
const SOON = 3000;
const PAUSE = MINUTE;
/** The longest pause while nothing suggests that the order was paid. */
const LONG_PAUSE = HOUR;
/** How long an order is remembered: where its goods can be asked for, and elsewhere. */
const [PATIENCE, MOMENT] = [30 * DAY, DAY];

const here = () => ({
  player: playerId(),
  zone: ServerSystem.share().getCurrentPart()?.id ?? 0,
});

/** The gems that a product brings at least; 0 for other goods. */
function gemsOf(product: string) {
  const row = GemStore.find(({ pid }) => pid === product);
  return row?.tp === ProductKind.Gems || row?.tp === ProductKind.OneYuan ? row.nm : 0;
}

/**
 * Orders for which money may have been taken, until their goods are there. The device stores them, so they outlast
 * restarts, lost connections and changes of account. The goods are asked for whenever their player is in the game.
 */
export class OpenOrders {
  static readonly share = service(() => new OpenOrders());

  private all: readonly OpenOrder[] = fill([openOrder], host.storage.get(ITEM));
  /** By order: the callback for orders since this start of the game, called with whether the goods are there. */
  private readonly waiting = new Map<string, (there: boolean) => void>();
  /** Orders of which the player was told that the goods are on their way. */
  private readonly announced = new Set<string>();
  private stopAsking = () => {};

  private keep(orders: readonly OpenOrder[]) {
    this.all = orders;
    if (orders.length) host.storage.set(ITEM, JSON.stringify(orders));
    else host.storage.remove(ITEM);
    changed(OpenOrders);
  }
  private own() {
    const { player, zone } = here();
    return this.all.filter((order) => order.player === player && order.zone === zone);
  }

  /** Paid orders whose goods are still on their way. */
  coming() {
    return this.own().filter(({ isPaid }) => isPaid);
  }

  /** Remembers an order before the host is asked for money, since its answer can be lost. */
  begin({ id, time }: Order, { product, about }: Purchase, ended = (_there: boolean) => {}) {
    const order = { id, time, product, ...about, ...here(), isPaid: 0, gems: playerGems() };
    this.waiting.set(id, ended);
    this.keep([...this.all.filter((other) => other.id !== id), order]);
    this.askLater(PAUSE);
  }
  /** The host cannot say whether it has the money. */
  doubt(id: string) {
    this.waiting.delete(id);
    this.askLater(SOON);
  }
  /** Forgets an order. */
  end(id: string) {
    this.waiting.delete(id);
    this.keep(this.all.filter((order) => order.id !== id));
  }

  /** The host has the money: the goods are on their way. */
  paid(id: string) {
    if (!this.isSeen(id)) return this.end(id);
    this.keep(this.all.map((order) => (order.id === id ? { ...order, isPaid: 1 } : order)));
    this.askLater(SOON);
  }
  /** `ended` is called when the goods come, or at once when they are there. */
  wait(id: string, ended: (there: boolean) => void) {
    if (this.all.some((order) => order.id === id)) this.waiting.set(id, ended);
    else ended(true);
  }

  /** Whether the game can notice that the goods have come. For cards and savings their own screens do that. */
  private isSeen(id: string) {
    const order = this.all.find((one) => one.id === id);
    return !!order && (!!zorvPlatform.askForGoods || gemsOf(order.product) > 0);
  }

  /** Asks for the goods of all orders at the login, since the game may have been closed during a payment. */
  enter() {
    if (!this.all.length) return;
    this.look();
    this.askForAll();
    this.askLater(SOON);
  }

  /** Asks for the goods of unpaid orders too, since the host's answer about the money can be lost. */
  private askForAll() {
    const oldest = Network.time() - (zorvPlatform.askForGoods ? PATIENCE : MOMENT);
    this.keep(this.all.filter(({ time }) => 1000 * time > oldest));
    for (const order of this.own()) this.ask(order);
  }

  private askLater(pause: number) {
    this.stopAsking();
    this.stopAsking = host.after(pause, () => {
      this.askForAll();
      const orders = this.own();
      for (const order of this.coming()) this.announce(order);
      const isLikely = orders.some(({ id, isPaid }) => isPaid || this.waiting.has(id));
      if (orders.length) this.askLater(Math.min(2 * pause, isLikely ? PAUSE : LONG_PAUSE));
    });
  }
  private ask({ id, time, item, amount, isPaid }: OpenOrder) {
    zorvPlatform.askForGoods?.({ id, time, item, amount, isPaid: !!isPaid }, (there) => this.settled(id, there));
  }
  /** The goods are there, or will not come. */
  settled(id: string, there: boolean) {
    if (there) this.arrive(id);
    else this.refuse(id);
  }

  private announce({ id, item }: OpenOrder) {
    if (this.announced.has(id)) return;
    this.announced.add(id);
    game.toast?.show(format('TID_PAID_COMING', item));
  }

  /** Where the platform tells only the game server of payments, the client notices the goods by the player's new gems. */
  look() {
    if (zorvPlatform.askForGoods) return;
    const gems = playerGems();
    const orders = this.own().filter((order) => order.gems !== gems);
    if (!orders.length) return;
    this.keep(this.all.map((order) => (orders.includes(order) ? { ...order, gems } : order)));
    for (const { id, product, gems: before, isPaid } of orders) {
      if (!gemsOf(product) || gems - before < gemsOf(product)) continue;
      // The gems may have another source, so the payment still ends by the host's own answer.
      if (!isPaid) this.waiting.delete(id);
      this.arrive(id);
    }
  }

  /** The goods are there. */
  private arrive(id: string) {
    const order = this.all.find((one) => one.id === id);
    if (!order) return;
    const refresh = () => ViewMan.share().responseEvent({ type: game.evts.RECHARGE_EVENT });
    const ended = this.waiting.get(id) ?? refresh;
    this.end(id);
    ended(true);
    if (this.announced.delete(id)) game.toast?.show(format('TID_PAID_ARRIVED', order.item));
  }
  /** The goods will not come; the player has been told why. */
  private refuse(id: string) {
    const ended = this.waiting.get(id);
    this.end(id);
    ended?.(false);
  }
}
