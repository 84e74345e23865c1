import { Calculator } from '../battle/Calculator';
import { follow } from '../core/changes';
import { deedDone } from '../core/room';
import { itemName } from '../core/tables/DataCenter';
import { ItemId } from '../core/tables/ItemId';
import { User_base } from '../core/tables/User_base';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import { cellsFor } from '../core/widgets/cells';
import { Utils } from '../core/zorv/Utils';
import {
  type Animation,
  call,
  delay,
  type Label,
  type Node,
  type ProgressBar,
  runAction,
  type Skeleton,
  type Sprite,
  sequence,
  type Toggle,
  type TouchEvent,
} from '../engine';
import { host } from '../host/host';
import { User } from '../net/User';
import { playerLevel, UserSystem } from '../net/UserSystem';
import { Vit } from '../net/Vit';
import { HOT_PAGE } from '../shop/pages';
import { offerShare, Shared } from './offerShare';
import { hopTo, isLucky, pace, runTo, stopFor } from './ring';
import { DOUBLE_FROM, LUCKY, MOST_AT_ONCE, PRIZES, RING, SPINS_PER_BOX, TICKET } from './rules';
import { type Spin, Turntable } from './Turntable';

const MANY_COINS = 10_000;
/** Seconds: from place to place on a hop, a prize in sight, from one spin to the next that comes by itself. */
const HOP = 0.15;
const SHOWN = 1.3;
const PAUSE = 0.5;

interface Place {
  icon: Sprite;
  num: Label;
  name: Label;
  light: Animation;
}

interface Prize {
  node: Node;
  icon: Sprite;
  num: Label;
}

/** A ring of prizes; the light runs around it and stops where the server says. */
export class FruitMachineView extends Popup {
  tickets!: { number: Label };
  vit!: { number: Label };
  place!: Place[];
  lever!: Skeleton;
  get!: { node: Node; burst: Node; prize: Sprite; amount: Label };
  coins!: Skeleton;
  box!: { gift: Node; spins: { node: Node; text: Label }; dot: Node };
  rate!: Label;
  /** Castles help. */
  buff!: Node;
  btnContinually!: Toggle;
  hint!: Label;
  won!: { node: Node; prize: Prize[] };

  /** Where the light stands. */
  private at = 0;
  private isBusy = false;
  /** Spins follow each other by themselves. */
  private goesOn = false;
  /** What has been won is being shown, and the player leaves after that. */
  private isShowing = false;
  private leaves = false;
  /** How much of what the ring has brought since it opened, by place. */
  private readonly gains = new Map<number, number>();

  private get machine() {
    return Turntable.share();
  }
  private get ticketsLeft() {
    return UserSystem.share().hostUser()?.numByItem(TICKET) ?? 0;
  }

  override onLoad() {
    game.audio?.loadAudio('zhuandong', 'baodeng', 'firegold2', 'firegold3', 'frut_item', 'fruit_star2');
    this.btnContinually.checked = this.machine.mAutomatic;
    this.showPlaces();
    follow(this, [User], () => this.showMeans());
    this.countSpins();
  }
  private countSpins() {
    this.machine.getTurntableTimes(() => this.node.valid && this.showMeans());
  }

  private showPlaces() {
    const { stake } = this.machine;
    for (const [index, { icon, num, name }] of this.place.entries()) {
      const { id, nm } = RING[index]!;
      const isPrize = id !== LUCKY;
      Utils.share().changeTextureByImage(icon.node, isPrize ? itemName(id) : '208');
      num.text = isPrize ? `X${nm * stake}` : '';
      name.text = get(isPrize ? `TID_ITEM_${id}` : 'TID_ITEM_LUCKY');
    }
    this.rate.text = `×${stake}`;
  }
  private showMeans() {
    const { spins, mBoxNumber } = this.machine;
    const vit = Vit.share();
    const [, help] = UserSystem.share().hostUser()?.contentBy(User_base.castle_component) ?? [];
    this.buff.active = Number(help) > 0;
    this.tickets.number.text = String(this.ticketsLeft);
    this.hint.text = get(this.ticketsLeft ? 'TID_FRUIT_HINT' : 'TID_FRUIT_TICKETS');
    this.vit.number.text = `${vit.get()}/${vit.max()}`;
    const towards = mBoxNumber ? SPINS_PER_BOX : spins;
    this.box.spins.text.text = `${towards}/${SPINS_PER_BOX}`;
    this.box.spins.node.getComponent<ProgressBar>('ProgressBar')!.progress = towards / SPINS_PER_BOX;
    this.box.dot.active = mBoxNumber > 0;
  }

  explain({ currentTarget }: TouchEvent, index: number) {
    const { id } = RING[index]!;
    ViewMan.share().showTipsView(id === LUCKY ? 'lucky' : id, currentTarget);
  }

  // How it is played

  changeRate() {
    if (this.isBusy) return;
    const level = playerLevel();
    if (this.machine.stake === 1 && level < DOUBLE_FROM) {
      return game.toast?.show(format('TID_LACK_CASTLE', DOUBLE_FROM));
    }
    this.machine.stake = this.machine.stake === 1 ? 2 : 1;
    this.showPlaces();
  }

  automate({ checked }: Toggle) {
    this.machine.mAutomatic = checked;
    if (!checked) this.stopGoingOn();
  }
  private stopGoingOn() {
    if (this.goesOn) game.toast?.show('TID_FRUIT_MACHINE_CONTINUILY_CLICK_STOP');
    this.goesOn = false;
  }

