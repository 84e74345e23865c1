/*
 * Shows the opponents beside the player's own power and turns a tap into a duel, a new draw or the
 * purchase of another challenge. setViewPreData has to come first, since drawing reads the record
 * it stores; start and the refresh event then both go through initView, which fills the stands and
 * ends in showCounts for the numbers, prices and buttons. A purchase changes only two counts of
 * that record, so it redraws through showCounts alone. New draws and purchases pass through one
 * Claims object.
 */
import { FightSystem } from '../battle/FightSystem';
import type { HeroStand } from '../companion/HeroStand';
import { alert } from '../core/popups/AlertDialog';
import { format, get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { INK } from '../core/widgets/inks';
import { Button, type Label, type Node, type TouchEvent } from '../engine';
import { Charactar } from '../hero/Charactar';
import { HomeScene } from '../home/HomeScene';
import { Claims } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { ArenaState } from '../net/operations/arena';
import type { OtherUserHero } from '../net/records';
import { playerGems } from '../net/UserSystem';
import { askArena, Way } from './askArena';
import { challengePrice, redrawPrice } from './rules';

/** The server's rank for players without one. */
const NO_RANK = 3001;
/** Why there is no duel: the player's own rank is another one by now. */
const OWN_RANK = 65;

/** A button that shows its price, if there is one. */
interface Priced {
  node: Node;
  text: Label;
  price: { node: Node; number: Label };
}

/** Three opponents whom the player can challenge for their rank. */
export class SportsChallengeView extends Popup<ArenaState> {
  rank!: Label;
  ownPower!: Label;
  page1!: Node;
  opponent!: { node: Node; place: Label; stand: HeroStand; name: Label; power: Label }[];
  challenge!: Button[];
  left!: Label;
  redraw!: Node;
  redraws!: Label;
  others!: Priced;
  buy!: Priced;

  private readonly claims = new Claims();
  /** Where a button's words stand beside a price. */
  private besidePrice = 0;
  /** A duel is about to begin. */
  private begins = false;

  /** The arena's own record, not a copy: both screens go by it. The lowest opponent comes first. */
  override setViewPreData(data: ArenaState) {
    this.data = data;
    // The array is copied before it is sorted, but the result goes back onto the shared record, so
    // its other holders see this order too. Ranks 11, 18, 15 become 18, 15, 11; a person without a
    // rank counts as 0 and comes last.
    data.is = [...data.is].sort((a, b) => (b.ra ?? 0) - (a.ra ?? 0));
  }

  override start() {
    // Has to be read before the first initView, because showPrice moves the words to 0 when there
    // is no price.
    this.besidePrice = this.others.text.node.x;
    this.initView();
  }

  override responseEvent(event: GameEvent) {
    super.responseEvent(event);
    if (event.type !== game.evts.SPORTS_CHALLENGE_REFRESH) return;
    this.setViewPreData(event.data);
    this.initView();
  }

  private initView() {
    const { ra, is } = this.data;
    // A rank of -1 in the record means that the player has none.
    this.rank.text = ra === -1 ? get('TID_RANK_23') : format('TID_SPORTS_3', ra);
    const own = Charactar.main?.propertyByName('combat_power') ?? 0;
    this.ownPower.text = String(own);
    for (const [index, { node, place, stand, name, power }] of this.opponent.entries()) {
      const person = is[index];
      // Stand and challenge button share an index with the sorted opponents, so both vanish where
      // nobody is left to fill them.
      node.active = this.challenge[index]!.node.active = !!person;
      if (!person) continue;
      place.text = person.ra ? format('TID_SPORTS_7', person.ra) : get('TID_RANK_23');
      name.text = person.na;
      const strength = stand.meet(person);
      power.text = format('TID_SPORTS_8', strength);
      power.node.color = strength > own ? INK.bad : INK.good;
    }
    // Near the top fewer than three stand above the player: those in the middle.
    const [left, middle] = this.opponent.map(({ node }) => node.x) as [number, number];
    // Moves the page by half a space for each empty place. With stands 300 apart, two opponents
    // shift it by 150 and one by 300; a fourth opponent would give -1, which the maximum turns
    // into 0.
    this.page1.x = (Math.max(0, this.opponent.length - is.length) * (middle - left)) / 2;
    this.showCounts();
  }

  private showCounts() {
    const { nm, fl, is } = this.data;
    this.left.text = format('TID_SPORTS_4', nm);
    for (const button of this.challenge) button.interactable = nm > 0;
    this.redraws.text = format('TID_SPORTS_6', fl);
    this.redraw.active = !is.some(({ ra }) => ra === NO_RANK);
    this.others.node.getComponent(Button)!.interactable = fl > 0;
    this.showPrice(this.others, redrawPrice(fl));
    this.initBuy();
  }
  private initBuy() {
    const { nm, buy } = this.data;
    // Offered only once the challenges are used up and the day's purchases are not.
    this.buy.node.active = nm <= 0 && buy > 0;
    this.showPrice(this.buy, challengePrice(buy));
  }

  private showPrice({ text, price }: Priced, gems: number | undefined) {
    // No price and a price of 0 look the same: the price is hidden and the words move to the
    // middle.
    price.node.active = !!gems;
    price.number.text = String(gems);
    text.node.x = gems ? this.besidePrice : 0;
  }

  // A duel

  onChallengeClick(_: TouchEvent, index: number) {
    // Without challenges the player is told so whoever was tapped. Otherwise a second tap does
    // nothing, as begins stays set until the view closes.
    const opponent = this.data.is[index];
    if (this.data.nm <= 0) this.refuse();
    else if (opponent && !this.begins) this.startWrestle(opponent);
  }
  /** Tells that no challenge is left, and whether more can be bought. */
  refuse() {
    game.toast?.show(this.data.buy > 0 ? 'TID_RANK_22' : 'TID_RANK_27');
  }

  private startWrestle(opponent: OtherUserHero) {
    this.begins = true;
    const leave = () => {
      HomeScene.share().active();
      this.close();
    };
    // Both callbacks close the view. Only the refusal for the player's own rank also reads the
    // arena again, since the record still holds the old rank.
    const begun = (isBegun: boolean, rs?: number) => {
      if (!isBegun && rs === OWN_RANK) askArena(Way.read);
      this.close();
    };
    FightSystem.share().startSportsWrestle(leave, begun, opponent);
  }

  // Other opponents, and more challenges

  onRefreshClick() {
    this.claims.ask([], () => {
      // The price is worked out when the claim runs, so it goes by the redraws left at that
      // moment.
      const price = redrawPrice(this.data.fl);
      if (price > playerGems()) return void game.toast?.show('TID_LACK_GEM');
      return askArena(price ? Way.paid : Way.free);
    });
  }

  onBuyClick() {
    const { buy } = this.data;
    // Taken when the dialog opens, so the purchase is checked against the price it shows. When
    // none can be bought the price is 0, which passes the gem check and ends at the message for
    // buy < 1.
    const price = challengePrice(buy) ?? 0;
    const purchase = () => {
      if (price > playerGems()) game.toast?.show('TID_LACK_GEM');
      else if (buy < 1) game.toast?.show('TID_RANK_26');
      else this.claims.ask([], () => this.order());
      return true;
    };
    const buttons = [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: purchase }] as const;
    this.claims.ask([], () => void alert({ text: format('TID_RANK_24', price, buy), buttons }));
  }
  private order() {
    // An empty answer ends without a message.
    return NetProtocol.share().requestSportsBuy((reply) => {
      if (!reply) return;
      if (!ok(reply)) return game.toast?.show('TID_NET_ERROR_DESC');
      game.toast?.show('TID_BUY_SUCCESS');
      const { nm = 0, buy = 0 } = reply;
      // Written into the shared record even if the view has closed meanwhile; only the drawing
      // needs a valid view.
      Object.assign(this.data, { nm, buy });
      if (this.valid) this.showCounts();
    });
  }
}
