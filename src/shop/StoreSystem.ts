import { accountService } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { type Call, ok, type Reply } from '../net/operation';
import type { BuyGiftItemConf, BuyItemConf, BuyItemCount } from '../net/operations/shop';
import { isOnSale } from './rules';

/** How things are counted: single ones, and bundles. */
export const Kind = { Thing: 0, Bundle: 1 } as const;
type Kind = BuyItemCount['tp'];

/** What the server has told of its shop, kept until it says that something has changed. */
class Known<Row> {
  rows: readonly Row[] = [];
  isFresh = false;
  /** Those that have been emptied here: the server can leave out what it has told already. */
  private emptied: readonly Row[] | null = null;
  /** Counts how often it was out of date. */
  private age = 0;
  private asked: Call | null = null;

  constructor(
    private readonly send: (answered: (status: number, reply: Reply<{ cs?: Row[] }> | null) => void) => Call,
    private readonly canBeEmpty = false,
  ) {}

  /** Calls back in any case. After a failure the next call asks again. */
  get(callback: () => void) {
    if (this.isFresh) return callback();
    this.asked ??= this.ask();
    this.asked.ended(() => {
      this.asked = null;
      callback();
    });
  }

  private ask() {
    const { age } = this;
    return this.send((_, reply) => {
      if (!ok(reply) || age !== this.age) return;
      const { cs = this.emptied ?? this.rows } = reply;
      this.emptied = null;
      this.rows = cs;
      this.isFresh = this.canBeEmpty || cs.length > 0;
    });
  }

  empty() {
    this.emptied ??= this.rows;
    this.rows = [];
    this.refresh();
  }
  /** It is out of date. A screen that needs it does not wait for this question, before which many others can come. */
  refresh() {
    this.age++;
    this.isFresh = false;
    this.asked = null;
    this.ask();
  }
}

/** What can be had for gems, and how often the player has bought it today. */
export class StoreSystem {
  static readonly share = accountService(() => new StoreSystem());

  private readonly things = new Known<BuyItemConf>((answered) => NetProtocol.share().itemConf(answered));
  private readonly bundles = new Known<BuyGiftItemConf>((answered) => NetProtocol.share().giftItemConf(answered));
  private readonly counts = new Known<BuyItemCount>((answered) => NetProtocol.share().itemCount(answered), true);

  constructor() {
    this.netCountData();
  }

  /** Single things, of one tab or of all; null while it is unknown how often each was bought, and so what it costs. */
  getShopData(callback: (things: readonly BuyItemConf[] | null) => void, tab?: number) {
    this.things.get(() => this.counts.get(() => callback(this.counts.isFresh ? this.getDataByType(tab) : null)));
  }
  /** What is on sale now, the most important first. */
  getDataByType(tab?: number) {
    const now = Network.time();
    return this.things.rows
      .filter((thing) => isOnSale(thing, now) && (!tab || thing.show === 3 || thing.show === tab))
      .sort((a, b) => b.index - a.index);
  }

  /** The bundles, once the things beside them have come too; null as above. */
  getExchangeData(callback: (bundles: readonly BuyGiftItemConf[] | null) => void) {
    this.getShopData((things) => (things ? this.bundles.get(() => callback(this.bundles.rows)) : callback(null)));
  }

  /** Asks how often the player has bought each thing today. */
  netCountData() {
    this.counts.refresh();
  }
  getCountData(sid: number, tp: Kind) {
    return this.counts.rows.find((count) => count.sid === sid && count.tp === tp)?.co ?? 0;
  }
  updateCountData(sid: number, co: number, tp: Kind) {
    const others = this.counts.rows.filter((count) => count.sid !== sid || count.tp !== tp);
    this.counts.rows = [...others, { sid, co, tp }];
  }
  /** A new day. Whether all costs less again is for the server to say. */
  clearCount() {
    this.counts.empty();
  }

  /** The server sells other things now (1), or other bundles (2). */
  dataUpDate(tb: 1 | 2) {
    if (tb === 1) this.things.refresh();
    if (tb === 2) this.bundles.refresh();
  }
}