  press() {
    if (this.goesOn) return this.stopGoingOn();
    if (this.isBusy || !this.canPlay()) return;
    this.goesOn = this.machine.mAutomatic;
    if (this.goesOn) game.toast?.show('TID_FRUIT_MACHINE_CONTINUILY_CLICK_START');
    this.spin();
  }

  buyStamina() {
    this.goesOn = false;
    ViewMan.share().pushView('ShopView', HOT_PAGE);
  }
  /** Says what is missing. */
  private canPlay() {
    const { stake } = this.machine;
    if (this.ticketsLeft < stake) {
      game.toast?.show('TID_FRUIT_NO_TICKET');
      return false;
    }
    if (Calculator.share().costVitByTurntable(stake) > Vit.share().get()) {
      game.toast?.show('TID_LACK_VIT');
      this.buyStamina();
      return false;
    }
    return !!UserSystem.share().hostUser()?.bagState(PRIZES, MOST_AT_ONCE);
  }

  private spin() {
    this.isBusy = true;
    this.lever.setAnimation(0, 'anxia1', false);
    this.machine.start((spin) => {
      if (!this.node.valid) return;
      if (!spin) {
        this.stopGoingOn();
        this.countSpins();
        return this.rest();
      }
      deedDone();
      this.run(spin);
    });
  }
  private rest() {
    this.isBusy = false;
    this.lever.setAnimation(0, 'anxia2', false);
    this.showMeans();
    this.goOn();
  }
  private goOn() {
    this.inTurn(PAUSE, () => {
      if (!this.goesOn || this.isBusy) return;
      this.goesOn = this.canPlay();
      if (this.goesOn) this.spin();
    });
  }

  // What is seen of a spin

  /** Seconds to wait, and what happens then. */
  private inTurn(...steps: readonly (number | (() => void))[]) {
    runAction(this.node, sequence(...steps.map((step) => (typeof step === 'number' ? delay(step) : call(step)))));
  }

  /** The light runs, then the prizes come one by one. */
  private run(spin: Spin) {
    const { hits } = spin;
    const stop = stopFor(hits, host.random());
    const path = runTo(stop, this.at);
    const waits = pace(path.length);
    const prizes = hits.flatMap((hit, turn) => [
      ...(isLucky(hits) ? hopTo(hit, stop, turn) : []).flatMap((place) => [HOP, () => this.pass(place)]),
      () => this.place[hit]!.light.play('win'),
      0.5,
      () => this.showPrize(hit),
      SHOWN,
    ]);
    this.inTurn(
      ...path.flatMap((place, step) => [waits[step]!, () => this.pass(place)]),
      () => {
        this.isShowing = true;
      },
      ...(isLucky(hits) ? [() => this.cheerLuck(), 0.9] : []),
      ...prizes,
      () => this.finish(stop, spin),
    );
  }

  private pass(place: number) {
    this.place[place]!.light.play('pass');
    game.audio?.play('zhuandong');
  }
  private cheerLuck() {
    game.audio?.play('baodeng');
    for (const [index, { light }] of this.place.entries()) if (RING[index]!.id === LUCKY) light.play('win');
  }

  private showPrize(hit: number) {
    const { id, nm } = RING[hit]!;
    const amount = nm * this.machine.stake;
    this.gains.set(hit, (this.gains.get(hit) ?? 0) + amount);
    this.showGains();
    if (id === ItemId.Gold) {
      const many = amount >= MANY_COINS;
      game.audio?.play(many ? 'firegold3' : 'firegold2');
      return this.coins.setAnimation(0, many ? 'many' : 'less', false);
    }
    game.audio?.play('frut_item');
    this.get.prize.frame = this.place[hit]!.icon.frame;
    this.get.amount.text = `X${amount}`;
    this.get.node.getComponent<Animation>('Animation')!.play('get');
    burst(this.get.burst);
  }

  private showGains() {
    const gains = [...this.gains];
    this.won.node.active = true;
    for (const [index, { icon, num }] of cellsFor(this.won.prize, gains.length, 'prize').entries()) {
      const [place, amount] = gains[index]!;
      icon.frame = this.place[place]!.icon.frame;
      num.text = String(amount);
    }
  }

  private finish(stop: number, { shares, earnsBox }: Spin) {
    this.at = stop;
    this.isShowing = false;
    this.rest();
    if (earnsBox) cheer(this.box.gift);
    if (this.leaves) this.close();
    if (shares) offerShare(Shared.Luck);
  }

  /** Nobody misses what he has won. Who lets it spin by itself wants it to stop first. */
  override close() {
    if (!this.isShowing) return super.close();
    this.leaves = !this.goesOn;
    this.stopGoingOn();
  }

  // The box

  openBox() {
    if (this.machine.mBoxNumber < 1) return game.toast?.show('TID_BOX_INSUFFICIENT_QUANTITY');
    if (this.isBusy) return game.toast?.show('TID_BOX_3');
    this.isBusy = true;
    this.machine
      .openTurntaleBox((items) => {
        game.audio?.play('fruit_star2');
        ViewMan.share().pushView('RewardItemView', { items });
        if (this.node.valid) cheer(this.box.gift);
      })
      .ended((opened) => {
        this.isBusy = false;
        if (!this.node.valid) return;
        this.showMeans();
        if (!opened) this.countSpins();
        this.goOn();
      });
  }
}
