import { follow } from '../core/changes';
import { type Id, isSame } from '../core/tables/Id';
import { merged } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { User_base } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import type { Button, Node, TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import type { BountyEntry, RevengeEntry } from '../net/operations/raid';
import type { MailRecord } from '../net/records';
import { tellRefusal } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';
import { startRevenge } from '../raid/enterRaid';
import { Supply } from '../raid/rules';
import { type MailCell, platformGift } from './MailCell';
import { MessageSystem } from './MessageSystem';
import { type MailRow, rowsOf } from './mailRows';
import { attachmentsOf } from './rules';

/** The player's mails, and between them those who have attacked him. */
export class MessageView extends Popup<number | undefined> {
  tablelist!: ListView;
  row!: MailCell;
  empty!: Node;
  all!: Button;

  private readonly system = MessageSystem.share();
  private readonly oneByOne = new OneByOne();
  private bounties: readonly BountyEntry[] = [];
  private revenges: readonly RevengeEntry[] = [];
  private rows: readonly MailRow[] = [];

  private get user() {
    return UserSystem.share().hostUser()!;
  }

  override start() {
    const letGo = holdBusy();
    follow(this, [MessageSystem], () => this.redraw());
    this.system.open().ended(letGo);
    this.system.recordReadNews();
    const net = NetProtocol.share();
    net
      .wantedInfo((_, { is = [] }) => {
        this.bounties = is;
      })
      .ended(() => this.redraw());
    net
      .revengeInfo((reply) => {
        this.revenges = (ok(reply) && reply.is) || [];
      })
      .ended(() => this.redraw());
  }

  private redraw() {
    if (!this.valid) return;
    const { system, bounties, data: type } = this;
    const player = this.user.contentBy(User_base.id);
    this.rows = type
      ? system.messagesByType(type).map((mail) => ({ mail }))
      : rowsOf(system.messages, { bounties, canRevenge: (id) => this.canRevenge(id) }, player, Network.time());
    this.empty.active = system.isLoaded && !this.rows.length;
    this.all.node.active = this.rows.length > 0;
    this.all.interactable = this.waiting.length > 0;
    this.tablelist.show(
      this.rows,
      this.row,
      (cell, row, index) => {
        cell.node.tag = index;
        cell.show(row);
      },
      (row) => this.row.heightOf(row),
    );
  }

  /** Needs a permit, and an attack that has not been avenged yet. */
  private canRevenge(attacker: Id) {
    return (
      this.revenges.some(({ ouid, rgn }) => isSame(ouid, attacker) && rgn > 0) && this.user.numByItem(Supply.permit) > 0
    );
  }

  private rowOf({ currentTarget }: TouchEvent): MailRow | undefined {
    return this.rows[currentTarget.parent?.tag ?? -1];
  }

  // What comes with the mails

  press(touch: TouchEvent) {
    const { mail, bounty } = this.rowOf(touch) ?? {};
    if (mail) this.claim(mail);
    else if (bounty) this.post(bounty);
  }

  private claim(mail: MailRecord) {
    const items = attachmentsOf(mail);
    const [gems = 0, cards = 0] = platformGift(mail);
    const gift = [
      { id: ItemId.Gem, nm: gems },
      { id: 'activity2' as const, nm: cards },
    ].filter(({ nm }) => nm > 0);
    if (!this.user.bagState(items)) return;
    const show = () => ViewMan.share().pushView('RewardItemView', { items: items.length ? items : gift });
    this.oneByOne.ask(() => this.system.rewardByGet(mail.id, show));
  }

  private get waiting() {
    return this.system.messages.filter((mail) => attachmentsOf(mail).length || platformGift(mail).length);
  }

  onDrawAllClick() {
    const { waiting } = this;
    if (!waiting.length) return game.toast?.show('TID_GET_ALL_CANNEL');
    if (!this.user.bagState(merged(waiting.map(attachmentsOf)))) return game.toast?.show('TID_GET_ALL_NO');
    this.oneByOne.ask(() => {
      const call = this.system.rewardAllByGet((items) => {
        if (items.length) ViewMan.share().pushView('MessageRewardView', items);
      });
      call.ended(holdBusy());
      return call;
    });
  }

  // Who has attacked the player

  private post({ ouid, ct }: BountyEntry) {
    const [duid, dna] = [this.user.contentBy(User_base.id), this.user.contentBy(User_base.name)];
    this.oneByOne.ask(() => {
      if (!this.user.numByItem(Supply.poster)) {
        game.toast?.show('TID_LACK_WANTED');
        return void ViewMan.share().pushView('ExchangeView', { id: game.ExchangeType.wanted });
      }
      return NetProtocol.share().wantedUser(ouid, (reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        const posted = { st: 1, nm: 0, duid, dna, pt: reply.pt } as const;
        const isMeant = (one: BountyEntry) => isSame(one.ouid, ouid) && one.ct === ct;
        this.bounties = this.bounties.map((one) => (isMeant(one) ? { ...one, ...posted } : one));
        game.toast?.show('TID_WANTED_USER_SUCCESS');
        this.redraw();
      });
    });
  }

  revenge(touch: TouchEvent) {
    const { bounty } = this.rowOf(touch) ?? {};
    if (bounty) startRevenge(bounty.ouid);
  }

  onQuitClick() {
    this.close();
  }
}
