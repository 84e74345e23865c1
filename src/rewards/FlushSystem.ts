import { changed } from '../core/changes';
import { accountService } from '../core/service';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ActivitySystem } from '../events/ActivitySystem';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { FirstFlushInfo } from '../net/operations/rewards';
import { tellRefusal } from '../net/refusal';
import { OpenOrders } from '../platform/OpenOrders';
import { ProductKind } from '../shop/GemStore';
import { buyProduct, isComing, productsHere } from '../shop/products';

/** Of the pack for one yuan: on sale, paid for, and claimed. */
export const PackState = { OnSale: 0, Paid: 1, Claimed: 2 } as const;

/** A new player's first payment: a pack for one yuan, with a reward that can be claimed afterwards. */
export class FlushSystem {
  static readonly share = accountService(() => new FlushSystem());

  private mData: FirstFlushInfo | null = null;
  /** The pack was paid for: it is not sold again, even if the server has not heard of it yet. */
  private isPaid = false;

  /** Calls back in any case. */
  getFirstFlushInfo(done?: () => void) {
    const request = NetProtocol.share().getFirstFlushInfo((reply) => {
      this.keep(reply);
      if (reply.cl !== PackState.OnSale) OpenOrders.share().came(ProductKind.OneYuan);
    });
    request.ended(() => done?.());
  }

  private keep(data: FirstFlushInfo) {
    const cl = this.isPaid ? Math.max(data.cl, PackState.Paid) : data.cl;
    this.mData = { ...data, cl };
    changed(FlushSystem);
  }

  getData() {
    return this.mData;
  }
  get rewards() {
    return this.mData?.rw ?? [];
  }
  timeLeft() {
    return (this.mData?.pt ?? 0) - Network.time();
  }
  /** The pack can be bought, or its reward claimed. */
  isOpen() {
    return !!this.mData && this.mData.cl !== PackState.Claimed && this.timeLeft() > 0;
  }
  /** Its button stands at home. */
  isOffered() {
    return this.isOpen() && ActivitySystem.share().mayPay();
  }
  canClaim() {
    return this.isOpen() && this.mData?.cl === PackState.Paid;
  }

  private get product() {
    return productsHere().find(({ tp }) => tp === ProductKind.OneYuan);
  }
  /** The player has paid, and the server does not know of it yet. */
  isComing() {
    return !!this.product && isComing(this.product);
  }
  buy() {
    const { product } = this;
    const paid = () => {
      this.isPaid = true;
      if (this.mData) this.keep(this.mData);
      this.getFirstFlushInfo();
    };
    if (product) buyProduct(product, paid);
  }

  /** A refusal is told, and changes nothing. */
  claim(paid: (rewards: readonly ItemAmount[]) => void) {
    return NetProtocol.share().getFirstFlushReward((reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      if (this.mData) this.keep({ ...this.mData, cl: PackState.Claimed });
      paid(reply.rw);
    });
  }
}
