/*
 * Shows the drawings that fit the player's level in rows of three and buys one of them at a tap.
 * The offers are chosen once when the screen loads, and the table asks fillRow for each row that
 * it needs. A change of the user redraws the gold and the visible rows, so the counts owned and
 * the price colours follow a purchase without further steps. The id of a drawing travels as the
 * tag of the tapped node, from fillRow to explain and buy.
 */
import { follow } from '../core/changes';
import { deedDone } from '../core/room';
import { ClickTime, FastEntryType } from '../core/tables/Enum';
import { t } from '../core/texts/LanguageData';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { TapPace } from '../core/views/TapPace';
import { ViewMan } from '../core/views/ViewMan';
import { cheer } from '../core/widgets/burst';
import { priceColor } from '../core/widgets/priceColor';
import type { TableView } from '../core/widgets/TableView';
import { Utils } from '../core/zorv/Utils';
import { Component, copyOf, type Label, type Node, type TouchEvent } from '../engine';
import { Claims } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { playerLevel, UserSystem } from '../net/UserSystem';
import { CastleSystem } from '../stage/CastleSystem';
import { CastleBuffType } from '../stage/CastlesNew';
import type { BackpackItemCell } from './BackpackItemCell';
import type { DrawingRow } from './Make';
import { drawingPrice, drawingsFor } from './rules';

/**
 * Must equal the number of cards in the layout's template, because fillRow walks through those
 * cards but finds their offers with this number.
 */
const COLUMNS = 3;

interface Offer {
  node: Node;
  cell: BackpackItemCell;
  name: Label;
  num: Label;
  buy: { node: Node; gem: Label };
}

/** A row of three drawings. */
export class OfferRow extends Component {
  item_!: Offer[];
}

/** The travelling merchant sells drawings for the smith. */
export class TravelShopView extends Screen {
  gold!: { number: Label };
  noLabel!: Node;
  content!: TableView;
  template!: OfferRow;

  private readonly claims = new Claims();
  private readonly pace = new TapPace(ClickTime.TravelShopView);
  /**
   * Set only in onLoad; later changes of the user redraw these offers but do not choose them anew.
   */
  private offers: readonly DrawingRow[] = [];

  private get user() {
    return UserSystem.share().hostUser();
  }
  /**
   * Counts as 0 as long as there is no user, so nothing with a price looks affordable then.
   */
  private get purse() {
    return this.user?.contentBy(game.User_base.gold) ?? 0;
  }

  override onLoad() {
    this.offers = drawingsFor(playerLevel());
    this.noLabel.active = !this.offers.length;
    // The number of rows is rounded up so that a last, partly filled row is shown too: 7 offers
    // need 3 rows.
    this.content.setDelegate(
      () => Math.ceil(this.offers.length / COLUMNS),
      () => this.template.node,
      (index, reuse) => this.fillRow(index, reuse),
    );
    this.content.reloadData();
    follow(this, [User], () => {
      this.showGold();
      this.content.refreshAllUsedCell();
    });
  }

  private showGold() {
    this.gold.number.text = String(this.purse);
  }

  /** The price with the discount of the player's castles. */
  private priceOf(row: DrawingRow) {
    // Worked out at each call and not stored, so the card and the purchase follow the same rule. A
    // share of 0.5 turns a price of 20,000 into 10,000.
    return drawingPrice(row, CastleSystem.share().getAllCastleBuffByType(CastleBuffType.Blueprints));
  }

  private fillRow(index: number, reuse: Node | null) {
    // A used row is filled again when the table hands one back; otherwise the template is copied.
    // The template is inactive, so the row has to be switched on afterwards.
    const row = reuse?.getComponent(OfferRow) ?? copyOf(this.template);
    row.node.active = true;
    for (const [column, { node, cell, name, num, buy }] of row.item_.entries()) {
      // Row 1, column 2 shows offer 1 * 3 + 2 = 5, counted from 0. Past the end there is no offer
      // and the card is hidden; setting this each time also brings a card back when its row is
      // used again.
      const offer = this.offers[index * COLUMNS + column];
      node.active = !!offer;
      if (!offer) continue;
      const price = this.priceOf(offer);
      cell.setItem(offer.gid);
      // Drawings are sold one at a time.
      cell.num.text = 'X1';
      cell.node.tag = offer.gid;
      name.text = get(`TID_ITEM_${offer.gid}`);
      num.text = t('TID_OWNER_NUMBER', { d: this.user?.numByItem(offer.gid) ?? 0 });
      // The button needs its own tag besides the cell's, since buy reads the tag of the node that
      // was tapped.
      buy.node.tag = offer.gid;
      buy.gem.text = Utils.share().formatnumberthousands(price);
      // Gold that exactly equals the price is enough, the same limit that buy applies.
      buy.gem.node.color = priceColor(price <= this.purse);
    }
    return row.node;
  }

  explain({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(currentTarget.tag, currentTarget);
  }

  buy({ currentTarget }: TouchEvent) {
    const gid = currentTarget.tag;
    const offer = this.offers.find((row) => row.gid === gid);
    // The pace is asked last, so a tap that is refused for an unknown offer or for want of room in
    // the bag never reaches it.
    if (!offer || !this.user?.bagState([{ id: gid, nm: 1 }]) || !this.pace.allows()) return;
    this.claims.ask([], () => {
      // Price and gold are compared here and not at the tap, so the values at the time of asking
      // decide. With too little gold no request is sent, and the player is led to a way of getting
      // some.
      if (this.priceOf(offer) > this.purse) {
        ViewMan.share().pushView('FastEntryView', { id: FastEntryType.gold });
        return void game.toast?.show('TID_LACK_GOLD');
      }
      return NetProtocol.share().buyTravelItem(gid, (_, reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        game.toast?.show('TID_BUY_SUCCESS');
        // The screen may be gone when the answer comes. The burst needs its card, while the
        // message and the finished deed count in either case.
        if (this.awake) cheer(currentTarget.parent);
        deedDone();
      });
    });
  }
}
