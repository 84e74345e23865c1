import { deedDone, isLed } from '../core/room';
import { isSame } from '../core/tables/Id';
import { format, get } from '../core/texts/LocalizeService';
import { getFormatMS } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import type { ListView } from '../core/widgets/ListView';
import { loadURLAvatar } from '../core/zorv';
import {
  Component,
  call,
  easeOut,
  type Label,
  moveTo,
  type Node,
  runAction,
  sequence,
  type TouchEvent,
} from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok, type ServerReply } from '../net/operation';
import type { BountyEntry, RevengeEntry } from '../net/operations/raid';
import { tellRefusal } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';
import { BOUNTY } from './rules';
import { SligshotSystem } from './SligshotSystem';

const SLIDE = 0.5;
/** How far from its place the drawer still counts as open. */
const NEAR = 2;

/** Somebody whose castle can be chosen: he has attacked the player, or another player has set a bounty on him. */
type Person = { revenge: RevengeEntry; bounty?: undefined } | { bounty: BountyEntry; revenge?: undefined };
type List = 'revenge' | 'wanted';

interface Cell {
  node: Node;
  head: Node;
  name: Label;
  t1: Label;
  t2: Label;
  t3: Label;
  avengeTimes: Label;
  op: Node;
}

/** Says whose castle it is, and offers others until the first stone flies. */
export class ShotPanelView extends Component {
  revenge!: Node;
  wanted!: Node;
  red!: Node;
  light!: Node;
  owner!: { name: Label; lv: Label; head: Node };
  /** The hint in an empty list. */
  empty!: { node: Node; text: Label };
  /** Slides into sight with the list, behind the edge of a window. */
  drawer!: Node;
  window!: Node;
  list!: ListView;
  templete!: Cell;

  private mWantedInfo: readonly BountyEntry[] | null = null;
  /** Null until it has been asked for, which happens once. */
  private mRevengeInfo: readonly RevengeEntry[] | null = null;
  private mTarget: List | null = null;
  private mCanOperate = false;
  private mMoveAble = true;
  /** The place of the open drawer. */
  private at: { x: number; y: number } | null = null;
  private people: readonly Person[] = [];
  private readonly clocks = new Map<Label, number>();
  private castleChanged = () => {};

  private get raid() {
    return SligshotSystem.share();
  }
  /** The bounties that other players have set; the player cannot earn his own. */
  private get bounties() {
    const own = UserSystem.share().hostUser()?.contentBy(game.User_base.id);
    return (this.mWantedInfo ?? []).filter(({ duid, st }) => st === 1 && !isSame(duid, own));
  }

  setChangeCastleCallback(callback: () => void) {
    this.castleChanged = callback;
  }

  /** Another castle: everything can be chosen again. */
  open() {
    const { drawer } = this;
    if (!this.at) {
      this.at = drawer.position;
      drawer.y = 3 * this.at.y;
    }
    this.window.active = drawer.y !== 3 * this.at.y;
    this.fetchWanted();
    this.showOwner();
    this.mCanOperate = true;
  }

  private fetchWanted(then?: () => void) {
    NetProtocol.share().wantedInfo((_, { is = [] }) => {
      if (!this.node.valid) return;
      this.mWantedInfo = is;
      this.red.active = this.bounties.length > 0;
      then?.();
    });
  }

  private showOwner() {
    const { name, level, hul, userId } = this.raid.player;
    const { head } = this.owner;
    this.owner.name.text = name;
    this.owner.lv.text = format('TID_ADVENTURE_LV', level);
    loadURLAvatar(head, hul, head.width, head.height, userId);
  }

  /** The first stone has flown, or this castle was chosen for good. */
  setOperateDisable() {
    this.mCanOperate = false;
    this.popPanel();
  }

  // The lists

  pressRevenge() {
    if (!this.mCanOperate) return game.toast?.show('TID_CANNOT_REVENGE');
    if (this.mTarget === 'revenge') return isLed() ? undefined : this.popPanel();
    if (this.mRevengeInfo) return this.openList('revenge');
    NetProtocol.share()
      .revengeInfo((reply) => {
        if (!ok(reply) || !this.node.valid) return;
        this.mRevengeInfo = reply.is;
        if (this.mCanOperate) this.openList('revenge');
      })
      .ended(holdBusy());
  }

