import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { RewardSlot } from '../core/widgets/RewardSlot';
import { Utils } from '../core/zorv/Utils';
import { Component, type EditBox, type Label } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { UserSystem } from '../net/UserSystem';
import { openGems } from '../shop/products';
import { soldNow, ticketsLeft } from './tickets';

/** The highest number that the button for one more reaches. */
const MOST = 999;
/** Seconds after typing until the box shows the number that counts. */
const SETTLE = 0.1;

/** The whole number that a text begins with. */
const numberIn = (text: string) => Number.parseInt(text, 10) || 0;

/** Sells goods for gems, with tickets for calling pets as a gift. */
export class TicketShop extends Component {
  get!: RewardSlot;
  gift!: RewardSlot;
  has!: Label;
  count!: EditBox;
  gems!: Label;

  private readonly oneByOne = new OneByOne();
  private buyNum = 1;

  override onLoad() {
    const offer = soldNow();
    this.node.active = !!offer;
    if (!offer) return;
    const count = (nm: number) => `*${nm}`;
    this.get.show(offer.goods, count);
    this.gift.show(offer.tickets, count);
    this.refreshTickets();
    this.showCount();
  }

  refreshTickets() {
    this.has.text = format('PET_CALL_HAS', String(ticketsLeft()));
  }

  private showCount() {
    this.count.text = String(this.buyNum);
    this.gems.text = Utils.share().formatnumberthousands((soldNow()?.price ?? 0) * this.buyNum);
  }

  less() {
    if (this.buyNum <= 1) return game.toast?.show('TID_PET_CALL_BUY_MIN');
    this.buyNum--;
    this.showCount();
  }
  more() {
    if (this.buyNum >= MOST) return game.toast?.show('TID_PET_CALL_BUY_MAX');
    this.buyNum++;
    this.showCount();
  }

  /** Takes the number at the beginning of what was typed. */
  typed() {
    const { text } = this.count;
    const number = text ? numberIn(text) : 1;
    if (number > 0) this.buyNum = number;
    else game.toast?.show('PET_CALL_WRONG');
    this.scheduleOnce(() => this.showCount(), SETTLE);
  }

  buy() {
    this.oneByOne.ask(() => {
      const offer = soldNow();
      const user = UserSystem.share().hostUser();
      if (!offer || !user?.bagState([offer.goods, offer.tickets])) return undefined;
      const { text } = this.count;
      const count = numberIn(text);
      if (count <= 0) return void game.toast?.show(text ? 'PET_CALL_WRONG' : 'PET_CALL_NONE');
      const affordable = Math.floor(user.contentBy(game.User_base.gem) / offer.price);
      if (affordable < count) return void this.refuse(affordable);
      return NetProtocol.share().petItem(count, () => {
        const items = [offer.goods, offer.tickets].map(({ id, nm }) => ({ id, nm: nm * count }));
        ViewMan.share().pushView('RewardItemView', { items });
      });
    });
  }

  private refuse(affordable: number) {
    if (affordable) return game.toast?.show(format('TID_PET_CALL_BUY_CAN', affordable));
    game.toast?.show('TID_LACK_GEM');
    openGems();
  }
}
