import { follow } from '../core/changes';
import { alert } from '../core/popups/AlertDialog';
import { iconByGem } from '../core/tables/DataCenter';
import { ItemId, POINTS } from '../core/tables/ItemId';
import { t } from '../core/texts/LanguageData';
import { format, get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { cheer } from '../core/widgets/burst';
import type { ListView } from '../core/widgets/ListView';
import { Utils } from '../core/zorv/Utils';
import type { Label, Node, Toggle, TouchEvent } from '../engine';
import { host } from '../host/host';
import { showReceived } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { OneByOne } from '../net/OneByOne';
import { type Call, type Ended, ok } from '../net/operation';
import type { BuyItemConf } from '../net/operations/shop';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { playerGems, UserSystem } from '../net/UserSystem';
import { OpenOrders } from '../platform/OpenOrders';
import { cardBy } from './cards';
import { type Product, ProductKind } from './GemStore';
import { GEM_PAGE, HOT_PAGE } from './pages';
import { cardReward, isComing, pay, productsOnShow } from './products';
import { isOnSale, isSoldOut, stepPrice } from './rules';
import { Kind, StoreSystem } from './StoreSystem';
import { tellPrice } from './tellPrice';
import type { Shown, Ware } from './Ware';

/** What is no item of the bag: for these the shop does not say how many the player has. */
const UNCOUNTED: readonly number[] = [ItemId.Stamina, ...POINTS];

/** Things for gems, and gems for money. */
export class ShopView extends Screen<number | undefined> {
  purse!: { number: Label };
  tag_!: Toggle[];
  ListView_1!: ListView;
  ware!: Ware;
  empty!: Node;

  private page = HOT_PAGE;
  private things: readonly BuyItemConf[] = [];
  private readonly products = productsOnShow();
  /** For each pack of gems: 0 until it has been bought. */
  private bought: readonly number[] = [];
  /** The latest request for it: earlier ones may be answered later. */
  private asked: Call | null = null;
  private canRecharge = true;
  private readonly oneByOne = new OneByOne();

  private get store() {
    return StoreSystem.share();
  }
  private get user() {
    return UserSystem.share().hostUser();
  }
  override onLoad() {
    follow(this, [User, OpenOrders], () => {
      this.showPurse();
      this.ListView_1.refill();
    });
    follow(this, [OpenOrders], () => this.page === GEM_PAGE && this.askForBought());
    const { platform, os } = host.facts;
    if (platform !== 'wechat' || os !== 'ios') return this.turnTo(this.data ?? HOT_PAGE);
    // On iPhones in WeChat gems are sold only when the server allows it.
    this.allowRecharge(false);
    NetProtocol.share().displayRecharge((offered) => this.node.valid && this.allowRecharge(offered));
    this.turnTo(HOT_PAGE);
  }
  private allowRecharge(can: boolean) {
    this.canRecharge = can;
    this.toggleOf(GEM_PAGE).node.active = can;
  }

  private showPurse() {
    this.purse.number.text = Utils.share().formatnumberthousands(playerGems(), true);
  }

  // Pages

  private toggleOf(page: number) {
    return this.tag_[page - 1] as Toggle;
  }
  private turnTo(page: number) {
    const toggle = this.toggleOf(page);
    if (toggle.checked) this.open(page);
    else toggle.click();
  }
  onClickTag({ node }: Toggle) {
    this.open(node.tag + 1);
  }

  private open(page: number) {
    this.page = page;
    this.ListView_1.removeAllItems();
    this.empty.active = false;
    if (page !== GEM_PAGE) return this.withThings((things) => this.showThings(things ?? []));
    this.askForBought(this.waiting(() => this.showProducts()));
  }

  /** Asks which packs still count double. Until that is known none promises it. */
  private askForBought(asked: Ended = () => {}) {
    this.bought = [];
    this.ListView_1.refill();
    NetProtocol.share().read(() => {
      const request = NetProtocol.share().firstDoubleInfo(({ fr }) => {
        if (request !== this.asked || !this.node.valid) return;
        this.bought = fr;
        this.ListView_1.refill();
      });
      this.asked = request;
      request.ended(asked);
    });
  }

  /** Wraps `use`: shows the busy sign until it is called, and drops what comes for a page that the player has left. */
  private waiting<Result>(use: (result: Result) => void) {
    const { page } = this;
    const letGo = holdBusy();
    return (result: Result) => {
      letGo();
      if (this.node.valid && this.page === page) use(result);
    };
  }
  /** What the page sells by now. */
  private withThings(use: (things: readonly BuyItemConf[] | null) => void) {
    this.store.getShopData(this.waiting(use), this.page);
  }

  private fill<Sold>(sold: readonly Sold[], look: (one: Sold) => Shown) {
    this.empty.active = !sold.length;
    this.ListView_1.show(sold, this.ware, (ware, one, index) => {
      ware.index = index;
      ware.show(look(one));
    });
  }

  buy({ currentTarget }: TouchEvent) {
    const ware = currentTarget.parent?.getComponent<Ware>('Ware');
    if (!ware) return;
    if (this.page === GEM_PAGE) return this.pay(this.products[ware.index]!);
    const { id } = this.things[ware.index]!;
    this.withThings((things) => {
      if (!things) return game.toast?.show('TID_NET_ERROR_DESC');
      const thing = things.find((each) => each.id === id);
      if (!thing) return this.sayGone();
      if (thing !== this.things[ware.index]) this.showThings(things);
      this.ask(thing, ware);
    });
  }

  // For gems

  private showThings(things: readonly BuyItemConf[]) {
    this.things = things;
    this.fill(things, (thing) => this.look(thing));
  }

  private look(thing: BuyItemConf): Shown {
    const { id, gid, num, buyLimit = 0, tag, scale, startTime, endTime } = thing;
    const price = this.priceOf(thing);
    const left = Math.max(0, buyLimit - this.store.getCountData(id, Kind.Thing));
    const hints = [
      UNCOUNTED.includes(gid) ? '' : t('TID_OWNER_NUMBER', { d: this.user?.numByItem(gid) ?? 0 }),
      buyLimit ? `${get('TID_TODAY_EXCHANGED_TIMES')}${left}/${buyLimit}` : '',
      startTime && endTime ? downFormat(endTime - Network.time()) : '',
    ];
    return {
      name: `TID_ITEM_${gid}`,
      icon: gid,
      amount: `X${num}`,
      hints: hints.filter(Boolean),
      badge: ['', 'HOT', scale, get('TID_SHOPPING_LIMIT_TIME')][tag] ?? '',
      gems: { price, isEnough: price <= playerGems() },
    };
  }

  private priceOf(thing: BuyItemConf) {
    return stepPrice(thing, this.store.getCountData(thing.id, Kind.Thing));
  }

  private ask(thing: BuyItemConf, ware: Ware) {
    const price = this.priceOf(thing);
    const sure = () => {
      if (!this.user?.bagState([{ id: thing.gid, nm: thing.num }])) return false;
      this.take(thing, ware, price);
      return true;
    };
    const text = format('TID_SHOP_SURE', price);
    alert({ text, buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: sure }] });
  }

  /** `agreed` is the price that the player has said yes to. */
  private take(thing: BuyItemConf, ware: Ware, agreed: number) {
    const { toast } = game;
    if (!isOnSale(thing, Network.time())) return this.sayGone();
    if (this.priceOf(thing) !== agreed) return tellPrice(thing.gid, this.priceOf(thing));
    if (playerGems() < agreed) return this.lackGems();
    if (isSoldOut(thing, this.store.getCountData(thing.id, Kind.Thing))) return toast?.show('TID_PET_CALL_BUY_MAX');
    this.oneByOne.ask(() =>
      NetProtocol.share().buyItemByGem(thing.id, (_, reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        if (reply.co !== undefined) this.store.updateCountData(thing.id, reply.co, Kind.Thing);
        toast?.show('TID_BUY_SUCCESS');
        if (!this.node.valid) return;
        if (this.priceOf(thing) !== agreed) tellPrice(thing.gid, this.priceOf(thing));
        this.ListView_1.refill();
        if (ware.node.valid && this.things[ware.index] === thing) cheer(ware.slot.node);
      }),
    );
  }
  private sayGone() {
    game.toast?.show('TID_SHOPPING_LIMIT_TIME_OVER');
    this.open(this.page);
  }
  private lackGems() {
    game.toast?.show(this.canRecharge ? 'TID_LACK_GEM' : 'TID_LACK_GEM_1');
    if (this.canRecharge) this.turnTo(GEM_PAGE);
  }

  // For money

  private showProducts() {
    this.fill(this.products, (product) => {
      const { icon, name, price, nm, gift, tp } = product;
      const isPack = tp === ProductKind.Gems;
      const coming = isComing(product);
      const doubled = isPack && !coming && this.isFirst(icon);
      const more = doubled ? nm : gift;
      return {
        name,
        icon: icon ?? iconByGem(),
        hints: [coming ? get('TID_SHOP_COMING') : more ? `${get('TID_GIVE')}${more}` : ''],
        badge: doubled ? get('TID_FIRST_RECHARGE') : '',
        money: `￥${price}`,
        tip: cardBy(icon)?.icon ?? ItemId.Gem,
      };
    });
  }
  /** The first purchase of a pack counts double. */
  private isFirst(icon: string | null) {
    const packs = this.products.filter(({ tp }) => tp === ProductKind.Gems);
    return this.bought[packs.findIndex((pack) => pack.icon === icon)] === 0;
  }

  private pay(product: Product) {
    pay(product, () => showReceived(cardReward(product.icon)));
  }
}
