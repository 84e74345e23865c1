import { follow } from '../core/changes';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { priceColor } from '../core/widgets/priceColor';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import { Utils } from '../core/zorv/Utils';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { Crossroads, type Road, toAdventures, toArenaShop } from '../home/Crossroads';
import { Claims } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { BuyGiftItemConf, BuyItemConf } from '../net/operations/shop';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { playerGems } from '../net/UserSystem';
import { openGems } from './products';
import { discount, isSoldOut, stepPrice, stepsLeft } from './rules';
import { Kind, StoreSystem } from './StoreSystem';
import { tellPrice } from './tellPrice';

const { foodPrimary, foodMiddle, foodSenior, foodSuper, evolu, life } = game.ExchangeType;
const FOOD: readonly number[] = [foodPrimary, foodMiddle, foodSenior, foodSuper];

/** Where else the player can get it. */
const ROADS: Readonly<Record<number, readonly Road[]>> = {
  [foodPrimary]: [toAdventures],
  [evolu]: [toArenaShop],
  [life]: [toAdventures],
};

/** A single thing, or the bundle around it. */
interface Deal {
  kind: (typeof Kind)[keyof typeof Kind];
  sold: BuyItemConf | BuyGiftItemConf;
  items: readonly ItemAmount[];
}

/** What is sold together, with its price. */
export class Offer extends Component {
  things!: Node;
  thing!: RewardSlot;
  rebate!: Label;
  discount!: { node: Node; percent: Label };
  sure!: { gemNum: Label };
  limit!: Label;

  price = 0;
  private sold: Deal['sold'] | null = null;

  show({ sold, items }: Deal, bought: number, gems: number) {
    if (sold !== this.sold) {
      this.sold = sold;
      this.things.destroyAllChildren();
      showRewards(this.thing, items, (node) => this.things.addChild(node));
    }
    const isEmpty = !items.length;
    const [percent, steps] = isEmpty ? [0, 0] : [discount(sold, bought), stepsLeft(sold, bought)];
    this.price = stepPrice(sold, bought);
    this.sure.gemNum.text = isEmpty ? '' : String(this.price);
    this.sure.gemNum.node.color = priceColor(this.price <= gems);
    this.discount.node.active = percent > 0;
    this.discount.percent.text = format('TID_EXCHANGE_DISCOUNT', percent);
    this.rebate.text = steps ? format('TID_EXCHANGE_REBATE', steps) : '';
    const { buyLimit = 0 } = sold;
    const left = `${Math.max(0, buyLimit - bought)}/${buyLimit}`;
    this.limit.text = buyLimit ? get('TID_TODAY_EXCHANGED_TIMES') + left : '';
  }
}

export interface Exchange {
  /** What has run short, by `ExchangeType`. */
  id: number;
  /** Runs when the popup closes; after a bundle of pet food it hears true. */
  callbackFun?: (fed?: boolean) => void;
  /** More than one can be bought. */
  noClose?: boolean;
}

/** Sells what has run short, alone or in a bundle, and says where else it comes from. */
export class ExchangeView extends Crossroads<Exchange> {
  purse!: { number: Label };
  offer!: Offer[];
  empty!: Node;
  ways!: Node;

  private deals: readonly Deal[] = [];
  private readonly claims = new Claims();

  override onLoad() {
    this.ways.active = this.showRoads(ROADS[this.data.id]) > 0;
    follow(this, [User], () => {
      this.showPurse();
      this.showDeals();
    });
    this.withDeals(() => {});
  }

  /** Asks what is sold now and at what price, shows it, and then calls `use` with whether that is known. */
  private withDeals(use: (known: boolean) => void) {
    const letGo = holdBusy();
    StoreSystem.share().getExchangeData((bundles) => {
      letGo();
      if (!this.node.valid) return;
      if (bundles) this.deals = this.dealsOf(bundles.find(({ id }) => id === this.data.id));
      this.empty.active = !this.deals.length;
      this.showDeals();
      use(!!bundles);
    });
  }

  /** Without the thing itself there is no bundle either. */
  private dealsOf(bundle: BuyGiftItemConf | undefined): Deal[] {
    const thing =
      bundle &&
      StoreSystem.share()
        .getDataByType()
        .find(({ id }) => id === bundle.linkStore);
    if (!thing) return [];
    return [
      { kind: Kind.Thing, sold: thing, items: [{ id: thing.gid, nm: thing.num }] },
      { kind: Kind.Bundle, sold: bundle, items: bundle.items },
    ];
  }

  private showPurse() {
    this.purse.number.text = Utils.share().formatnumberthousands(playerGems(), true);
  }
  private showDeals() {
    for (const [index, offer] of this.offer.entries()) {
      const deal = this.deals[index];
      offer.node.active = !!deal;
      if (deal) offer.show(deal, this.boughtOf(deal), playerGems());
    }
  }
  private boughtOf({ sold, kind }: Deal) {
    return StoreSystem.share().getCountData(sold.id, kind);
  }

  buy(_: TouchEvent, number: number) {
    const offer = this.offer[number - 1]!;
    const agreed = offer.price;
    this.withDeals((known) => {
      if (!known) return game.toast?.show('TID_NET_ERROR_DESC');
      const deal = this.deals[number - 1];
      if (!deal?.items.length) return;
      this.claims.ask(deal.items, () => {
        if (isSoldOut(deal.sold, this.boughtOf(deal))) return void game.toast?.show('TID_EXCHANGE_TO_MAX');
        if (offer.price !== agreed) return void tellPrice(deal.items[0]!.id, offer.price);
        if (agreed > playerGems()) return void openGems();
        return this.order(deal);
      });
    });
  }

  private order(deal: Deal) {
    const net = NetProtocol.share();
    const send = deal.kind === Kind.Bundle ? net.buyGiftByGem : net.buyItemByGem;
    return send.call(net, deal.sold.id, (_, reply) => {
      tellRefusal(reply);
      if (!ok(reply)) return;
      if (reply.co !== undefined) StoreSystem.share().updateCountData(deal.sold.id, reply.co, deal.kind);
      game.toast?.show('TID_BUY_SUCCESS');
      game.audio?.play('market_buy_success');
      if (!this.node.valid) return;
      if (this.data.noClose) this.showDeals();
      else this.leave(deal);
    });
  }

  override close() {
    this.leave();
  }
  private leave(bought?: Deal) {
    super.close();
    const { id, callbackFun } = this.data;
    this.data = { id };
    if (bought?.kind === Kind.Bundle && FOOD.includes(id)) callbackFun?.(bought.items.length > 0);
    else callbackFun?.();
  }
}
