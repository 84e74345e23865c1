import { Calculator } from '../battle/Calculator';
import { follow } from '../core/changes';
import { deedDone, isNewcomer } from '../core/room';
import { iconByProps } from '../core/tables/DataCenter';
import { ClickTime } from '../core/tables/Enum';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { TapPace } from '../core/views/TapPace';
import { ViewMan } from '../core/views/ViewMan';
import { Utils } from '../core/zorv/Utils';
import type { Button, EditBox, Label, Node, TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ATTRIBUTES } from '../net/records';
import { User } from '../net/User';
import { askForGems } from '../shop/askForGems';
import { Charactar } from './Charactar';
import { HeroScreen } from './HeroScreen';
import type { Attributes } from './PropertyPoints';
import { StatBoard, statText } from './StatBoard';

/** Attribute points: first put beside the attributes, with their effect, and then given by one button. */
export class PropView extends HeroScreen {
  root!: { reset: { node: Node; number: Label } };
  pointNum!: Label;
  /** A row for each attribute: its points, the pending ones, and its buttons. */
  listback!: {
    light: Node;
    touch: Node[];
    num: Label[];
    num_0: Label[];
    sub: Button[];
    add: Button[];
    glow: Node[];
  };
  /** The derived stats with what they gain, and below them the selected attribute. */
  desc!: { v: Label[]; v_0: Label[]; _0: Node[]; icon: Node; name: Label; desc: Label };
  /** Covers the button while there are pending points. */
  give!: Node;

  /** The pending points of each attribute. */
  private readonly pending: Attributes = [0, 0, 0, 0, 0];
  private stats: StatBoard | null = null;
  private readonly pace = new TapPace(ClickTime.PropView);
  private readonly oneByOne = new OneByOne();
  /** The combat power as last seen. */
  private power = powerOf(Charactar.main);

  private get points() {
    return this.hero?.componentByName('PropertyPoints');
  }
  private get pendingInAll() {
    return this.pending.reduce((sum, amount) => sum + amount);
  }
  /** Points that are neither given nor put beside an attribute. */
  private get left() {
    return Math.max(0, (this.points?.restPoint() ?? 0) - this.pendingInAll);
  }

  override onLoad() {
    super.onLoad();
    this.stats = new StatBoard(this.desc.v, this.hero);
    this.root.reset.number.text = String(Calculator.share().costByResetProps());
    this.select(null, 1);
    follow(this, [User], () => {
      const power = powerOf(Charactar.main);
      if (power !== this.power) game.fade?.show(null, 'zhandouli', power, this.power);
      this.power = power;
      this.redraw();
    });
  }

  override update(dt: number) {
    this.stats?.update(dt);
  }

  help() {
    ViewMan.share().pushView('HelpView', { title: 'TID_PROP_DESC', text: 'TID_PROP_TEXT' });
  }

  // Putting points beside attributes, which are numbered from 1

  select(_: TouchEvent | null, attribute: number) {
    const row = this.listback.touch[attribute - 1]!;
    this.listback.light.setPosition(row.x, row.y);
    const { icon, name, desc } = this.desc;
    name.text = get(`TID_PROP_${attribute}`);
    desc.text = get(`TID_PROP_DESC_${attribute}`);
    Utils.share().changeTextureByImage(icon, iconByProps(attribute));
  }

  add(_: TouchEvent | null, attribute: number) {
    this.select(null, attribute);
    const amount = this.pending[attribute - 1]! + 1;
    if (amount >= (this.points?.room() ?? 0)) return game.toast?.show('TID_PROP_MAX');
    if (!this.left) return;
    this.put(attribute, amount);
    deedDone();
  }

  sub(_: TouchEvent | null, attribute: number) {
    this.select(null, attribute);
    this.put(attribute, Math.max(0, this.pending[attribute - 1]! - 1));
  }

  /** Called when the player has typed an amount. It replaces the pending points, as far as there are free ones. */
  typed(box: EditBox, attribute: number) {
    const amount = box.text ? Number.parseInt(box.text, 10) : 0;
    box.text = '';
    if (!(amount >= 0)) return game.toast?.show('TID_PROP_WRONG');
    const room = (this.points?.room() ?? 0) - this.pendingInAll;
    if (room <= 0) return game.toast?.show('TID_PROP_MAX');
    const allowed = Math.min(room, this.left);
    if (amount > allowed) game.toast?.show(format('TID_PROP_CAN', allowed));
    this.select(null, attribute);
    this.put(attribute, Math.min(amount, allowed));
  }

  private put(attribute: number, amount: number) {
    this.pending[attribute - 1] = amount;
    this.redraw();
  }

  private redraw() {
    const { points, pending, left, listback, desc } = this;
    if (!points) return;
    this.pointNum.text = String(left);
    for (const [index, gain] of points.calcPowers(...pending).entries()) {
      desc.v_0[index]!.text = gain ? `+${statText(gain)}` : '';
      desc._0[index]!.active = gain > 0;
    }
    for (const [index, amount] of pending.entries()) {
      listback.num[index]!.text = String(Math.trunc(points.pointByIndex(index + 1)));
      listback.num_0[index]!.text = amount ? `+${Utils.share().numberUnitConverter(amount)}` : '';
      listback.sub[index]!.interactable = amount > 0;
      listback.add[index]!.interactable = left > 0;
      listback.glow[index]!.active = left > 0 && points.room() > 0;
    }
    this.showButton();
  }

  // The one button

  private showButton() {
    const gives = this.pendingInAll > 0;
    this.root.reset.node.active = gives || !!this.points?.allocatedInAll();
    this.give.active = gives;
  }

  /** Tells that no points are left. */
  lack() {
    game.toast?.show('TID_LACK_PROP_POINT');
  }

  press() {
    if (!this.pace.allows()) return;
    if (this.pendingInAll) this.assign();
    else if (!isNewcomer())
      askForGems('TID_RESET_PROPS_ASK', Calculator.share().costByResetProps(), () => this.reset());
  }

  /** Gives the pending points. After a refusal they stay pending. */
  private assign() {
    const given = ATTRIBUTES.flatMap((key, index) => (this.pending[index] ? [[key, this.pending[index]]] : []));
    const done = this.whenDone(() => {
      this.pending.fill(0);
      this.changed('TID_ASSIGN_PROP_OK');
      this.rejoice();
      deedDone();
    });
    this.oneByOne.ask(() => NetProtocol.share().assignByPorperty(Object.fromEntries(given), done));
  }

  private reset() {
    const done = this.whenDone(() => this.changed('TID_RESET_OK'));
    this.oneByOne.ask(() => NetProtocol.share().resetPorperty(done));
  }

  /** Called when the server has changed the hero. */
  private changed(message: string) {
    this.redraw();
    this.stats?.roll();
    game.toast?.show(message);
  }
}

const powerOf = (hero: Charactar | null) => hero?.propertyByName('combat_power') ?? 0;
