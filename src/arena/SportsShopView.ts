/*
 * Sells the goods of the arena's shop for points and replaces them for gems or when their time is
 * over. open fetches the offers, purchase counts and end time, and the list is drawn from these; a
 * purchase brings back new counts, after which the list is refilled. Changes to the user refill it
 * as well, because price colours depend on the points. update runs the countdown and calls open
 * once it reaches zero.
 */
import { follow } from '../core/changes';
import { alert } from '../core/popups/AlertDialog';
import { ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { priceColor } from '../core/widgets/priceColor';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import type { Label, Node, TouchEvent } from '../engine';
import { Claims, showReceived } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { ArenaOffer } from '../net/operations/arena';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { playerGems, UserSystem } from '../net/UserSystem';
import { checkMax } from './ownPoints';
import { renewalPrice } from './rules';

interface Ware {
  node: Node;
  name: Label;
  slot: ItemSlot;
  limit: Label;
  buy: { node: Node; price: { number: Label } };
  hot: Node;
}

/** Sells for points from the arena. */
export class SportsShopView extends Popup {
  has!: { number: Label };
  time!: Label;
  renew!: { price: { number: Label } };
  list!: ListView;
  ware!: Ware;

  private mGo: readonly ArenaOffer[] = [];
  /** How often each has been bought. */
  private mBids: Readonly<Record<string, number>> = {};
  /** When the goods change; 0 while that is not known. */
  private mLft = 0;
  private readonly claims = new Claims();

  private get user() {
    return UserSystem.share().hostUser();
  }
  private get points() {
    return this.user?.numByItem(ItemId.ArenaPoint) ?? 0;
  }

  override start() {
    this.renew.price.number.text = String(renewalPrice());
    // Prices change colour with the points the player has, so the goods are drawn anew along with
    // the total.
    follow(this, [User], () => {
      this.updateUser();
      this.list.refill();
    });
    this.open(0).ended(holdBusy());
  }

  /** Asks for the goods; 1 buys new ones. */
  open(f: 0 | 1) {
    return NetProtocol.share().arenaStore(f, (reply) => {
      // Only a refused purchase of new goods is told; a plain request that fails leaves the shop
      // as it was, in silence.
      if (f) tellRefusal(reply);
      if (!ok(reply) || !this.valid) return;
      this.mGo = reply.go;
      this.mBids = reply.bids;
      this.mLft = reply.lft;
      this.list.show(this.mGo, this.ware, (ware, offer) => this.showWare(ware, offer));
    });
  }

  private updateUser() {
    this.has.number.text = String(this.points);
  }

  private leftOf({ id, c }: ArenaOffer) {
    // Goods without an entry were never bought. The floor of 0 keeps a count above the limit from
    // showing as negative: 3 allowed and 4 bought leave 0.
    return Math.max(0, c - (this.mBids[id] ?? 0));
  }

  private showWare({ node, name, slot, limit, buy, hot }: Ware, offer: ArenaOffer) {
    const { gid, nm, p, c, d } = offer;
    // The tags carry what a tap needs later: explain reads the item from the slot, purchase the
    // offer from the buy button.
    node.tag = slot.node.tag = gid;
    buy.node.tag = offer.id;
    name.text = get(`TID_ITEM_${gid}`);
    showItem(slot, { id: gid, nm });
    limit.text = format('TID_SPORT_SHOP_LIMIT', `${this.leftOf(offer)}/${c}`);
    buy.price.number.text = String(p);
    buy.price.number.node.color = priceColor(p <= this.points);
    // Sold out goods are only dimmed; a tap still gets through to purchase, which tells the
    // reason.
    buy.node.opacity = this.leftOf(offer) ? 255 : 130;
    hot.active = d === 1;
  }

  explain({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(currentTarget.tag, currentTarget);
  }

  /** The text that says why it cannot be bought now; empty when it can. */
  private obstacleTo(offer: ArenaOffer) {
    // The first reason that applies is the one told: too few points, then the limit, then a full
    // stock of points of that kind.
    if (this.points < offer.p) return 'TID_SPORT_SHOP_LESS';
    if (!this.leftOf(offer)) return 'TID_SPORT_SHOP_LIMIT_MAX';
    return checkMax(offer.gid) ? `TID_SPORT_SHOP_MAX_${offer.gid}` : '';
  }

  purchase({ currentTarget }: TouchEvent) {
    // The offer is looked up by its id among the goods held now, and a tap for one no longer there
    // does nothing.
    const offer = this.mGo.find(({ id }) => id === currentTarget.tag);
    if (!offer) return;
    const bought = [{ id: offer.gid, nm: offer.nm }];
    this.claims.ask(bought, () => {
      // Checked inside the claim, so points and counts are those of the moment it runs.
      const obstacle = this.obstacleTo(offer);
      if (obstacle) return void game.toast?.show(obstacle);
      return NetProtocol.share().arenaBuy(offer.id, (reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        // Counts and the received goods are handled even if the shop has closed; only the refill
        // needs it open.
        this.mBids = reply.bids;
        showReceived(bought);
        if (this.valid) this.list.refill();
      });
    });
  }

  // Other goods

  renewForGems() {
    const price = renewalPrice();
    // Gems are checked before the dialog opens, so the question is put only to a player who can
    // pay.
    if (playerGems() < price) return game.toast?.show('TID_SPORT_SHOP_LESS_GEM');
    const renew = () => {
      this.claims.ask([], () => this.open(1));
      return true;
    };
    const buttons = [{ text: 'TID_PET_DEC_NO' }, { text: 'TID_PET_DEC_YES', click: renew }] as const;
    alert({ text: format('TID_SPORT_SHOP_CHOOSE', price), buttons, close: true });
  }

  override update() {
    // Runs every frame, and 0 means there is nothing to count down.
    if (!this.mLft) return;
    const left = this.mLft - Network.time();
    if (left > 0) this.time.text = format('TID_SPORT_SHOP_REFRESH', downFormat(left));
    else {
      // Cleared before asking, or each frame until the answer would ask again. If the answer fails
      // it stays 0, so nothing is asked in a loop.
      this.mLft = 0;
      this.open(0);
    }
  }
}
