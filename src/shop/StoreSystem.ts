import { accountService } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { type Call, ok } from '../net/operation';
import type { BuyGiftItemConf, BuyItemConf, BuyItemCount } from '../net/operations/shop';
import { isOnSale } from './rules';

/** How things are counted: single ones, and bundles. */
export const Kind = { Thing: 0, Bundle: 1 } as const;
type Kind = BuyItemCount['tp'];

/** Something that the server sells, kept until the server says that it has changed. */
class Catalogue<Row> {
  rows: readonly Row[] = [];
  private fresh = false;

  constructor(private readonly send: (answered: (rows: readonly Row[] | undefined) => void) => Call) {}

  /** Calls back in any case; an empty list is asked for again the next time. */
  get(callback: (rows: readonly Row[]) => void) {
    if (this.fresh) return callback(this.rows);
    const asked = this.send((rows) => {
      this.rows = rows ?? this.rows;
      this.fresh = !!rows?.length;
    });
    asked.ended(() => callback(this.rows));
  }

  refresh() {
    this.fresh = false;
    this.get(() => {});
  }
}

/** What can be had for gems, and how often the player has bought it today. */
export class StoreSystem {
  static readonly share = accountService(() => new StoreSystem());

  private readonly things = new Catalogue<BuyItemConf>((answered) =>
    NetProtocol.share().itemConf((_, reply) => answered(ok(reply) ? reply.cs : undefined)),
  );
  private readonly bundles = new Catalogue<BuyGiftItemConf>((answered) =>
    NetProtocol.share().giftItemConf((_, reply) => answered(ok(reply) ? reply.cs : undefined)),
  );
  private counts: BuyItemCount[] = [];

  constructor() {
    this.netCountData();
  }

  /** Single things, those of one tab or all; an empty list when they did not come. */
  getShopData(callback: (things: readonly BuyItemConf[]) => void, tab?: number) {
    this.things.get(() => callback(this.getDataByType(tab)));
  }
  /** What is on sale now, the most important first. */
  getDataByType(tab?: number) {
    const now = Network.time();
    return this.things.rows
      .filter((thing) => isOnSale(thing, now) && (!tab || thing.show === 3 || thing.show === tab))
      .sort((a, b) => b.index - a.index);
  }

  /** The bundles, once the things beside them have come too. */
  getExchangeData(callback: (bundles: readonly BuyGiftItemConf[]) => void) {
    this.things.get(() => this.bundles.get(callback));
  }

  netCountData() {
    NetProtocol.share().itemCount((_, reply) => {
      if (ok(reply) && reply.cs.length) this.counts = reply.cs;
    });
  }
  getCountData(sid: number, tp: Kind) {
    return this.countOf(sid, tp)?.co ?? 0;
  }
  updateCountData(sid: number, co: number, tp: Kind) {
    const known = this.countOf(sid, tp);
    if (known) known.co = co;
    else this.counts.push({ sid, co, tp });
  }
  private countOf(sid: number, tp: Kind) {
    return this.counts.find((count) => count.sid === sid && count.tp === tp);
  }
  /** A new day. */
  clearCount() {
    this.counts = [];
  }

  /** The server sells other things now (1), or other bundles (2). */
  dataUpDate(tb: 1 | 2) {
    if (tb === 1) this.things.refresh();
    else this.bundles.refresh();
  }
}