  pressWanted() {
    if (!this.mCanOperate) return game.toast?.show('TID_CANNOT_WANTED');
    if (this.mTarget === 'wanted') return this.popPanel();
    if (this.mWantedInfo) this.openList('wanted');
    else this.fetchWanted(() => this.mCanOperate && this.openList('wanted'));
  }

  private openList(list: List) {
    if (!this.mMoveAble) return;
    this.mTarget = list;
    this.light.setPosition(this[list].x, this[list].y);
    this.light.active = true;
    this.empty.node.active = false;
    deedDone();
    const { drawer } = this;
    const show = () => {
      if (this.mTarget !== list) return;
      this.fill();
      this.slide(true, () => {
        if (!this.people.length) this.empty.node.active = true;
        this.empty.text.text = get(list === 'revenge' ? 'TID_AVENGE_EMPTY' : 'TID_WANTED_EMPTY');
      });
    };
    if (this.window.active && Math.abs(drawer.y - this.at!.y) <= NEAR) this.slide(false, show);
    else show();
  }

  popPanel() {
    if (!this.mTarget) return;
    this.mTarget = null;
    this.light.active = false;
    this.empty.node.active = false;
    this.slide(false);
  }

  private slide(out: boolean, then?: () => void) {
    const { drawer, at } = this;
    if (!at || !this.mMoveAble) return;
    this.mMoveAble = false;
    this.window.active = true;
    const end = call(() => {
      this.mMoveAble = true;
      this.window.active = out;
      then?.();
      // The list was closed while it slid in.
      if (out && !this.mTarget) this.slide(false);
    });
    runAction(drawer, sequence(moveTo(SLIDE, at.x, out ? at.y : 3 * at.y, easeOut(3)), end));
  }

  private fill() {
    const isRevenge = this.mTarget === 'revenge';
    this.people = isRevenge
      ? (this.mRevengeInfo ?? []).map((revenge) => ({ revenge }))
      : this.bounties.map((bounty) => ({ bounty }));
    this.clocks.clear();
    this.list.show(this.people, this.templete, (cell, person, index) => this.fillCell(cell, person, index));
    this.tell();
  }

  private fillCell(cell: Cell, { revenge, bounty }: Person, index: number) {
    const { ona, hul, ouid } = revenge ?? bounty;
    cell.op.tag = index;
    cell.name.text = ona;
    loadURLAvatar(cell.head, hul, cell.head.width, cell.head.height, ouid);
    cell.t1.text = bounty ? format('TID_PLAYER_WANTED', bounty.dna) : get('TID_WANTED_REASON');
    cell.t2.text = bounty ? `${get('TID_MONEY_REWARD')}${BOUNTY.gold}` : '';
    cell.t3.text = '';
    cell.avengeTimes.text = revenge ? format('TID_REVENGE_TIMES', revenge.rgn) : '';
    if (bounty) this.clocks.set(cell.t3, bounty.pt);
    else this.clocks.delete(cell.t3);
  }

  /** Shows how long each bounty still runs. */
  private tell() {
    for (const [label, end] of this.clocks) {
      const text = format('TID_WANTED_TIME_LEFT', getFormatMS(end - Network.time()));
      if (label.text !== text) label.text = text;
    }
  }
  override update() {
    if (this.mTarget === 'wanted') this.tell();
  }

  // Another castle

  /** No stone can fly until the server has answered. */
  attack({ currentTarget }: TouchEvent) {
    const person = this.people[currentTarget.tag];
    if (!person || !this.mCanOperate) return;
    const letGo = holdBusy();
    const answered = (reply: ServerReply | null) => {
      letGo();
      if (!this.node.valid) return;
      if (ok(reply)) this.change(person);
      else if (person.bounty) game.toast?.show('TID_WANTED_OTHER');
      else tellRefusal(reply);
    };
    if (person.revenge) this.raid.revenge(person.revenge.ouid, 0, answered);
    else this.raid.wanted(person.bounty.ouid, person.bounty.duid, answered);
  }

  private change({ bounty }: Person) {
    if (bounty) this.mWantedInfo = this.mWantedInfo?.filter((other) => other !== bounty) ?? null;
    this.popPanel();
    this.castleChanged();
  }
}
