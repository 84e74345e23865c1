import { follow } from '../core/changes';
import { BasicConfig } from '../core/tables/BasicConfig';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { get } from '../core/texts/LocalizeService';
import { getFormatDHMS } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { RewardSlot } from '../core/widgets/RewardSlot';
import type { Button, Label, Node, TouchEvent } from '../engine';
import { Claims } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { CARDS } from './cards';
import { ExchangePeriod } from './ExchangePeriod';
import { MessageSystem } from './MessageSystem';
import { CARD_MAIL, prizeOf } from './rules';

const TOO_FEW = 'TID_ERROR_TIPS_11';
/** Under this id the platforms share the prize. */
const SHARE = 5;
/** How far above the middle of a card its panel stands. */
const ABOVE = 130;

/** The nine cards that are collected each month: some to keep, some to give away, and a prize for all. */
export class DebrisView extends Popup {
  pic_!: Button[];
  num_!: Label[];
  item_!: RewardSlot[];
  message_0!: Button;
  time!: Label;
  glow!: Node;
  give!: { node: Node };

  private chosen = 0;
  private prize: readonly ItemAmount[] = [];
  private readonly claims = new Claims();

  override start() {
    this.prize = prizeOf(BasicConfig.share(), Network.time());
    for (const [index, slot] of this.item_.entries()) {
      const item = this.prize[index];
      slot.node.active = !!item;
      if (item) slot.show(item, (nm) => `X${nm}`);
    }
    follow(this, [User], () => this.showCards());
  }

  override update() {
    const { exchangeTime } = ExchangePeriod.share();
    this.time.text = exchangeTime ? get('TID_REMAIN_TIME') + getFormatDHMS(exchangeTime - Network.time()) : '';
  }

  private count(card: number) {
    return UserSystem.share().hostUser()?.numByItem(card) ?? 0;
  }

  private showCards() {
    for (const [index, card] of CARDS.entries()) {
      const count = this.count(card);
      this.pic_[index]!.interactable = count > 0;
      this.num_[index]!.text = `X${count}`;
    }
    this.glow.active = this.message_0.interactable = MessageSystem.share().hasWholeCollection();
    if (!this.count(this.chosen)) this.closeGive();
  }

  // One card

  choose({ currentTarget }: TouchEvent) {
    this.chosen = CARDS[currentTarget.tag - 1]!;
    const { node } = this.give;
    const { x, y } = node.parent!.toLocal(currentTarget.toWorld());
    node.setPosition(x, y + ABOVE);
    node.active = true;
  }
  closeGive() {
    this.give.node.active = false;
  }
  giveAway() {
    this.closeGive();
    if (!this.count(this.chosen)) return game.toast?.show(TOO_FEW);
    ViewMan.share().pushView('GiveView', this.chosen);
  }

  // All of them

  exchange() {
    if (!MessageSystem.share().hasWholeCollection()) return game.toast?.show(TOO_FEW);
    this.claims.ask(this.prize, () =>
      NetProtocol.share().activityExchange(1, (_, reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        ViewMan.share().pushView('RewardItemView', { items: this.prize, share: SHARE });
        game.toast?.show('TID_EXCHANGE_SUCCESS');
      }),
    );
  }

  openMails() {
    ViewMan.share().pushView('MessageView', CARD_MAIL);
  }
}
