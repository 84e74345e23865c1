import { ServerSystem } from '../account/ServerSystem';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { changed } from '../core/changes';
import { accountService, service } from '../core/service';
import { format } from '../core/texts/LocalizeService';
import { DAY, HOUR, MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { type Filled, fill, must } from '../net/blanks';
import { Network } from '../net/Network';
import { playerGems, playerId } from '../net/UserSystem';
import { GemStore, isSoldOnce, type Product, ProductKind } from '../shop/GemStore';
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
  player: '',
  zone: 0,
  /** When the host was asked for the money, in milliseconds. */
  asked: 0,
  /** Whether the host has said that it has the money. */
  isPaid: 0,
  /** The player's gems at the last check. */
  gems: 0,
};
type OpenOrder = Filled<typeof openOrder>;

/** Milliseconds in which a host has to say how a payment has ended, and the game's servers have to hear of it. */
const [ANSWER, NOTICE] = [2 * MINUTE, 5 * MINUTE];
/** Milliseconds until paid goods are asked for, and the longest pause until they are asked for again. */
const SOON = 3000;
const PAUSE = MINUTE;
/** The longest pause while nothing suggests that the order was paid. */
const LONG_PAUSE = HOUR;
/** How long an order is remembered: where its goods can be asked for, and elsewhere. */
const [PATIENCE, MOMENT] = [30 * DAY, DAY];

const here = () => ({
  player: String(playerId()),
  zone: ServerSystem.share().getCurrentPart()?.id ?? 0,
});

const productOf = ({ product }: OpenOrder) => GemStore.find(({ pid }) => pid === product);
/** Goods of which the player has one at a time: the game server says when they have come. */
function isForOnce(order: OpenOrder) {
  const sold = productOf(order);
  return !!sold && isSoldOnce(sold);
}
/** The gems that an order brings at least; 0 for other goods. */
function gemsOf(order: OpenOrder) {
  const sold = productOf(order);
  return sold?.tp === ProductKind.Gems ? sold.nm : 0;
}

/** Has every room ask the server anew for what payments bring. */
const refresh = () => ViewMan.share().responseEvent({ type: game.evts.RECHARGE_EVENT });

/** The payment that the host is asked for now, with its order as soon as there is one. */
const current = accountService(() => ({ wish: null as { order?: string } | null }));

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

  /**
   * The player wishes to pay. That is under way until the host has said how it has ended, which the function that is
   * returned tells, or until the time for it is over. Null while another payment is under way.
   */
  beginWish(product: Product) {
    if (current().wish || (isSoldOnce(product) && this.mayBePaid(product))) return null;
    const wish = {};
    current().wish = wish;
    const end = () => {
      if (current().wish === wish) current().wish = null;
    };
    host.after(ANSWER, end);
    return end;
  }

  /** The host's answer is lost, as after a restart. A second payment would be for the same order, and bring nothing. */
  private mayBePaid({ pid }: Product) {
    return this.own().some(({ product, asked }) => product === pid && Network.time() < asked + NOTICE);
  }

  /** Remembers an order before the host is asked for money, since its answer can be lost. */
  begin({ id, time }: Order, { product, about }: Purchase, ended = (_there: boolean) => {}) {
    const order = { id, time, product, ...about, ...here(), asked: Network.time(), isPaid: 0, gems: playerGems() };
    const { wish } = current();
    if (wish) wish.order = id;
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
  /** The payment is over. `ended` is called when the goods come, or at once when they are there. */
  wait(id: string, ended: (there: boolean) => void) {
    if (current().wish?.order === id) current().wish = null;
    if (this.all.some((order) => order.id === id)) this.waiting.set(id, ended);
    else ended(true);
  }

  /** Whether the game can notice that the goods have come. For cards their own screens do that. */
  private isSeen(id: string) {
    const order = this.all.find((one) => one.id === id);
    return !!order && (!!zorvPlatform.askForGoods || gemsOf(order) > 0 || isForOnce(order));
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
    // The phone's own clock can be months ahead.
    const fresh = this.all.filter(({ time }) => 1000 * time > oldest || !Network.knowsTime());
    if (fresh.length < this.all.length) this.keep(fresh);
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
  private ask(order: OpenOrder) {
    const { id, time, item, amount, isPaid } = order;
    const about = { id, time, item, amount, isPaid: !!isPaid };
    if (zorvPlatform.askForGoods) zorvPlatform.askForGoods(about, (there) => this.settled(id, there));
    else if (isForOnce(order)) refresh();
  }
  /** The platform has told the game's servers of the payment, or never will. */
  settled(id: string, there: boolean) {
    const order = this.all.find((one) => one.id === id);
    if (!there) return this.refuse(id);
    // After a day it has been used up, perhaps on another phone.
    if (!order || !isForOnce(order) || Network.time() > order.asked + DAY) return this.arrive(id);
    if (!order.isPaid) this.paid(id);
    const ended = this.waiting.get(id) ?? refresh;
    this.waiting.delete(id);
    ended(true);
  }
  /** The game server says that the player has what is sold once. */
  came(kind: Product['tp']) {
    for (const order of this.own()) if (productOf(order)?.tp === kind) this.arrive(order.id, () => {});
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
    for (const order of orders) {
      const { id, gems: before, isPaid } = order;
      if (!gemsOf(order) || gems - before < gemsOf(order)) continue;
      // The gems may have another source, so the payment still ends by the host's own answer.
      if (!isPaid) this.waiting.delete(id);
      this.arrive(id);
    }
  }

  /** The goods are there. */
  private arrive(id: string, unawaited = refresh) {
    const order = this.all.find((one) => one.id === id);
    if (!order) return;
    const ended = this.waiting.get(id) ?? unawaited;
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
