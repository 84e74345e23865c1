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

/** Where the device keeps them. */
const ITEM = 'openOrders';

/** No secret is among it. */
const openOrder = {
  id: must(''),
  /** In seconds. */
  time: 0,
  product: '',
  item: '',
  /** In fen. */
  amount: 0,
  /** Who gets the goods, and in which zone. */
  player: 0,
  zone: 0,
  /** Whether the host has said that it has the money. */
  isPaid: 0,
  /** The gems that the player had when that was looked at last. */
  gems: 0,
};
type OpenOrder = Filled<typeof openOrder>;

/** Milliseconds after which goods that were paid for are late, and between two questions for them at the most. */
const SOON = 3000;
const PAUSE = MINUTE;
/** The same while nobody has a reason to believe that it was paid. */
const LONG_PAUSE = HOUR;
/** So long an order is remembered where it can be asked for, and elsewhere. */
const [PATIENCE, MOMENT] = [30 * DAY, DAY];

const here = () => ({
  player: playerId(),
  zone: ServerSystem.share().getCurrentPart()?.id ?? 0,
});

/** The gems that a product brings at the least; 0 for what is none of that. */
function gemsOf(product: string) {
  const row = GemStore.find(({ pid }) => pid === product);
  return row?.tp === ProductKind.Gems || row?.tp === ProductKind.OneYuan ? row.nm : 0;
}

/**
 * Orders for which money can have been taken, until their goods are there. The device keeps them through restarts, lost
 * lines and changes of account, and asks for the goods whenever their player is in the game.
 */
export class OpenOrders {
  static readonly share = service(() => new OpenOrders());

  private all: readonly OpenOrder[] = fill([openOrder], host.storage.get(ITEM));
  /** Who waits for the end of what was ordered since this start of the game, and hears whether the goods are there. */
  private readonly waiting = new Map<string, (there: boolean) => void>();
  /** The player has heard that they are late. */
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

  /** What was paid for and is on its way to the player. */
  coming() {
    return this.own().filter(({ isPaid }) => isPaid);
  }

  /** From now on money can be taken, also when the host never says so. */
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
  /** Nothing is to be waited for any more. */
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
  /** `ended` hears of goods that come late, in this start of the game. */
  wait(id: string, ended: (there: boolean) => void) {
    if (this.all.some((order) => order.id === id)) this.waiting.set(id, ended);
    else ended(true);
  }

  /** Whether somebody will say that the goods are there. Cards and savings are followed by their own screens. */
  private isSeen(id: string) {
    const order = this.all.find((one) => one.id === id);
    return !!order && (!!zorvPlatform.askForGoods || gemsOf(order.product) > 0);
  }

  /** The player is in the game. Of what was under way when it ended, nobody knows whether it was paid. */
  enter() {
    if (!this.all.length) return;
    this.look();
    this.askForAll();
    this.askLater(SOON);
  }

  /** What was paid, and what may have been: the host's word can be lost. */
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
    const ended = (there: boolean) => (there ? this.arrive(id) : this.refuse(id));
    zorvPlatform.askForGoods?.({ id, time, item, amount, isPaid: !!isPaid }, ended);
  }

  private announce({ id, item }: OpenOrder) {
    if (this.announced.has(id)) return;
    this.announced.add(id);
    game.toast?.show(format('TID_PAID_COMING', item));
  }

  /** The player's gems may be more: where the platform tells the game's servers by itself, nobody else says that they came. */
  look() {
    if (zorvPlatform.askForGoods) return;
    const gems = playerGems();
    const orders = this.own().filter((order) => order.gems !== gems);
    if (!orders.length) return;
    this.keep(this.all.map((order) => (orders.includes(order) ? { ...order, gems } : order)));
    for (const { id, product, gems: before, isPaid } of orders) {
      if (!gemsOf(product) || gems - before < gemsOf(product)) continue;
      // They may be others: only the host knows whether it was paid.
      if (!isPaid) this.waiting.delete(id);
      this.arrive(id);
    }
  }

  /** The goods are there. */
  arrive(id: string) {
    const order = this.all.find((one) => one.id === id);
    if (!order) return;
    const refresh = () => ViewMan.share().responseEvent({ type: game.evts.RECHARGE_EVENT });
    const ended = this.waiting.get(id) ?? refresh;
    this.end(id);
    ended(true);
    if (this.announced.delete(id)) game.toast?.show(format('TID_PAID_ARRIVED', order.item));
  }
  /** They will never come, and the player has read why. */
  private refuse(id: string) {
    const ended = this.waiting.get(id);
    this.end(id);
    ended?.(false);
  }
}
