import { Clock, follow } from '../core/changes';
import { deedDone, isNewcomer } from '../core/room';
import { ClickTime } from '../core/tables/Enum';
import { format, get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { cover } from '../core/views/cover';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { TapPace } from '../core/views/TapPace';
import { ViewMan } from '../core/views/ViewMan';
import { priceColor } from '../core/widgets/priceColor';
import type { Label, Node, TouchEvent } from '../engine';
import { Network } from '../net/Network';
import { ok, type Reply } from '../net/operation';
import type { CallReply } from '../net/operations/petcall';
import { User } from '../net/User';
import { dataBy } from '../pets/PetBase';
import { Calling } from './Calling';
import type { CallStage } from './CallStage';
import { Way } from './rules';
import type { TicketShop } from './TicketShop';
import { canPay, priceOf } from './tickets';

/** Where the words of a button stand. */
const ALONE = 6;
const ABOVE_PRICE = 34;

interface CallButton {
  node: Node;
  words: Label;
  price: { node: Node; tickets: Label };
}

/** The gate through which pets come when they are called, and the tickets for that. */
export class PetsCallView extends Screen {
  back!: CallStage;
  root!: {
    0: CallButton;
    1: CallButton;
    /** How many calls are left to the lucky one. */
    desc: Label;
    /** Until the next free call. */
    time: Label;
    tenDesc: Node;
    buy: TicketShop;
  };

  /** False while pets are on their way. */
  private canClick = true;
  private readonly pace = new TapPace(ClickTime.PetsCallView);

  private get calling() {
    return Calling.share();
  }

  override onLoad() {
    const { calling, root } = this;
    follow(this, [Calling, User, Clock], () => this.showAll());
    calling.petCallInfo((known) => {
      if (this.valid && known) root.tenDesc.active = !calling.mCallTen;
    });
  }
  override onEnable() {
    cover(true, 'HomeView', 'PetsView');
  }
  override onDisable() {
    cover(false, 'HomeView', 'PetsView');
  }

  private showAll() {
    const { calling, root } = this;
    const { known, mCallTen } = calling;
    const isFree = calling.isFree();
    root.time.node.active = known && !isFree;
    root.time.text = get('TID_PET_CALL_FREE_TIME') + downFormat(calling.mCallTime - Network.time());
    root.desc.text = known ? format('PET_CALL_A', calling.mCallNum) : '';
    this.showButton(Way.One, isFree, isFree ? 'PET_CALL_FREE' : 'PET_CALL_ONE');
    this.showButton(Way.Ten, mCallTen, mCallTen ? 'PET_CALL_FIRST_FREE' : 'PET_CALL_TEN');
    root.buy.refreshTickets();
  }

  private showButton(way: Way, isFree: boolean, words: string) {
    const { words: label, price } = this.root[way];
    label.text = get(words);
    price.node.active = !isFree;
    label.node.y = isFree ? ALONE : ABOVE_PRICE;
    price.tickets.text = `x${priceOf(way)}`;
    price.tickets.node.color = priceColor(canPay(way));
  }

  // What the player does

  summon(_: TouchEvent, way: Way) {
    if (!this.canClick) return;
    if (!this.pace.allows()) return;
    const isFree = way === Way.Ten ? this.calling.mCallTen : this.calling.isFree();
    if (isFree || canPay(way)) this.call(way);
    else game.toast?.show('PET_CALL_LSEE_PROP');
  }
  private call(way: Way) {
    this.calling.petCall(way, (reply) => this.valid && this.notifyCall(reply, way));
  }

  preview() {
    if (this.canClick && !isNewcomer()) ViewMan.share().pushView('PetsPreview');
  }
  altar() {
    if (this.canClick && !isNewcomer()) ViewMan.share().pushView('PetDecoView');
  }
  help() {
    if (this.canClick) ViewMan.share().pushView('HelpView', { title: 'TID_PET_CALL_DESC', text: 'TID_PET_CALL_TEXT' });
  }
  quit() {
    if (this.canClick) this.close();
  }

  // What comes of it

  notifyCall(reply: Reply<CallReply>, way: Way) {
    if (!ok(reply)) return game.toast?.show('TID_PET_CALL_FAIL');
    const { gs: pets } = reply;
    if (!pets.length) return;
    const grows = pets.flatMap(({ id, rtp }) => (rtp && dataBy(id)?.grow) || []);
    this.canClick = false;
    this.back.call(grows, () => {
      this.canClick = true;
      if (!this.valid) return;
      if (way === Way.Ten) game.audio?.play('shilianchou');
      ViewMan.share().pushView('PetsCallRewardView', { way, pets, again: () => this.call(way) });
    });
    deedDone();
  }
}
