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
import { DOUBLE_FROM, LUCKY, RING, SPINS_PER_BOX, TICKET } from './rules';
import { type Spin, Turntable } from './Turntable';

const MANY_COINS = 10_000;
/** Seconds: the light at each place of a hop, a prize in sight, the pause between spins that follow by themselves. */
const HOP = 0.15;
const SHOWN = 1.3;
const PAUSE = 2;

interface Place {
  icon: Sprite;
  num: Label;
  name: Label;
  light: Animation;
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
  /** Shown while castles add to the prizes. */
  buff!: Node;
  btnContinually!: Toggle;

  /** Where the light stands. */
  private at = 0;
  private isBusy = false;
  /** Whether spins follow each other by themselves, and the seconds since the last one was tried. */
  private goesOn = false;
  private waited = 0;
  /** What has been won is being shown. */
  private isShowing = false;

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
    follow(this, [User, Turntable], () => this.showMeans());
    this.machine.getTurntableTimes();
  }

  private showPlaces() {
    const { stake } = this.machine;
    for (const [index, { icon, num, name }] of this.place.entries()) {
      const { id, nm } = RING[index]!;
      const isPrize = id !== LUCKY;
      Utils.share().changeTextureByImage(icon.node, isPrize ? itemName(id) : '208');
      num.text = isPrize ? String(nm * stake) : '';
      name.text = get(isPrize ? `TID_ITEM_${id}` : 'TID_ITEM_LUCKY');
    }
    this.rate.text = `*${stake}`;
  }
  private showMeans() {
    const { spins, mBoxNumber } = this.machine;
    const [, help] = UserSystem.share().hostUser()?.contentBy(User_base.castle_component) ?? [];
    this.buff.active = Number(help) > 0;
    this.tickets.number.text = String(this.ticketsLeft);
    this.showStamina();
    const towards = mBoxNumber ? SPINS_PER_BOX : spins;
    this.box.spins.text.text = `${towards}/${SPINS_PER_BOX}`;
    this.box.spins.node.getComponent<ProgressBar>('ProgressBar')!.progress = towards / SPINS_PER_BOX;
    this.box.dot.active = mBoxNumber > 0;
  }

  /** During a spin its `cost` is taken off at once, before the server has answered. */
  private showStamina(cost = 0) {
    const vit = Vit.share();
    this.vit.number.text = `${vit.get() - cost}/${vit.max()}`;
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
    this.play();
    if (this.goesOn) return this.stopGoingOn();
    this.goesOn = this.machine.mAutomatic && this.isBusy;
    if (this.goesOn) game.toast?.show('TID_FRUIT_MACHINE_CONTINUILY_CLICK_START');
  }
  override update(seconds: number) {
    this.waited = this.goesOn ? this.waited + seconds : 0;
    if (this.waited < PAUSE) return;
    this.waited -= PAUSE;
    this.play();
  }

  /** Spins, unless the light runs already. With too little stamina it opens the shop. */
  private play() {
    if (this.isBusy) return;
    const cost = Calculator.share().costVitByTurntable(this.machine.stake);
    if (cost <= Vit.share().get()) return this.machine.oneByOne.ask(() => this.spin(cost));
    this.goesOn = false;
    game.toast?.show('TID_LACK_VIT');
    ViewMan.share().pushView('ShopView', HOT_PAGE);
  }

  private spin(cost: number) {
    this.isBusy = true;
    this.showStamina(cost);
    this.lever.setAnimation(0, 'anxia1', false);
    return this.machine.start((spin) => {
      if (!this.node.valid) return;
      if (!spin) {
        this.stopGoingOn();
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
  }

  // How a spin is shown

  /** Runs steps one after the other; a number is a pause in seconds. */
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
      ...hopTo(hit, stop, turn).flatMap((place) => [HOP, () => this.pass(place)]),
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

  private finish(stop: number, { shares, earnsBox }: Spin) {
    this.at = stop;
    this.isShowing = false;
    this.rest();
    if (earnsBox) cheer(this.box.gift);
    if (!this.ticketsLeft) this.close();
    if (shares) offerShare(Shared.Luck);
  }

  /** While prizes are shown it does not close, but ends the series of spins. */
  override close() {
    if (this.isShowing) this.stopGoingOn();
    else super.close();
  }

  // The box

  openBox() {
    if (this.machine.mBoxNumber < 1) return game.toast?.show('TID_BOX_INSUFFICIENT_QUANTITY');
    if (this.isBusy) return game.toast?.show('TID_BOX_3');
    this.machine.oneByOne.ask(() => {
      this.isBusy = true;
      const call = this.machine.openTurntaleBox((items) => {
        game.audio?.play('fruit_star2');
        ViewMan.share().pushView('RewardItemView', { items });
        if (this.node.valid) cheer(this.box.gift);
      });
      call.ended(() => {
        this.isBusy = false;
      });
      return call;
    });
  }
}
